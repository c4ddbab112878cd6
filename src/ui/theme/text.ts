import { StyleSheet } from "react-native";
import { colors } from "./colors";
import { fonts } from "./fonts";

/** How far a text may grow in a layout that is drawn to measure, where it would be cut off beyond that. */
export const MEASURED = 1.2;

/** The recurring text styles, white for the app's dark screens. */
export const textStyles = StyleSheet.create({
  title: { fontFamily: fonts.bold, fontSize: 28, color: colors.white },
  heading: { fontFamily: fonts.bold, fontSize: 20, color: colors.white },
  strong: { fontFamily: fonts.bold, fontSize: 15, color: colors.white },
  label: { fontFamily: fonts.medium, fontSize: 14, color: colors.white },
  body: { fontFamily: fonts.light, fontSize: 15, color: colors.white },
  caption: { fontFamily: fonts.light, fontSize: 12, color: colors.textMuted },
  fieldError: { fontFamily: fonts.medium, fontSize: 12, color: "red" },
});
