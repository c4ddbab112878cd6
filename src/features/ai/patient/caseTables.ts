/*
 * Holds the fixed choices of a patient case and turns raw keys, statuses and scores into a label,
 * a colour and an icon, so that setup, saved cases and feedback look alike.
 */
import type { IconName } from "../Icon";
import { aiColors } from "../look";

/**
 * Keep these as six-digit hex: borders elsewhere append two more digits for transparency.
 */
export const signal = { green: "#4aba60", amber: "#e8a838", red: "#e5655b" } as const;

export type Marked = { label: string; color: string; icon: IconName };

/** The label is also what the service is asked for. */
export const PATIENT_SPECIALTIES: Omit<Marked, "color">[] = [
  { label: "Medicina Interna", icon: "stethoscope" },
  { label: "Cirugía General", icon: "knife" },
  { label: "Pediatría", icon: "baby-face-outline" },
  { label: "Ginecología", icon: "gender-female" },
  { label: "Urgencias", icon: "ambulance" },
  { label: "Cardiología", icon: "heart-pulse" },
  { label: "Neumología", icon: "lungs" },
  { label: "Gastroenterología", icon: "stomach" },
  { label: "Neurología", icon: "brain" },
  { label: "Nefrología", icon: "water" },
];

/**
 * Stands apart from the list so that difficultyOf has a fallback that is certain to exist, for
 * null as for unknown keys.
 */
const MEDIUM = { key: "medium", label: "Medio", color: signal.amber, icon: "star-half-full" } as const;

export const PATIENT_DIFFICULTIES: (Marked & { key: string })[] = [
  { key: "easy", label: "Fácil", color: signal.green, icon: "star-outline" },
  MEDIUM,
  { key: "hard", label: "Difícil", color: signal.red, icon: "star" },
];

export const difficultyOf = (key: string | null) => PATIENT_DIFFICULTIES.find((entry) => entry.key === key) ?? MEDIUM;

/**
 * The status decides first, and the step matters only for a case in progress. Any status other
 * than the two named here reads as a draft.
 */
export function getStatusMeta(status: string, step: string): Marked {
  if (status === "completed") return { label: "Completado", color: signal.green, icon: "check-decagram" };
  if (status !== "in_progress") return { label: "Borrador", color: signal.amber, icon: "math-compass" };
  return { label: step === "diagnosis" ? "Pendiente" : "En curso", color: aiColors.accent, icon: "progress-clock" };
}

/**
 * The limits belong to the upper band: 80 is "Excelente", 79 and 50 are "Aceptable", 49 is not.
 */
export function scoreBand(score: number): Omit<Marked, "icon"> {
  if (score >= 80) return { label: "Excelente", color: signal.green };
  if (score >= 50) return { label: "Aceptable", color: signal.amber };
  return { label: "Necesita mejorar", color: signal.red };
}
