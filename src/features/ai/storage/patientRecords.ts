/*
 * Turns loosely stored virtual-patient cases into complete entries and merges two lists of them.
 * Each raw entry is read member by member, with missing texts, times, status and step derived from
 * what is there. Lists then pass through one function that sorts by update time and cuts to the
 * limit. Merging expects entries that are already normalized, because it compares their numeric
 * times and reads their lists without checks.
 */
import { type DiagnosisFeedback, normalizeDiagnosisFeedback } from "@/backend/ai/patient/diagnosisFeedback";
import { type PatientCase, type PatientExam, readExam, readPatientCase } from "@/backend/ai/patient/patientCase";
import { isRecord } from "@/lib/json";
import { uniqueById } from "@/lib/lists";
import { listOf, numberOf, readList, textOf } from "@/lib/looseValues";
import { readMessage, type TalyxChatMessage } from "./chatRecords";
import { mergeArraysById, type SeenIds } from "./merging";

const STEPS = ["setup", "chat", "exams", "diagnosis", "feedback"] as const;
export type PatientStep = (typeof STEPS)[number];

/** One virtual-patient case as it is stored, running or finished. */
export interface PatientCaseEntry {
  /** The same as `sessionId`. */
  id: string;
  sessionId: string;
  title: string;
  preview: string;
  /** "draft", "in_progress" or "completed". */
  status: string;
  /**
   * Falls back to a step implied by the status and the dialogue when the stored one is not in
   * STEPS.
   */
  step: PatientStep;
  createdAt: number;
  updatedAt: number;
  savedAt: number;
  completedAt: number | null;
  patientName: string;
  specialty: string;
  difficulty: string;
  summary: string;
  diagnosis: string;
  /**
   * A stored count wins over the length of chatHistory, so the two can differ until versions are
   * combined.
   */
  messageCount: number;
  chatHistory: TalyxChatMessage[];
  revealedExams: PatientExam[];
  feedback: DiagnosisFeedback | null;
  currentCase: PatientCase | null;
  /**
   * Lets members that this code does not know survive a load and the next save.
   */
  [other: string]: unknown;
}

export const MAX_SAVED_CASES = 40;
export const KEPT_MESSAGES = 80;
export const KEPT_EXAMS = 20;
export const PREVIEW_LENGTH = 72;
export const UNNAMED_PATIENT = "Paciente virtual";
/** Stands for a reply that never came. */
export const UNANSWERED = "Error de conexión. Inténtalo de nuevo.";

/** The first value that is a text and not blank, trimmed; else "". */
export function pickFirstText(...values: unknown[]): string {
  // Values that are not texts count as blank, so unchecked members of a stored record can be
  // passed in directly.
  return values.map((value) => (typeof value === "string" ? value.trim() : "")).find(Boolean) ?? "";
}

function normalizeTimestamp(value: unknown, fallback: number): number {
  // Texts are parsed as dates, as with "2026-01-01"; other values go to numberOf unchanged.
  return numberOf(typeof value === "string" ? Date.parse(value) : value) ?? fallback;
}

function derivePatientPreview(dialogue: TalyxChatMessage[], patient: PatientCase | null): string {
  // Lines with empty content are skipped, so a reply still under way does not blank the preview.
  const lastBy = (role: string) => dialogue.filter((line) => line.role === role && line.content).at(-1)?.content;
  // Spreading null gives an empty object, so this also works when there is no case.
  const { chiefComplaint, summary, presentation, name, patientName } = { ...patient };
  const described = pickFirstText(chiefComplaint, summary, presentation, name, patientName, UNNAMED_PATIENT);
  // The user's last line comes before the assistant's, and the description of the case serves only
  // when neither has spoken.
  return (lastBy("user") ?? lastBy("assistant") ?? described).slice(0, PREVIEW_LENGTH);
}

