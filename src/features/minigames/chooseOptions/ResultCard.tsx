/*
 * Shows the verdict on a checked answer. The grade picks one of two fixed looks, and the graded
 * positions are turned back into option texts for the lists of wrong ticks and missed options. The
 * card holds no state; a retry is handed to the parent and is offered only after a wrong answer.
 */
import { StyleSheet, Text, View, type ViewStyle } from "react-native";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { ResultBanner } from "@/features/interactive-kit/ResultBanner";
import type { ChoiceResult } from "./grading";

/**
 * Both verdicts carry the same four fields, so the card can take either apart in one step.
 */
const RIGHT = {
  look: STATE_LOOKS.correct,
  mark: "✓",
  heading: "¡Excelente trabajo!",
  advice: "Seleccionaste todas las opciones correctas.",
};
const WRONG = {
  look: STATE_LOOKS.incorrect,
  mark: "×",
  heading: "No es correcto",
  advice: "Revisa tu selección y vuelve a intentarlo.",
};

type Props = { result: ChoiceResult; options: string[]; onRetry: () => void };

export function ResultCard({ result, options, onRetry }: Props) {
  // A grade of 100 means that nothing is wrong or missing, so both lists below are then empty and
  // draw nothing.
  const right = result.grade === 100;
  const { look, mark, heading, advice } = right ? RIGHT : WRONG;
  // A position without an option becomes an empty text, not `undefined`: with the options ["A",
  // "B"], the positions [1, 5] give ["B", ""].
  const textsOf = (positions: unknown[]) => positions.map((position) => options[Number(position)] ?? "");

  return (
    <View style={[gameStyles.card, styles.card]}>
      <View style={[styles.strip, { backgroundColor: look.borderColor }]} />
      <View style={styles.body}>
        <View style={styles.verdict}>
          <View style={[styles.disc, look]}>
            <Text style={[styles.mark, { color: look.borderColor }]}>{mark}</Text>
          </View>
          <Text role="heading" style={styles.heading}>
            {heading}
          </Text>
        </View>
        <ResultBanner correct={right} text={advice} />
        <OptionList heading="Opciones incorrectas:" texts={textsOf(result.incorrectAnswers)} tint={styles.wrong} />
        <OptionList heading="Te faltan:" texts={textsOf(result.missingCorrectAnswers)} tint={styles.missing} />
        {!right && <PrimaryButton label="Volver a intentar" tone="dark" onPress={onRetry} />}
      </View>
    </View>
  );
}

/**
 * An empty list draws nothing, so that its heading does not stand over an empty box. The index
 * serves as the key because the same text can occur twice.
 */
function OptionList({ heading, texts, tint }: { heading: string; texts: string[]; tint: ViewStyle }) {
  if (texts.length === 0) return null;
  return (
    <View style={[gameStyles.feedbackBox, tint]}>
      <Text style={[styles.line, styles.listHeading]}>{heading}</Text>
      {texts.map((text, index) => (
        <Text key={index} style={styles.line}>
          • {text}
        </Text>
      ))}
    </View>
  );
}

/**
 * The disc's radius of 22 is half its side of 44, which makes it a circle. `listHeading` is
 * applied after `line`, so it changes only the weight.
 */
const styles = StyleSheet.create({
  card: { overflow: "hidden" },
  strip: { height: 7 },
  body: { gap: 12, padding: 16 },
  verdict: { flexDirection: "row", alignItems: "center", gap: 12 },
  disc: { width: 44, height: 44, alignItems: "center", justifyContent: "center", borderRadius: 22 },
  mark: { fontSize: 24, fontWeight: "900" },
  heading: { flex: 1, fontSize: 19, fontWeight: "800", color: MINI_COLORS.ink },
  wrong: { borderColor: "#FECACA", backgroundColor: "#FEF2F2" },
  missing: { borderColor: "#FDE68A", backgroundColor: "#FFFBEB" },
  listHeading: { fontWeight: "800" },
  line: { fontSize: 14, lineHeight: 20, color: MINI_COLORS.ink },
});
