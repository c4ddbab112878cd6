/*
 * Shows the outcome of an answered case: the verdict, the points line and, where given, an
 * explanation and the running totals. One boolean picks an entry from the verdict table, and text,
 * icon, colours and points all follow from it.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { withAlpha } from "@/lib/colors";
import { useSpokenText } from "@/platform/useSpokenText";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { caseStyles } from "./caseStyles";

/**
 * The points are display text only. The award request sends whether the answer was right and no
 * amount, so a new number here changes the line on the screen but not what is credited. `as const`
 * keeps the icon names as literal types, which the icon component's `name` needs.
 */
const VERDICTS = {
  right: { text: "¡Correcto!", icon: "checkmark-circle", color: colors.aqua, points: 1000, pointsColor: colors.aqua },
  wrong: { text: "Incorrecto", icon: "close-circle", color: colors.coral, points: 100, pointsColor: colors.textMuted },
} as const;

/**
 * `totals` arrives as ready text such as "3/5". An undefined or empty value drops its block, for
 * the explanation as well.
 */
type Props = { correct: boolean; explanation: string | undefined; totals: string | undefined };

export function CaseResult({ correct, explanation, totals }: Props) {
  const { text, icon, color, points, pointsColor } = VERDICTS[correct ? "right" : "wrong"];
  useSpokenText(text);
  return (
    <View aria-live="polite" style={styles.result}>
      <View style={[styles.line, styles.banner, { backgroundColor: withAlpha(color, 0.1) }]}>
        <Ionicons name={icon} size={26} color={color} />
        <Text style={[textStyles.heading, { color }]}>{text}</Text>
      </View>
      <View style={styles.line}>
        <Ionicons name="trophy" size={16} color={pointsColor} />
        <Text style={[textStyles.label, { color: pointsColor }]}>{`+${points} pts en el leaderboard`}</Text>
      </View>
      {!!explanation && (
        <View style={caseStyles.card}>
          <Text style={caseStyles.label}>EXPLICACIÓN</Text>
          <Text style={caseStyles.prose}>{explanation}</Text>
        </View>
      )}
      {totals && (
        <View style={styles.line}>
          <Ionicons name="flame" size={16} color={colors.mint} />
          <Text style={styles.totals}>{`${totals} correctos en total`}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  result: { gap: 14, marginTop: 4 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8 },
  banner: { padding: 14, borderRadius: 14 },
  totals: { ...textStyles.label, color: colors.textMuted },
});
