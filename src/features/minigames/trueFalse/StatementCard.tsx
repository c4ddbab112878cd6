/*
 * Draws one statement with its picture, its two options and, after a wrong choice, the feedback.
 * It keeps no state: the choice comes in from the parent and a press only reports the option, so
 * the colours change when the parent passes the new choice down.
 */
import { StyleSheet, View } from "react-native";
import { ChoicePill } from "@/features/interactive-kit/ChoicePill";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { ZoomablePicture } from "../ZoomablePicture";
import type { Statement } from "./statements";

type Props = {
  statement: Statement;
  /**
   * Undefined means unanswered. `false` is a real answer, so a plain truthiness test would lose
   * it.
   */
  choice: boolean | undefined;
  disabled: boolean;
  onChoose: (choice: boolean) => void;
};

/** The first choice already shows the right answer, and the learner may switch to it. */
export function StatementCard({ statement: { text, image, truth, feedback }, choice, disabled, onChoose }: Props) {
  const answered = choice !== undefined;
  // If the truth is `true` and the choice `false`, "Falso" is marked incorrect, "Verdadero"
  // correct, and the feedback appears. Switching to "Verdadero" makes this false again and takes
  // the feedback away.
  const wrong = answered && choice !== truth;
  return (
    <View style={[gameStyles.card, styles.card]}>
      <MarkdownText style={styles.statement}>{text}</MarkdownText>
      <ZoomablePicture asset={image} />
      <View role="radiogroup" style={gameStyles.actionRow}>
        {[true, false].map((option) => (
          <View key={String(option)} style={styles.half}>
            <ChoicePill
              selected={choice === option}
              correct={answered && option === truth}
              incorrect={wrong && option === choice}
              disabled={disabled}
              onPress={() => onChoose(option)}
              textStyle={styles.option}
            >
              {option ? "Verdadero" : "Falso"}
            </ChoicePill>
          </View>
        ))}
      </View>
      {wrong && feedback ? (
        <View aria-live="polite" style={gameStyles.feedbackBox}>
          <MarkdownText style={styles.feedback}>{feedback}</MarkdownText>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16 },
  statement: { fontWeight: "600" },
  half: { flex: 1 },
  option: { fontWeight: "500", textAlign: "center" },
  feedback: { fontSize: 14, lineHeight: 20 },
});
