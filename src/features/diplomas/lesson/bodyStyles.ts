/*
 * Card and text styles that the lesson bodies share. Each text entry spreads its base style first,
 * because later properties win: with the spread last, the base could undo the line height or
 * colour set here.
 */
import { StyleSheet } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CARD_COLOR, diplomaColors } from "../look";

export const bodyStyles = StyleSheet.create({
  card: { gap: 12, padding: 18, borderRadius: 14, backgroundColor: CARD_COLOR },
  paragraph: { ...textStyles.body, lineHeight: 22 },
  detail: { ...textStyles.label, lineHeight: 20, color: diplomaColors.dimText },
  accent: { color: diplomaColors.cyan },
  /** Stands in the place of a body that has nothing to show. */
  notice: { ...textStyles.body, paddingVertical: 32, color: colors.grey, textAlign: "center" },
  failure: { color: colors.error },
  waiting: { paddingVertical: 48 },
});
