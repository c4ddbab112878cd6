import { isRecord, type UnknownRecord } from "@/lib/json";
import { listOf, numberOf, recordOf, textOf } from "@/lib/looseValues";

export interface PatientExam {
  id: string | null;
  name: string | null;
  category: string | null;
  /** Null until the service has been asked for it. */
  result: string | null;
  revealedAt?: number;
  [other: string]: unknown;
}

export interface PatientCase {
  id: string;
  specialty: string | null;
  difficulty: string | null;
  generatedAt: number | string;
  /** Names the case to the service in every later request. */
  caseToken: string | null;
  patient: UnknownRecord;
  patientName: string | null;
  patientAge: number | string | null;
  patientSex: string | null;
  chiefComplaint: string | null;
  persona: UnknownRecord | null;
  fullHistory: unknown;
  /** The rubric, which the student must not see. */
  evaluation: UnknownRecord | null;
  availableExams: PatientExam[];
  rawCaseData: UnknownRecord | null;
  [other: string]: unknown;
}

const recordOrNull = (value: unknown) => (isRecord(value) ? value : null);
const numberOrText = (value: unknown) => numberOf(value) ?? textOf(value);

/** An exam from its record or its bare name. */
export function readExam(entry: unknown, position: number): PatientExam {
  const defaults = { id: `exam_${position}`, name: `Examen ${position + 1}`, category: "general" };
  const exam: UnknownRecord = { ...defaults, ...(typeof entry === "string" ? { name: entry } : recordOf(entry)) };
  return {
    ...exam,
    id: textOf(exam.id),
    name: textOf(exam.name),
    category: textOf(exam.category),
    result: textOf(exam.result),
    revealedAt: numberOf(exam.revealedAt) ?? undefined,
  };
}

/** A case from a stored copy, which may hold no more than a specialty and a name. Its other members stay. */
export function readPatientCase(stored: UnknownRecord): PatientCase {
  return {
    ...stored,
    id: textOf(stored.id) ?? "",
    specialty: textOf(stored.specialty),
    difficulty: textOf(stored.difficulty),
    generatedAt: numberOrText(stored.generatedAt) ?? 0,
    caseToken: textOf(stored.caseToken),
    patient: recordOf(stored.patient),
    patientName: textOf(stored.patientName),
    patientAge: numberOrText(stored.patientAge),
    patientSex: textOf(stored.patientSex),
    chiefComplaint: textOf(stored.chiefComplaint),
    persona: recordOrNull(stored.persona),
    fullHistory: stored.fullHistory ?? {},
    evaluation: recordOrNull(stored.evaluation),
    availableExams: listOf(stored.availableExams).map(readExam),
    rawCaseData: recordOrNull(stored.rawCaseData),
  };
}

type Hints = Partial<Pick<PatientCase, "specialty" | "difficulty" | "caseToken">>;

/** A case as the service sent it, completed with what the request asked for. */
export function normalizeCaseData(raw: UnknownRecord, hints: Hints): PatientCase {
  const config = recordOf(raw.config);
  const patient = recordOf(raw.patient);
  return readPatientCase({
    id: raw.id ?? `case_${Date.now()}`,
    specialty: config.specialty ?? hints.specialty ?? raw.specialty,
    difficulty: config.difficulty ?? hints.difficulty ?? raw.difficulty,
    generatedAt: raw.generatedAt ?? Date.now(),
    caseToken: hints.caseToken ?? raw.caseToken,
    patient,
    patientName: patient.name,
    patientAge: patient.age,
    patientSex: patient.sex,
    chiefComplaint: patient.chiefComplaint,
    persona: raw.persona,
    fullHistory: raw.fullHistory,
    evaluation: raw.evaluation,
    availableExams: raw.availableExams,
    rawCaseData: raw,
  });
}
