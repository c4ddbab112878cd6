import { StyleSheet } from "react-native";
import { MINI_COLORS } from "./colors";

/** What many chapters share. Each kind keeps the rest beside its own views. */
export const gameStyles = StyleSheet.create({
  bodyText: { fontSize: 16, lineHeight: 23, color: MINI_COLORS.ink },
  richText: { fontSize: 16, lineHeight: 24 },
  optionStack: { gap: 10 },
  optionWrap: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 10 },
  actionRow: { flexDirection: "row", gap: 10 },
  heroImage: { width: "100%", aspectRatio: 1.55, borderRadius: 18 },
  feedbackBox: {
    padding: 14,
    gap: 4,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: "#FED7AA",
    backgroundColor: "#FFF7ED",
  },
  /** A white panel lifted off the page. */
  card: { borderRadius: 20, backgroundColor: MINI_COLORS.panel, boxShadow: "0 6px 18px rgba(11,16,32,0.1)" },
});
