/*
 * Gathers the look of notes in one style sheet: bold headings, light text and hints, and a padded,
 * rounded grey box for fields.
 */
import { StyleSheet } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

export const noteStyles = StyleSheet.create({
  section: { gap: 8 },
  heading: { fontFamily: fonts.bold, fontSize: 16, color: colors.black },
  text: { fontFamily: fonts.light, fontSize: 15, color: colors.black },
  hint: { fontFamily: fonts.light, fontSize: 13, color: "#5f6368" },
  field: { paddingHorizontal: 12, paddingTop: 10, paddingBottom: 10, borderRadius: 10, backgroundColor: "#f2f4f5" },
});
