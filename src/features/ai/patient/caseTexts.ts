/*
 * Turns the loosely shaped data of a patient case into short display texts, leaving out what is
 * empty.
 */
import type { PatientCase } from "@/backend/ai/patient/patientCase";
import { isRecord } from "@/lib/json";

const DATE = new Intl.DateTimeFormat("es-ES", { day: "2-digit", month: "short", hour: "2-digit", minute: "2-digit" });
const COLLAPSED_LENGTH = 260;

export function formatCaseTimestamp(time: number | undefined): string {
  // Undefined and 0 become NaN, so they read as just created and not as 1970. Formatting an
  // invalid date would throw, hence the check below.
  const date = new Date(time || Number.NaN);
  return Number.isNaN(date.getTime()) ? "Recién creado" : DATE.format(date);
}

const years = (age: unknown) => (age ? `${age} años` : "");

export function patientLine({ patientName, patientAge, patientSex }: PatientCase): string {
  return [patientName, years(patientAge), patientSex].filter(Boolean).join(" · ");
}

/** The service describes a patient freely: in texts, numbers, lists or records. */
function asText(value: unknown): string {
  // Only a record's values are kept: { personal: ["Asma", "Migraña"], familiar: "" } becomes
  // "Asma, Migraña".
  const parts = isRecord(value) ? Object.values(value) : value;
  if (Array.isArray(parts)) return parts.map(asText).filter(Boolean).join(", ");
  return value ? String(value) : "";
}

export function characteristicsOf({ patient, persona, ...known }: PatientCase): [label: string, value: string][] {
  // Here ?? moves on only from null or undefined, so an empty string ends the search and drops the
  // row. Age uses ||, so a 0 also gives way to the patient's own age.
  const rows = {
    Nombre: known.patientName ?? patient.name,
    Edad: years(known.patientAge || patient.age),
    Sexo: known.patientSex ?? patient.sex,
    Ocupación: patient.occupation ?? patient.job,
    Antecedentes: patient.background ?? patient.history ?? patient.medicalHistory,
    "Motivo de consulta": known.chiefComplaint ?? patient.chiefComplaint,
    Personalidad: persona?.personality ?? persona?.traits ?? patient.persona,
  };
  return Object.entries(rows).flatMap(([label, value]) => (asText(value) ? [[label, asText(value)]] : []));
}

/** The start of a long reply, or null for one that is shown whole. */
export function collapsedReply(text: string): string | null {
  return text.length > COLLAPSED_LENGTH ? `${text.slice(0, COLLAPSED_LENGTH).trimEnd()}…` : null;
}
