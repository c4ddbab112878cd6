/*
 * Draws one question with its options as a radio group, for play and for review alike. It holds no
 * state: the answer comes in as a prop, and a press goes out through onSelect, so the marks appear
 * once the parent passes the answer back.
 */
import { StyleSheet, Text, View } from "react-native";
import { ChoicePill } from "@/features/interactive-kit/ChoicePill";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import type { EvaluationAnswer } from "./evaluation";
import type { EvaluationQuestion } from "./questionSet";
import { summaryStyles } from "./SummaryCard";

type Props = {
  question: EvaluationQuestion;
  caption?: string;
  answer: EvaluationAnswer | undefined;
  /**
   * Left out in a review, where a press then does nothing.
   */
  onSelect?: (answer: EvaluationAnswer) => void;
};

/**
 * Position 0 gives A and 2 gives C.
 */
const letterOf = (position: number) => String.fromCharCode("A".charCodeAt(0) + position);

/** An answer is final: from then on the card shows every right option, and the chosen one if it was wrong. */
export function QuestionCard({ question, caption, answer, onSelect }: Props) {
  // The marks hang on this. If B is right and the learner picks A, then A is shown as incorrect
  // and B as correct, and the options are disabled.
  const answered = answer !== undefined;
  return (
    <View style={[gameStyles.card, styles.card]}>
      {caption ? <Text style={summaryStyles.caption}>{caption}</Text> : null}
      <MarkdownText style={styles.question}>{question.text}</MarkdownText>
      <View role="radiogroup" style={gameStyles.optionStack}>
        {question.options.map(({ label, value, isCorrect }, position) => (
          <ChoicePill
            key={position}
            selected={answer?.selectedIndex === position}
            correct={answered && isCorrect}
            incorrect={answer?.selectedIndex === position && !answer.isCorrect}
            disabled={answered}
            onPress={() => onSelect?.({ selectedIndex: position, value, isCorrect })}
            textStyle={styles.option}
          >
            {`${letterOf(position)}) ${label}`}
          </ChoicePill>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, padding: 16 },
  question: { fontSize: 17, fontWeight: "700" },
  option: { fontSize: 15, fontWeight: "600" },
});
