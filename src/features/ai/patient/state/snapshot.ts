import type { DiagnosisFeedback } from "@/backend/ai/patient/diagnosisFeedback";
import { type PatientCase, type PatientExam, readPatientCase } from "@/backend/ai/patient/patientCase";
import type { TalyxChatMessage } from "../../storage/chatRecords";
import {
  KEPT_EXAMS,
  KEPT_MESSAGES,
  type PatientCaseEntry,
  type PatientStep,
  PREVIEW_LENGTH,
  pickFirstText,
  UNANSWERED,
  UNNAMED_PATIENT,
} from "../../storage/patientRecords";

/** The case on screen. Unlike its snapshot, it holds every message and exam. */
export interface OpenCase {
  sessionId: string;
  startedAt: number;
  currentCase: PatientCase;
  chatHistory: TalyxChatMessage[];
  revealedExams: PatientExam[];
  feedback: DiagnosisFeedback | null;
  diagnosis: string;
  step: PatientStep;
}

export type PatientCaseSnapshot = PatientCaseEntry;

export function buildPatientCaseSnapshot(open: OpenCase, now: number): PatientCaseSnapshot {
  const { sessionId, currentCase, feedback, diagnosis } = open;
  const { name, chiefComplaint } = currentCase;
  const chatHistory = open.chatHistory.slice(-KEPT_MESSAGES);
  const patientName = pickFirstText(name, currentCase.patientName);
  const specialty = pickFirstText(currentCase.specialty, currentCase.discipline);
  const summary = pickFirstText(currentCase.summary, currentCase.presentation);
  const lastSaid = chatHistory.filter(({ content }) => content.trim()).at(-1)?.content;

  return {
    id: sessionId,
    sessionId,
    currentCase,
    chatHistory,
    revealedExams: open.revealedExams.slice(-KEPT_EXAMS),
    feedback,
    step: feedback ? "feedback" : open.step,
    status: feedback ? "completed" : chatHistory.length > 0 ? "in_progress" : "draft",
    createdAt: open.startedAt,
    updatedAt: now,
    savedAt: now,
    completedAt: feedback ? now : null,
    title: pickFirstText(patientName, specialty, chiefComplaint, UNNAMED_PATIENT),
    preview: (lastSaid ?? pickFirstText(chiefComplaint, summary, patientName, UNNAMED_PATIENT)).slice(
      0,
      PREVIEW_LENGTH,
    ),
    patientName,
    specialty,
    difficulty: pickFirstText(currentCase.difficulty, "medium"),
    summary,
    diagnosis,
    messageCount: chatHistory.length,
    lastMessageAt: chatHistory.at(-1)?.timestamp ?? now,
  };
}

/** Equal for two snapshots of which the later is not worth writing. */
export function buildPatientCaseKey(snapshot: PatientCaseSnapshot): string {
  const { sessionId, status, step, chatHistory, revealedExams, feedback, diagnosis } = snapshot;
  const lastWords = chatHistory.at(-1)?.content.slice(0, 24);
  return [
    sessionId,
    status,
    step,
    chatHistory.length,
    lastWords,
    revealedExams.length,
    feedback?.score,
    diagnosis,
  ].join("|");
}

export function reopenCase(saved: PatientCaseSnapshot): OpenCase {
  const { sessionId, createdAt, chatHistory, revealedExams, feedback, diagnosis, specialty, difficulty, summary } =
    saved;
  return {
    sessionId,
    startedAt: createdAt,
    currentCase: saved.currentCase ?? readPatientCase({ specialty, difficulty, name: saved.patientName, summary }),
    // A reply that was on its way when the app ended was stored blank.
    chatHistory: chatHistory.map((line) =>
      line.role === "assistant" && !line.content ? { ...line, content: UNANSWERED } : line,
    ),
    revealedExams,
    feedback,
    diagnosis,
    // A draft that was stored without a step is read as "setup", where it would never show.
    step: saved.step === "setup" ? "chat" : saved.step,
  };
}
