import { StyleSheet } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";

/** What a row and the user's own card share. */
export const entryStyles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  rankBadge: {
    minWidth: 34,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 5,
    borderRadius: 9,
    backgroundColor: "rgba(255,255,255,0.08)",
  },
  rank: { fontFamily: fonts.bold, fontSize: 13, color: colors.textMuted },
  score: { ...textStyles.strong, fontVariant: ["tabular-nums"] },
  caption: { fontFamily: fonts.bold, fontSize: 11, letterSpacing: 1.4, color: colors.textMuted },
});
