/*
 * Draws one answer as a pill, with its feedback card underneath once it is picked. It holds no
 * state: the look follows from whether the question is answered, whether this option was picked
 * and whether it is right.
 */
import { StyleSheet, Text, View } from "react-native";
import { ChoicePill } from "@/features/interactive-kit/ChoicePill";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { RichMarkdown } from "@/features/interactive-kit/markdown/RichMarkdown";
import type { QuizOption } from "./quiz";

const RIGHT = { mark: "✓", fill: "#DCFCE7", color: "#16A34A" };
const WRONG = { mark: "✕", fill: "#FEE2E2", color: "#DC2626" };

type Props = { option: QuizOption; answered: boolean; picked: boolean; onPress: () => void };

export function QuizChoice({ option: { label, right, feedback }, answered, picked, onPress }: Props) {
  // Follows the option, not the player, but is seen only in the feedback card, which needs a pick
  // and a text.
  const { mark, fill, color } = right ? RIGHT : WRONG;
  // If A is picked and B is right, A turns incorrect, B turns correct although it was not picked,
  // and C gets the veil.
  return (
    <View style={styles.choice}>
      <ChoicePill
        selected={picked}
        correct={answered && right}
        incorrect={picked && !right}
        disabled={answered}
        onPress={onPress}
      >
        {label}
      </ChoicePill>
      {answered && !right && !picked && <View style={styles.veil} />}
      {picked && feedback ? (
        <View aria-live="polite" style={[gameStyles.card, styles.feedback]}>
          <View style={[styles.disc, { backgroundColor: fill }]}>
            <Text style={[styles.mark, { color }]}>{mark}</Text>
          </View>
          <View style={styles.explanation}>
            <RichMarkdown text={feedback} style={styles.text} />
          </View>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The veil fills the whole choice. It appears only on options that were not picked, which have no
 * feedback card, so it covers just the pill.
 */
const styles = StyleSheet.create({
  choice: { gap: 8 },
  veil: { ...StyleSheet.absoluteFill, borderRadius: 16, backgroundColor: "rgba(255,255,255,0.42)" },
  feedback: { flexDirection: "row", gap: 10, padding: 12, borderRadius: 14 },
  disc: { width: 26, height: 26, alignItems: "center", justifyContent: "center", borderRadius: 13 },
  mark: { fontSize: 14, fontWeight: "900" },
  explanation: { flex: 1, justifyContent: "center" },
  text: { fontSize: 14, lineHeight: 20 },
});
