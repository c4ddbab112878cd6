import { StyleSheet } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";

/** The room under the top card in which those behind it show. */
export const DECK_FOOT = 20;

export const deckStyles = StyleSheet.create({
  deck: { minHeight: 440, paddingBottom: DECK_FOOT },
  card: {
    minHeight: 420,
    alignItems: "center",
    justifyContent: "center",
    gap: 18,
    padding: 24,
    borderRadius: 28,
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 4px 14px rgba(11,16,32,0.18)",
    userSelect: "none",
  },
  text: { fontSize: 20, lineHeight: 28, fontWeight: "700", textAlign: "center", color: MINI_COLORS.ink },
});
