/*
 * Holds the styles shared by the patient screens, built on the app's theme and the chat's Markdown
 * styles.
 */
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { markdownStyles } from "../chat/answer/markdownStyles";

/**
 * The body is spread again so that only its line height changes; a plain override would drop its
 * other settings.
 */
export const patientMarkdown = { ...markdownStyles, body: { ...markdownStyles.body, lineHeight: 22 } };

/** The content style of a scroll whose end has to clear the floating tab bar. */
export function useScrollContent() {
  // With an inset of 34, the end padding is 34 + 24 plus the bar's height. As a hook, it must be
  // called on each render.
  return { gap: 12, padding: 16, paddingBottom: useSafeAreaInsets().bottom + TAB_BAR_HEIGHT + 24 };
}

export const patientStyles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  hint: { fontFamily: fonts.light, fontSize: 14, lineHeight: 20, color: colors.textMuted },
  pressed: { opacity: 0.7 },
});
