/*
 * Sets the look of markdown in AI answers: soft body text, white headings and bold, and the accent
 * colour for links and quotes.
 */
import type { MarkdownStyles } from "@/ui/markdown/markdownLook";
import { colors } from "@/ui/theme/colors";
import { aiColors } from "../../look";

/**
 * Half-transparent, so the card shows through; inline code and code blocks share it.
 */
const CODE_PANEL = "rgba(0,0,0,0.5)";

export const markdownStyles: MarkdownStyles = {
  body: { fontSize: 15, lineHeight: 25, fontWeight: "300", color: aiColors.textSoft },
  heading1: { fontSize: 18, color: colors.white },
  heading2: { fontSize: 16, color: colors.white },
  heading3: { fontSize: 15, color: colors.white },
  strong: { color: colors.white },
  link: { color: aiColors.accent },
  code: { color: aiColors.glow, backgroundColor: CODE_PANEL },
  codeBlock: { backgroundColor: CODE_PANEL },
  quote: { borderLeftColor: aiColors.accent },
  rule: { backgroundColor: colors.hairline },
  table: { borderColor: colors.hairline },
  tableHeader: { backgroundColor: aiColors.accentTint },
  tableRow: { borderColor: colors.hairline },
};
