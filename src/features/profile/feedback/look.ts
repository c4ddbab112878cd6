import { StyleSheet } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

export const feedbackStyles = StyleSheet.create({
  kicker: { fontFamily: fonts.bold, fontSize: 12, letterSpacing: 1.2, textTransform: "uppercase", color: colors.black },
  dark: { backgroundColor: "rgba(1,22,28,0.9)" },
  input: { fontFamily: fonts.medium, fontSize: 15, color: colors.white, outlineStyle: "solid", outlineWidth: 0 },
});
