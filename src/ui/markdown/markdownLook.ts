import { createContext, type ReactNode } from "react";
import { Platform, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { colors } from "@/ui/theme/colors";

type TextElement = "body" | `heading${1 | 2 | 3 | 4 | 5 | 6}` | "strong" | "em" | "strike" | "link" | "code";
type BoxElement =
  "blocks" | "list" | "quote" | "codeBlock" | "rule" | "table" | "tableHeader" | "tableRow" | "tableCell";

/** Laid over the default look, element by element. The `gap` of `blocks` is the space between paragraphs. */
export type MarkdownStyles = Partial<Record<TextElement, TextStyle> & Record<BoxElement, ViewStyle>>;

/** Draws a run of plain text, inside a text that already has the run's style. Code and links never reach it. */
export type TextRule = (text: string) => ReactNode;

export interface MarkdownProps {
  text: string;
  styles?: MarkdownStyles;
  renderText?: TextRule;
  /**
   * Set where a stranger may have a say in the text, as an AI's sources have. A picture is loaded unasked, and its
   * address can carry away what the user wrote, so one from a foreign host shows as a link.
   */
  fromStrangers?: boolean;
}

type Look = Omit<MarkdownProps, "text"> & { styles: MarkdownStyles };

export const MarkdownLook = createContext<Look>({ styles: {} });

const PANEL = "rgba(128,128,128,0.18)";
const RULE = "rgba(128,128,128,0.4)";

// The system's font, because the app's own faces have no italics.
export const defaultStyles = StyleSheet.create({
  body: { fontSize: 15, lineHeight: 22, color: colors.white },
  heading1: { fontSize: 24, fontWeight: "700" },
  heading2: { fontSize: 20, fontWeight: "700" },
  heading3: { fontSize: 17, fontWeight: "700" },
  heading4: { fontSize: 15, fontWeight: "700" },
  heading5: { fontSize: 14, fontWeight: "700" },
  heading6: { fontSize: 13, fontWeight: "700" },
  strong: { fontWeight: "700" },
  em: { fontStyle: "italic" },
  strike: { textDecorationLine: "line-through" },
  link: { color: colors.mint, textDecorationLine: "underline" },
  code: { fontFamily: Platform.select({ ios: "Menlo", default: "monospace" }), fontSize: 13, backgroundColor: PANEL },
  blocks: { gap: 12 },
  list: { gap: 5 },
  quote: { paddingLeft: 12, paddingVertical: 4, borderLeftWidth: 3, borderLeftColor: colors.mint },
  codeBlock: { padding: 12, borderRadius: 8, backgroundColor: PANEL },
  rule: { height: 1, marginVertical: 4, backgroundColor: RULE },
  table: { overflow: "hidden", borderWidth: 1, borderColor: RULE, borderRadius: 6 },
  tableHeader: { flexDirection: "row", backgroundColor: PANEL },
  tableRow: { flexDirection: "row", borderTopWidth: 1, borderColor: RULE },
  tableCell: { flex: 1, padding: 8 },
});
