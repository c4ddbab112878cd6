import { StyleSheet } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

/** The profile is the app's one light tab. */
export const profileStyles = StyleSheet.create({
  card: { backgroundColor: colors.white, boxShadow: "0 6px 22px rgba(56,189,248,0.28)" },
  light: { fontFamily: fonts.light, color: colors.black },
  heavy: { fontFamily: fonts.bold, color: colors.black },
});
