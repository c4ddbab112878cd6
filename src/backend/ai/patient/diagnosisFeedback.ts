/*
 * Brings an evaluation of unsure shape into one feedback object whose members are all filled in. A
 * member is looked for in the answer first, then in the optional defaults, and last takes a fixed
 * value. The service's answer, the second model's reply and the local score all pass through here,
 * so the same clamping and list reading hold for the three.
 */
import type { UnknownRecord } from "@/lib/json";
import { readList, textOf } from "@/lib/looseValues";

export interface DiagnosisFeedback {
  /** A whole number from 0 to 100, as is `overallScore`. */
  score: number;
  overallScore: number;
  correctDiagnosis: string;
  feedback: string;
  explanation: string;
  strengths: string[];
  improvements: string[];
  /** The service's evaluation failed, and this one was made from the case's rubric. */
  fallback: boolean;
}

function scoreOf(value: unknown): number | null {
  // Other types are refused because `Number` would turn true into 1 and [85] into 85. "84.5"
  // becomes 85 and 130 becomes 100, while undefined ends as null, which lets the caller's default
  // apply.
  const score = value === null || typeof value === "number" || typeof value === "string" ? Number(value) : Number.NaN;
  return Number.isFinite(score) ? Math.min(100, Math.max(0, Math.round(score))) : null;
}

function textListOf(value: unknown): string[] | null {
  // Null, unlike an empty list, makes the caller turn to its defaults.
  return Array.isArray(value) ? readList(value, (entry) => textOf(entry)?.trim() || null) : null;
}

/** Models name the same things in several ways; `defaults` fills what the answer leaves out. */
export function normalizeDiagnosisFeedback(answer: UnknownRecord, defaults?: DiagnosisFeedback): DiagnosisFeedback {
  const feedback = textOf(answer.feedback) ?? textOf(answer.overallFeedback) ?? textOf(answer.diagnosisFeedback);
  const explanation = textOf(answer.explanation);
  // The first name with a value wins even if that value is no list; `textListOf` then gives null
  // and the defaults are used.
  const strengths = answer.strengths ?? answer.questionsAsked ?? answer.examsOrdered ?? answer.learningPoints;
  const improvements =
    answer.improvements ??
    answer.questionsMissed ??
    answer.examsMissed ??
    answer.unnecessaryExams ??
    answer.recommendations;
  return {
    score: scoreOf(answer.score ?? answer.overallScore) ?? defaults?.score ?? 0,
    overallScore: scoreOf(answer.overallScore ?? answer.score) ?? defaults?.overallScore ?? 0,
    correctDiagnosis:
      textOf(answer.correctDiagnosis) ??
      textOf(answer.expectedDiagnosis) ??
      defaults?.correctDiagnosis ??
      "Diagnóstico correcto no disponible.",
    feedback: feedback ?? explanation ?? defaults?.feedback ?? "",
    explanation: explanation ?? feedback ?? defaults?.explanation ?? "",
    strengths: textListOf(strengths) ?? defaults?.strengths ?? [],
    improvements: textListOf(improvements) ?? defaults?.improvements ?? [],
    fallback: Boolean(answer.fallback ?? defaults?.fallback),
  };
}
