/*
 * Holds the look shared by the course and note sections. The base text styles are spread first, so
 * the values after them win.
 */
import { StyleSheet } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

export const PALE = "rgb(229,237,238)";

/** This screen is white, unlike most. */
export const sectionStyles = StyleSheet.create({
  heading: { ...textStyles.heading, marginHorizontal: 20, marginBottom: 14, fontSize: 22, color: colors.black },
  message: { ...textStyles.body, marginHorizontal: 20, color: "#555" },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: "#BBB" },
});