/** Completes a case, whichever version of the app stored it. */
export function normalizePatientHistoryEntry(entry: unknown, now = Date.now()): PatientCaseEntry | null {
  if (!isRecord(entry)) return null;
  const currentCase = isRecord(entry.currentCase) ? readPatientCase(entry.currentCase) : null;
  const chatHistory = readList(entry.chatHistory, readMessage);
  const feedback = isRecord(entry.feedback) ? normalizeDiagnosisFeedback(entry.feedback) : null;
  const hasDialogue = chatHistory.length > 0;

  // `sessionId` wins over `id`, and the result is written to both, which keeps them equal.
  const id = pickFirstText(entry.sessionId, entry.id) || `case_${now}`;
  // Each time falls back to the next best one. With only savedAt stored, createdAt, updatedAt and,
  // for a finished case, completedAt all become that time.
  const createdAt = normalizeTimestamp(entry.createdAt ?? entry.startedAt ?? entry.savedAt ?? entry.updatedAt, now);
  const updatedAt = normalizeTimestamp(entry.updatedAt ?? entry.savedAt, createdAt);
  // Feedback alone marks a case as finished, even if no completion time was stored.
  const isCompleted = Boolean(entry.completedAt || feedback);
  const status = textOf(entry.status) ?? (isCompleted ? "completed" : hasDialogue ? "in_progress" : "draft");
  const impliedStep = status === "completed" ? "feedback" : hasDialogue ? "chat" : "setup";

  const specialty = pickFirstText(entry.specialty, currentCase?.specialty, currentCase?.discipline);
  const patientName = pickFirstText(entry.patientName, currentCase?.name, currentCase?.patientName);
  const summary = pickFirstText(entry.summary, entry.presentation, currentCase?.summary, currentCase?.presentation);
  const derivedPreview = derivePatientPreview(chatHistory, currentCase);

  // The spread must come first: the checked values below then replace the raw ones, while unknown
  // members stay.
  return {
    ...entry,
    id,
    sessionId: id,
    title: pickFirstText(entry.title, patientName, specialty, summary, UNNAMED_PATIENT),
    preview: pickFirstText(entry.preview, entry.messagePreview, entry.summary, entry.presentation, derivedPreview),
    status,
    step: STEPS.find((step) => step === entry.step) ?? impliedStep,
    createdAt,
    updatedAt,
    savedAt: updatedAt,
    completedAt: isCompleted ? normalizeTimestamp(entry.completedAt, updatedAt) : null,
    patientName,
    specialty,
    difficulty: pickFirstText(entry.difficulty, currentCase?.difficulty, "medium"),
    summary,
    diagnosis: pickFirstText(entry.diagnosis, entry.finalDiagnosis),
    messageCount: numberOf(entry.messageCount) ?? chatHistory.length,
    chatHistory,
    revealedExams: listOf(entry.revealedExams).map(readExam),
    feedback,
    currentCase,
  };
}

function newestCases(cases: PatientCaseEntry[]): PatientCaseEntry[] {
  // Sorting works in place, so a copy keeps the caller's array untouched. Of 47 cases the 7 with
  // the oldest updates are dropped.
  return [...cases].sort((a, b) => b.updatedAt - a.updatedAt).slice(0, MAX_SAVED_CASES);
}

export function normalizePatientHistory(value: unknown): PatientCaseEntry[] {
  // Entries that are not records give null and are left out. The wrapper passes the entry alone,
  // so no further argument can end up as `now`.
  return newestCases(readList(value, (entry) => normalizePatientHistoryEntry(entry)));
}

/** What counts is the later version, but a finished case stays finished. On equal terms the second is the later. */
function isLater(first: PatientCaseEntry, second: PatientCaseEntry): boolean {
  // With feedback on one side only, the times are not compared: a finished case updated at 5 beats
  // an unfinished one updated at 9.
  if (Boolean(first.feedback) !== Boolean(second.feedback)) return Boolean(first.feedback);
  return first.updatedAt > second.updatedAt;
}

/** A case that went on in two places keeps what was said and examined in both. */
function combineCases(first: PatientCaseEntry, second: PatientCaseEntry): PatientCaseEntry {
  const [earlier, later] = isLater(first, second) ? [second, first] : [first, second];
  const lines = [...later.chatHistory, ...earlier.chatHistory];
  // A reply is blank until it has ended, another device may take it for lost, and their clocks may disagree.
  const said = uniqueById([...lines.filter(({ content }) => content && content !== UNANSWERED), ...lines]);
  // The lines were gathered with the later version's first, so they must be put back in order of
  // time before the oldest are cut off.
  said.sort((a, b) => a.timestamp - b.timestamp);
  const chatHistory = said.slice(-KEPT_MESSAGES);
  // An exam counts as the same only when both id and name match.
  const isRepeated = ({ id, name }: PatientExam) =>
    later.revealedExams.some((exam) => exam.id === id && exam.name === name);
  const others = earlier.revealedExams.filter((exam) => !isRepeated(exam));
  // The earlier version's exams stand in front and so are cut first: 15 of them plus 10 from the
  // later version make 25, and the first 5 go.
  const revealedExams = [...others, ...later.revealedExams].slice(-KEPT_EXAMS);
  // Everything not joined above comes from the later version. The count is taken anew, since
  // neither stored count fits the joined dialogue.
  return { ...later, chatHistory, revealedExams, messageCount: chatHistory.length };
}

export function mergeSavedCaseLists(
  first: PatientCaseEntry[],
  second: PatientCaseEntry[],
  seenIds: SeenIds = null,
): PatientCaseEntry[] {
  // The limit applies after merging, so the newest cases of both lists together are kept.
  return newestCases(mergeArraysById(first, second, seenIds, combineCases));
}
