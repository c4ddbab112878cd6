/*
 * Holds the card, the small label and the body text that the case page and its result share, so
 * that both keep the same look.
 */
import { StyleSheet } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";

export const caseStyles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 16,
    borderRadius: 14,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.hairline,
    backgroundColor: colors.surface,
  },
  label: { fontFamily: fonts.bold, fontSize: 11, letterSpacing: 1.2, color: colors.mint },
  prose: { ...textStyles.body, lineHeight: 23 },
});
