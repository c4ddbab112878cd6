/*
 * Judges a diagnosis by comparing normalized words with the case's rubric, without any request.
 * The expected diagnosis is tried first and then the accepted differentials, and the outcome picks
 * the score and the wording. The rest of the rubric serves only to phrase advice. The result is
 * also the base that a second model's reply is laid over, so it has to be complete by itself.
 */
import type { UnknownRecord } from "@/lib/json";
import { readList, recordOf, textOf } from "@/lib/looseValues";
import type { DialogueTurn } from "../chat";
import { type DiagnosisFeedback, normalizeDiagnosisFeedback } from "./diagnosisFeedback";
import type { PatientExam } from "./patientCase";

/** What a student hands in, with the case it is judged against. */
export interface Submission {
  caseData: UnknownRecord;
  chatHistory: DialogueTurn[];
  revealedExams: PatientExam[];
  diagnosis: string;
}

/**
 * The local score and the second model's prompt both read the rubric through this, so they judge
 * by the same members.
 */
export function readRubric(caseData: UnknownRecord) {
  const rubric = recordOf(caseData.evaluation);
  return {
    correctDiagnosis: textOf(rubric.correctDiagnosis),
    acceptableDifferentials: readList(rubric.acceptableDifferentials, textOf),
    keyFindings: readList(rubric.keyFindings, textOf),
    criticalQuestions: readList(rubric.criticalQuestions, textOf),
    criticalExams: readList(rubric.criticalExams, textOf),
    redFlags: readList(rubric.redFlags, textOf),
  };
}

/**
 * NFD splits "ú" into "u" and a combining mark, which must go before the next replacement, or it
 * would become a space inside the word. "Infarto Agudo de Miocardio (IAM)" ends as "infarto agudo
 * de miocardio iam".
 */
function normalizeDiagnosisText(text: string): string {
  return text
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .replace(/[^a-z0-9]+/g, " ")
    .trim();
}

/** Keeps "a" or "de" from matching nearly every diagnosis, and still lets "IAM" through. */
const SHORTEST_PART = 3;

/**
 * The added spaces make only whole words match: " iam " is found in the expected diagnosis above,
 * " cardio " is not. Both texts must be normalized already.
 */
const holds = (whole: string, part: string) => part.length >= SHORTEST_PART && ` ${whole} `.includes(` ${part} `);

function isSameDiagnosis(first: string, second: string): boolean {
  const one = normalizeDiagnosisText(first);
  const other = normalizeDiagnosisText(second);
  // Looking both ways lets "probable angina inestable" match the shorter "Angina inestable".
  // Equality has no minimum length, so "ep" matches "EP". The empty check keeps two texts made of
  // punctuation from counting as equal.
  return one !== "" && (one === other || holds(one, other) || holds(other, one));
}

/**
 * An empty list gives false, which `filter(Boolean)` removes below.
 */
const listing = (lead: string, items: string[]) => items.length > 0 && `${lead}: ${items.join(", ")}.`;

/** Scores a diagnosis on the device, from the case's rubric alone. */
export function buildDeterministicDiagnosisFallback({
  caseData,
  revealedExams,
  diagnosis,
}: Submission): DiagnosisFeedback {
  const rubric = readRubric(caseData);
  const expected = rubric.correctDiagnosis ?? "Diagnóstico no disponible";
  const isRight = isSameDiagnosis(diagnosis, expected);
  const differential = rubric.acceptableDifferentials.find((candidate) => isSameDiagnosis(diagnosis, candidate));

  // No defaults are passed: the normalizer copies the score to `overallScore` and the feedback to
  // `explanation`.
  return normalizeDiagnosisFeedback({
    score: isRight ? 96 : differential ? 72 : 38,
    correctDiagnosis: expected,
    feedback: isRight
      ? "Tu diagnóstico coincide con el cuadro clínico esperado. La correlación clínica es adecuada."
      : `La hipótesis no coincide del todo con la resolución esperada. El caso apunta con mayor fuerza a ${expected}.`,
    strengths: [
      isRight && "Identificaste el diagnóstico principal del caso.",
      !isRight && differential && `Tu hipótesis incluye un diferencial clínicamente aceptable: ${differential}.`,
      revealedExams.length > 0 && "Integraste resultados de exámenes revelados en la decisión clínica.",
      rubric.criticalQuestions.length > 0 &&
        "El interrogatorio acumulado aporta información útil para orientar el diagnóstico.",
    ].filter(Boolean),
    improvements: [
      !isRight && `Compara tu hipótesis con el diagnóstico esperado: ${expected}.`,
      listing("Revisa los hallazgos clave", rubric.keyFindings),
      listing("Asegúrate de cubrir preguntas críticas como", rubric.criticalQuestions),
      listing("Prioriza exámenes como", rubric.criticalExams),
    ].filter(Boolean),
    fallback: true,
  });
}
