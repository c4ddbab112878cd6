/*
 * Shows the question at the evaluation's current position and measures how long the learner takes
 * to answer it. The choice goes up through onSelect and comes back in the answers map, which
 * unlocks the button to the next question or to the end.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import type { Evaluation, EvaluationAnswer } from "./evaluation";
import { QuestionCard } from "./QuestionCard";
import type { QuestionSet } from "./questionSet";
import { summaryStyles } from "./SummaryCard";

type Props = {
  set: QuestionSet;
  evaluation: Evaluation;
  /**
   * The seconds are a fraction, not rounded: 2500 ms are reported as 2.5.
   */
  onSelect: (questionId: string, answer: EvaluationAnswer, seconds: number) => void;
  onNext: () => void;
  onFinish: () => void;
};

/** Mounted afresh for each question, which starts its clock. */
export function QuestionPage({ set, evaluation: { position, attempt, answers }, onSelect, onNext, onFinish }: Props) {
  // Date.now is passed uncalled, so React runs it once on mount and later renders keep the same
  // start time.
  const [shownAt] = useState(Date.now);
  const question = set.questions[position];
  // Covers an empty set or a position past the end; it must stay below the useState call, as hooks
  // may not be skipped.
  if (!question) return null;
  const answer = answers.get(question.id);
  const isLast = position === set.questions.length - 1;

  return (
    <>
      <View style={styles.counters}>
        <Text style={summaryStyles.caption}>{`Pregunta ${position + 1} de ${set.questions.length}`}</Text>
        <Text style={summaryStyles.caption}>{`Intento ${attempt}/${set.maxAttempts}`}</Text>
      </View>
      <GameTitle title={set.title} />
      <QuestionCard
        question={question}
        answer={answer}
        onSelect={(chosen) => onSelect(question.id, chosen, (Date.now() - shownAt) / 1000)}
      />
      <PrimaryButton
        label={isLast ? "Terminar" : "Siguiente"}
        disabled={!answer}
        onPress={isLast ? onFinish : onNext}
      />
    </>
  );
}

const styles = StyleSheet.create({
  counters: { flexDirection: "row", justifyContent: "space-between" },
});
