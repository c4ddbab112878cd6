/*
 * Shows the learner what lies ahead before an evaluation starts: its size, the grade needed and
 * the number of the coming attempt, with earlier attempts below when there are any. The main
 * button depends on the question set: with questions it starts the evaluation, without them it
 * lets the learner continue, so that an empty set does not block the chapter.
 */
import { StyleSheet, Text, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { bestGrade, type Evaluation, type EvaluationAttempt } from "./evaluation";
import type { QuestionSet } from "./questionSet";
import { Emblem, gradeColor, SummaryCard, summaryStyles } from "./SummaryCard";

type Props = {
  set: QuestionSet;
  /**
   * Its attempt is the one about to be made, while history holds the earlier ones with their
   * grades.
   */
  evaluation: Evaluation;
  onStart: () => void;
  /** Leaves an evaluation that has no questions. */
  onSkip: () => void;
};

export function IntroPage({ set, evaluation: { attempt, history }, onStart, onSkip }: Props) {
  // With 10 questions, a threshold of 80 and the second of 3 attempts, the chips read "10
  // preguntas", "Mínimo 80%" and "Intento 2/3". The texts also serve as React keys, so two facts
  // must not read the same.
  const facts = [
    `${set.questions.length} preguntas`,
    `Mínimo ${set.passThreshold}%`,
    `Intento ${attempt}/${set.maxAttempts}`,
  ];
  return (
    <SummaryCard emblem={<Emblem good text="✓" />} title={set.title} subtitle={set.description}>
      <View style={[gameStyles.optionWrap, styles.chips]}>
        {facts.map((fact) => (
          <View key={fact} style={styles.chip}>
            <Text style={styles.fact}>{fact}</Text>
          </View>
        ))}
      </View>
      {history.length > 0 && <AttemptHistory history={history} />}
      {set.questions.length > 0 ? (
        <PrimaryButton label="Comenzar evaluación" tone="green" onPress={onStart} />
      ) : (
        <ContinueBar centered onContinue={onSkip} />
      )}
    </SummaryCard>
  );
}

/**
 * Rows are keyed by position, so a repeated attempt number in the history causes no clash. A row
 * is one accessible element with its own label, which lets a screen reader speak attempt and grade
 * together.
 */
function AttemptHistory({ history }: { history: EvaluationAttempt[] }) {
  return (
    <View style={summaryStyles.box}>
      {history.map(({ attempt, grade, passed }, position) => (
        <View key={position} accessible aria-label={`Intento ${attempt}: ${grade}%`} style={styles.row}>
          <Text style={styles.attempt}>Intento {attempt}</Text>
          <Text style={[styles.attempt, styles.grade, { color: gradeColor(passed) }]}>{grade}%</Text>
        </View>
      ))}
      <Text style={summaryStyles.caption}>Mejor calificación: {bestGrade(history)}%</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { gap: 6 },
  chip: {
    paddingHorizontal: 10,
    paddingVertical: 7,
    borderRadius: 999,
    backgroundColor: STATE_LOOKS.selected.backgroundColor,
  },
  fact: { fontSize: 12, fontWeight: "800", color: MINI_COLORS.blue },
  row: { flexDirection: "row", justifyContent: "space-between" },
  attempt: { fontSize: 15, lineHeight: 22, fontWeight: "600", color: MINI_COLORS.ink },
  grade: { fontWeight: "900" },
});
