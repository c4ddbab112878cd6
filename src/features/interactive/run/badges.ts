/**
 * Holds the fixed table of badges that a player can earn and the lookup that turns ids back into
 * badges to show. A run's statistics keep only the ids, so the id is the lasting key: if one
 * changed, badgesOf would drop it for runs that have stored the old value.
 */
export interface Badge {
  id: string;
  name: string;
  description: string;
  color: string;
  bgColor: string;
}

/** What unlocks each one is decided in gameStats.ts, whatever its description says. */
export const MEDICAL_BADGES = {
  DIAGNOSTIC_EXPERT: {
    id: "diagnostic_expert",
    name: "Diagnóstico Experto",
    description: "Responde correctamente todas las preguntas de un quiz",
    color: "#10B981",
    bgColor: "#D1FAE5",
  },
  CLINICAL_SPEED: {
    id: "clinical_speed",
    name: "Velocidad Clínica",
    description: "Responde correctamente en menos de 5 segundos",
    color: "#F59E0B",
    bgColor: "#FEF3C7",
  },
  SURGICAL_PRECISION: {
    id: "surgical_precision",
    name: "Precisión Quirúrgica",
    description: "Alcanza una racha de 5 respuestas correctas consecutivas",
    color: "#EF4444",
    bgColor: "#FEE2E2",
  },
  DEDICATED_STUDENT: {
    id: "dedicated_student",
    name: "Estudiante Dedicado",
    description: "Completa un módulo completo",
    color: "#6366F1",
    bgColor: "#E0E7FF",
  },
  FIRST_STEPS: {
    id: "first_steps",
    name: "Primeros Pasos",
    description: "Completa tu primera lección",
    color: "#84CC16",
    bgColor: "#ECFCCB",
  },
} satisfies Record<string, Badge>;

/** In the order of the ids; unknown ones are dropped. */
export function badgesOf(ids: string[]): Badge[] {
  // The ids in the table differ, so each id given finds one badge or none, and flattening removes
  // the empty results. Repeats are kept: first_steps given twice comes back as two badges.
  return ids.flatMap((id) => Object.values(MEDICAL_BADGES).filter((badge) => badge.id === id));
}
