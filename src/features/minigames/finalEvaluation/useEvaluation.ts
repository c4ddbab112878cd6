/*
 * Loads the earlier attempts and the certificate, holds the current evaluation and offers the
 * actions that move it on. A state set by an action comes first, then the restored one, then a
 * placeholder for loading or failure. The actions are meant to run as start, then select and
 * nextQuestion through the questions, then finish, followed by retry or goTo. select and finish
 * also save to the chapter, and start and finish report an analytics event.
 */
import { useState } from "react";
import { type Certification, loadCertificationByProductIDAndUserID } from "@/backend/certifications/certifications";
import { loadChapterCustomData } from "@/backend/games/gameProgress";
import { ANALYTICS_KRV_EVENTS, type PartnerEvent } from "@/backend/games/partnerEvents";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { warn } from "@/lib/log";
import { loadedValue, useRequest } from "@/ui/useRequest";
import {
  type Evaluation,
  type EvaluationAnswer,
  FIRST_ATTEMPT,
  finishFinalEvaluation,
  restoreEvaluation,
  retryFinal,
  scoreOf,
} from "./evaluation";
import type { QuestionSet } from "./questionSet";

/** An attempt made without knowing the run and its earlier attempts would be saved over them, so this rejects. */
async function loadAttempts({ productData, viewedProduct, findRun }: MiniGameProps, maxAttempts: number) {
  // The run is looked up just when the props don't carry it; its id decides whether saved failed
  // attempts still count.
  const run = viewedProduct ?? (await findRun());
  return restoreEvaluation(await loadChapterCustomData(productData.id), run?.id, maxAttempts);
}

async function loadPrevious(props: MiniGameProps, maxAttempts: number) {
  // Both load side by side. A failed certificate lookup becomes null and holds nothing up, whereas
  // a failure in loadAttempts rejects the whole and ends in the "unread" phase.
  const [restored, certification] = await Promise.all([
    loadAttempts(props, maxAttempts),
    // Issuing one looks for it again.
    loadCertificationByProductIDAndUserID(props.productData.productId).catch(() => null),
  ]);
  return { restored, certification };
}

/** The evaluation of one run: the player mounts the chapter afresh for another. */
export function useEvaluation(props: MiniGameProps, set: QuestionSet) {
  const { outcome, retry: readAgain } = useRequest(() => loadPrevious(props, set.maxAttempts));
  const previous = loadedValue(outcome);
  // Undefined until the first action, which lets the restored state show through; once set, it
  // hides whatever a later read brings.
  const [played, setEvaluation] = useState<Evaluation>();
  const [issued, setCertification] = useState<Certification>();
  const unknown: Evaluation = { ...FIRST_ATTEMPT, phase: outcome.status === "failed" ? "unread" : "loading" };
  const evaluation = played ?? previous?.restored ?? unknown;

  const report = (event: PartnerEvent, attempt: number, ...more: string[]) => {
    const chapter = `Leccion ${props.productData.id}`;
    void props.fireAnalyticsEvent(event, chapter, "GameFinalEvaluation", `Intento ${attempt}`, ...more);
  };

  return {
    evaluation,
    certification: issued ?? previous?.certification ?? null,
    setCertification,
    readAgain,

    start() {
      setEvaluation({ ...evaluation, phase: "questions" });
      report(ANALYTICS_KRV_EVENTS.EVALUACION_INICIADA, evaluation.attempt);
    },

    select(questionId: string, answer: EvaluationAnswer, seconds: number) {
      // The first answer to a question stands: a second one is neither saved nor passed to
      // onAnswer.
      if (evaluation.answers.has(questionId)) return;
      // Copied first, because the current Map may be the one shared through FIRST_ATTEMPT.
      const answers = new Map(evaluation.answers).set(questionId, answer);
      setEvaluation({ ...evaluation, answers });
      // The interim grade is measured against the full set, so 2 right answers out of 5 questions
      // give 40 even while 3 are still open.
      props.setChapterCustomData({
        answers: Object.fromEntries(answers),
        grade: scoreOf(set.questions, answers).grade,
      });
      playMiniGameHaptic(answer.isCorrect ? "correct" : "incorrect");
      props.onAnswer(answer.value, answer.isCorrect, seconds);
    },

    nextQuestion() {
      // Nothing here stops at the last question; the caller has to call finish there instead.
      setEvaluation({ ...evaluation, position: evaluation.position + 1 });
      playMiniGameHaptic("next");
    },

    finish() {
      const { finished, gameData } = finishFinalEvaluation(evaluation, set, new Date());
      setEvaluation(finished);
      props.setChapterCustomData(gameData);
      // The results are already on screen by now, so a failed save is logged and doesn't take them
      // away.
      props
        .completedChapter(gameData)
        .catch((error) => warn("[QuestionSetGame] completedChapter save skipped", { error }));
      report(ANALYTICS_KRV_EVENTS.EVALUACION_COMPLETA, evaluation.attempt, `Calificación ${gameData.grade}`);
      playMiniGameHaptic(gameData.passed ? "success" : "warning");
    },

    retry() {
      // The attempt limit plays no part here, so the caller decides whether a retry is on offer.
      setEvaluation(retryFinal(evaluation));
      playMiniGameHaptic("next");
    },

    goTo: (phase: "certificate" | "failed_no_attempts") => setEvaluation({ ...evaluation, phase }),
  };
}
