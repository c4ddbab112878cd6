/*
 * Carries out the steps of a virtual patient session against one service path: create a case, talk
 * to the patient, ask for exams and evaluate the diagnosis. The token received with the case ties
 * the later requests to it, so the case itself is not sent again. Failures reach the caller except
 * in the evaluation, which turns to the local route instead.
 */
import { isRecord } from "@/lib/json";
import { isPresent } from "@/lib/lists";
import { recordOf, textOf } from "@/lib/looseValues";
import type { DialogueTurn } from "../chat";
import type { ChunkListener, TalyxStreamResult } from "../textStream";
import { LONG_TIMEOUT_MS, talyxJsonPost, talyxStreamingPost } from "../transport";
import { type DiagnosisFeedback, normalizeDiagnosisFeedback } from "./diagnosisFeedback";
import { fallbackEvaluateDiagnosis } from "./fallbackEvaluation";
import type { Submission } from "./localScore";
import { normalizeCaseData, type PatientCase, type PatientExam } from "./patientCase";

const PATH = "virtual-patient";
const LONG = { timeoutMs: LONG_TIMEOUT_MS };

type AboutCase<Members> = { currentCase: PatientCase } & Members;

/**
 * The case's own token goes first; the raw record is the second place to look when that one is
 * null.
 */
const tokenOf = ({ caseToken, rawCaseData }: PatientCase) => caseToken ?? textOf(rawCaseData?.caseToken);

export async function generateCase({ specialty, difficulty = "medium" }: { specialty: string; difficulty?: string }) {
  const answer = await talyxJsonPost(PATH, { action: "generate-case", specialty, difficulty }, LONG);
  // The case may come under `caseData` or be the answer itself. The token is read from the outer
  // answer and, when present, wins over one inside the case.
  const rawCaseData = recordOf(answer.caseData ?? answer);
  const caseToken = textOf(answer.caseToken);
  return {
    success: Boolean(answer.success ?? true),
    rawCaseData,
    caseToken,
    case: normalizeCaseData(rawCaseData, { specialty, difficulty, caseToken }),
  };
}

export function getPatientResponse(
  { currentCase, chatHistory, message }: AboutCase<{ chatHistory: DialogueTurn[]; message: string }>,
  onChunk: ChunkListener,
): Promise<TalyxStreamResult> {
  const body = { action: "patient-response", caseToken: tokenOf(currentCase), history: chatHistory, message };
  return talyxStreamingPost(PATH, body, onChunk, LONG);
}

/** `examName` is the exam's name or its id. */
export async function requestExam({ currentCase, examName }: AboutCase<{ examName: string }>): Promise<PatientExam> {
  const answer = await talyxJsonPost(PATH, { action: "get-exam", caseToken: tokenOf(currentCase), examId: examName });
  const exam = recordOf(answer.exam ?? answer);
  // A missing result becomes "" and not null, since a null result means that the exam has not been
  // asked for yet.
  return {
    id: textOf(exam.id),
    name: textOf(exam.name) ?? examName,
    category: textOf(exam.category) ?? "general",
    result: textOf(exam.result) ?? "",
  };
}

/** Never rejects: when the service fails, for whatever reason, the student gets the fallback evaluation. */
export async function evaluateDiagnosis({
  currentCase,
  ...work
}: AboutCase<Omit<Submission, "caseData">>): Promise<DiagnosisFeedback> {
  // Exams go by id, or by name when the id is null; those with neither are dropped.
  const body = {
    action: "evaluate",
    caseToken: tokenOf(currentCase),
    history: work.chatHistory,
    examsRequested: work.revealedExams.map((exam) => exam.id ?? exam.name).filter(isPresent),
    diagnosis: work.diagnosis,
  };
  try {
    const answer = await talyxJsonPost(PATH, body, LONG);
    // `feedback` may be a record that holds the whole evaluation or just one text of a flat
    // answer. With no defaults here, an answer without a score gets 0.
    return normalizeDiagnosisFeedback(isRecord(answer.feedback) ? answer.feedback : answer);
  } catch {
    // The raw record is preferred because it keeps the `config` that the fallback prompt reads.
    return fallbackEvaluateDiagnosis({ ...work, caseData: currentCase.rawCaseData ?? currentCase });
  }
}
