/*
 * Gives the evaluation's pages other than questions a common look: a centred card with an emblem,
 * a title and room for the page's own content. The green or red of a result is decided here too,
 * so that the emblem and the attempt history match.
 */
import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { MEASURED } from "@/ui/theme/text";

/**
 * Children follow the title in the card, and may be left out, as the review does.
 */
type Props = { emblem: ReactNode; title: string; subtitle?: string; children?: ReactNode };

/** The card in the middle of every page of the evaluation that is not a question. */
export function SummaryCard({ emblem, title, subtitle, children }: Props) {
  return (
    <View style={[gameStyles.card, styles.card]}>
      {emblem}
      <GameTitle title={title} subtitle={subtitle} titleStyle={styles.title} subtitleStyle={summaryStyles.centred} />
      {children}
    </View>
  );
}

/** A mark or a grade in a green or a red disc. */
export function Emblem({ text, good }: { text: string; good: boolean }) {
  // A text longer than one character gets the smaller grade size: "✓" is drawn at 42, "100%" at
  // 26. The font scaling is capped because the disc has a fixed width and height.
  return (
    <View style={[styles.disc, { backgroundColor: good ? "#DCFCE7" : "#FEE2E2" }]}>
      <Text
        maxFontSizeMultiplier={MEASURED}
        style={[styles.emblem, text.length > 1 && styles.grade, { color: gradeColor(good) }]}
      >
        {text}
      </Text>
    </View>
  );
}

export const gradeColor = (passed: boolean) => (passed ? "#15803D" : MINI_COLORS.red);

/**
 * Exported for the pages that fill the card, unlike the styles below.
 */
export const summaryStyles = StyleSheet.create({
  centred: { textAlign: "center" },
  box: { gap: 6, padding: 14, borderRadius: 14, backgroundColor: "#F3F5FA" },
  caption: { fontSize: 13, lineHeight: 18, fontWeight: "700", color: MINI_COLORS.muted },
  error: { fontSize: 14, lineHeight: 20, fontWeight: "600", textAlign: "center", color: "#B42318" },
});

/**
 * Automatic vertical margins share out the free height around the card, and a radius of 46 is half
 * of 92, which makes the disc round.
 */
const styles = StyleSheet.create({
  card: { marginVertical: "auto", gap: 16, padding: 22 },
  title: { fontSize: 24, textAlign: "center" },
  disc: {
    width: 92,
    height: 92,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 46,
  },
  emblem: { fontSize: 42, fontWeight: "900" },
  grade: { fontSize: 26 },
});
