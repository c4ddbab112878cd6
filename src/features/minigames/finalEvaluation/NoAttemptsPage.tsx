/*
 * Tells a learner who has used up the attempts what the best grade was, and offers a restart of
 * the whole game as the one way on.
 */
import { Text } from "react-native";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { bestGrade, type Evaluation, scoreOf } from "./evaluation";
import type { QuestionSet } from "./questionSet";
import { Emblem, SummaryCard, summaryStyles } from "./SummaryCard";

type Props = { set: QuestionSet; evaluation: Evaluation; onRestart: () => void };

export function NoAttemptsPage({ set, evaluation: { history, answers }, onRestart }: Props) {
  // An empty history or a best of 0 falls through to the score of the current answers, so the page
  // can still name a grade.
  const best = bestGrade(history) || scoreOf(set.questions, answers).grade;
  return (
    <SummaryCard
      emblem={<Emblem good={false} text="↻" />}
      title="Intentos agotados"
      subtitle={`Usaste los ${set.maxAttempts} intentos sin alcanzar ${set.passThreshold}%. Tu mejor calificación fue ${best}%.`}
    >
      <Text style={[gameStyles.bodyText, summaryStyles.centred]}>
        Para volver a intentar la evaluación, deberás completar todo el juego desde el inicio.
      </Text>
      <PrimaryButton label="Repetir todo el juego" tone="red" onPress={onRestart} />
    </SummaryCard>
  );
}
