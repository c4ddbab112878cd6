/*
 * Shows one question with its picture, its answers and an arrow to move on. The answer lives in
 * the parent: a press goes up through onPick and comes back as answer, which locks the rows,
 * reveals the verdicts and sets off the timed move. The arrow calls the same onNext as the timer,
 * only sooner.
 */
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { useTimedReveal } from "@/features/interactive-kit/useTimedReveal";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { AnswerRow } from "./AnswerRow";
import type { Option, Question } from "./questionnaire";

const AUTO_ADVANCE_MS = 1500;

type Props = {
  /** None in a questionnaire without questions. */
  question: Question | undefined;
  counter: string;
  answer: { selectedValue: unknown } | undefined;
  onPick: (option: Option) => void;
  onNext: () => void;
};

export function QuestionPage({ question, counter, answer, onPick, onNext }: Props) {
  // The defaults keep the page drawable without a question: an empty text and no rows.
  const { text = "", section, image, options = [] } = question ?? {};
  // Tested on the answer object and not on its selectedValue, which can hold a value of any type.
  const answered = answer !== undefined;
  // A question without options can never be answered, so its arrow has to work from the start or
  // the quiz would be stuck there.
  const canLeave = answered || options.length === 0;
  useTimedReveal(answered, onNext, AUTO_ADVANCE_MS);

  // Options are keyed by their place, since nothing here makes their labels or values distinct.
  return (
    <>
      <View style={[gameStyles.card, styles.header]}>
        <MarkdownText style={styles.question}>{text}</MarkdownText>
        <Text style={styles.note}>{counter}</Text>
      </View>
      <View style={styles.stage}>
        {image ? (
          <GameImage asset={image} style={StyleSheet.absoluteFill} />
        ) : (
          <Text style={styles.note}>Sin imagen de apoyo</Text>
        )}
      </View>
      <View role="radiogroup" style={styles.rows}>
        {options.map((option, position) => (
          <AnswerRow
            key={position}
            option={option}
            answered={answered}
            picked={answered && option.value === answer.selectedValue}
            onPress={() => onPick(option)}
          />
        ))}
      </View>
      <View style={styles.bar}>
        <Text style={[styles.note, styles.section]}>{section}</Text>
        <ScalePressable
          aria-label="Avanzar"
          disabled={!canLeave}
          pressedScale={0.94}
          onPress={onNext}
          style={[styles.next, !canLeave && styles.unavailable]}
        >
          <Text style={[styles.arrow, !canLeave && styles.arrowUnavailable]}>›</Text>
        </ScalePressable>
      </View>
    </>
  );
}

/**
 * The fixed height of the stage keeps the answers at the same place with or without a picture. The
 * auto margin pushes the bar to the bottom where there is room to spare, and the flexible section
 * holds the arrow at the end of the bar even when it is empty.
 */
const styles = StyleSheet.create({
  header: { alignItems: "center", gap: 6, padding: 16 },
  question: { fontSize: 17, fontWeight: "800", textAlign: "center" },
  note: { fontSize: 14, fontWeight: "700", color: MINI_COLORS.muted },
  stage: {
    height: 260,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 20,
    backgroundColor: "#E5E7EB",
  },
  rows: { gap: 8 },
  bar: { marginTop: "auto", flexDirection: "row", alignItems: "center", gap: 12 },
  section: { flex: 1 },
  next: {
    width: 64,
    height: 64,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 32,
    backgroundColor: MINI_COLORS.blue,
  },
  unavailable: { opacity: 0.58, backgroundColor: "#E5E7EB" },
  arrow: { marginTop: -5, marginLeft: 2, fontSize: 38, lineHeight: 44, fontWeight: "700", color: "#FFFFFF" },
  arrowUnavailable: { color: MINI_COLORS.muted },
});
