import { useEffect, useEffectEvent, useState } from "react";
import { loadChapterCustomData } from "@/backend/games/gameProgress";
import { ANALYTICS_KRV_EVENTS, type PartnerEvent } from "@/backend/games/partnerEvents";
import { type Certification, loadCertificationByProductIDAndUserID } from "@/features/certificates/certifications";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { errorMessage } from "@/lib/errors";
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

const LOADING: Evaluation = { ...FIRST_ATTEMPT, phase: "loading" };

/** `restored` is null when the saved attempts could not be read. A certification that could not be read is none. */
async function loadPrevious({ productData, viewedProduct }: MiniGameProps, maxAttempts: number) {
  const [restored, certification] = await Promise.all([
    loadChapterCustomData(productData.id).then(
      (saved) => restoreEvaluation(saved, viewedProduct?.id, maxAttempts),
      () => null,
    ),
    loadCertificationByProductIDAndUserID(productData.productId).catch(() => null),
  ]);
  return { restored, certification };
}

/** The evaluation of one run: the player mounts the chapter afresh for another. */
export function useEvaluation(props: MiniGameProps, set: QuestionSet) {
  const [evaluation, setEvaluation] = useState(LOADING);
  const [certification, setCertification] = useState<Certification | null>(null);
  const [unread, setUnread] = useState(false);
  /** How often "Comenzar evaluación" has had to repeat the opening. */
  const [reopenings, setReopenings] = useState(0);

  const report = (event: PartnerEvent, attempt: number, ...more: string[]) => {
    const chapter = `Leccion ${props.productData.id}`;
    void props.fireAnalyticsEvent(event, chapter, "GameFinalEvaluation", `Intento ${attempt}`, ...more);
  };

  const begin = (from: Evaluation) => {
    setEvaluation({ ...from, phase: "questions" });
    report(ANALYTICS_KRV_EVENTS.EVALUACION_INICIADA, from.attempt);
  };

  const load = useEffectEvent(() => loadPrevious(props, set.maxAttempts));
  const open = useEffectEvent(({ restored, certification }: Awaited<ReturnType<typeof loadPrevious>>) => {
    setCertification(certification);
    setUnread(restored === null);
    if (reopenings > 0 && restored?.phase === "intro") begin(restored);
    else setEvaluation(restored ?? FIRST_ATTEMPT);
  });

  useEffect(() => {
    let wanted = true;
    void load().then((previous) => wanted && open(previous));
    return () => {
      wanted = false;
    };
  }, [reopenings]);

  return {
    evaluation,
    certification,
    setCertification,
    couldNotStart: unread && reopenings > 0,

    /** An attempt made without knowing the earlier ones would be saved over them. */
    start() {
      if (!unread) return begin(evaluation);
      setEvaluation(LOADING);
      setReopenings(reopenings + 1);
    },

    select(questionId: string, answer: EvaluationAnswer, seconds: number) {
      if (evaluation.answers.has(questionId)) return;
      const answers = new Map(evaluation.answers).set(questionId, answer);
      setEvaluation({ ...evaluation, answers });
      props.setChapterCustomData({
        answers: Object.fromEntries(answers),
        grade: scoreOf(set.questions, answers).grade,
      });
      playMiniGameHaptic(answer.isCorrect ? "correct" : "incorrect");
      props.onAnswer(answer.value, answer.isCorrect, seconds);
    },

    nextQuestion() {
      setEvaluation({ ...evaluation, position: evaluation.position + 1 });
      playMiniGameHaptic("next");
    },

    finish() {
      const { finished, gameData } = finishFinalEvaluation(evaluation, set, new Date());
      setEvaluation(finished);
      props.setChapterCustomData(gameData);
      props
        .completedChapter(gameData)
        .catch((error) => console.warn("[QuestionSetGame] completedChapter save skipped", errorMessage(error)));
      report(ANALYTICS_KRV_EVENTS.EVALUACION_COMPLETA, evaluation.attempt, `Calificación ${gameData.grade}`);
      playMiniGameHaptic(gameData.passed ? "success" : "warning");
    },

    retry() {
      setEvaluation(retryFinal(evaluation));
      playMiniGameHaptic("next");
    },

    goTo: (phase: "certificate" | "failed_no_attempts") => setEvaluation({ ...evaluation, phase }),
  };
}
