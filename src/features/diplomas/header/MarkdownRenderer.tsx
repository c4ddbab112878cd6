/*
 * Renders markdown in the look of the diploma pages. The text goes through two clean-ups for line
 * breaks before it reaches the shared Markdown component, which takes the styles below as its
 * overrides.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { breakTagsToNewlines, escapedNewlinesToBreaks } from "@/lib/markdown";
import { Markdown } from "@/ui/markdown/Markdown";
import { colors } from "@/ui/theme/colors";
import { diplomaColors } from "../look";

type Props = { markdown?: string | null; containerStyle?: StyleProp<ViewStyle> };

/**
 * Missing or empty text returns null, so no container with its margins is left on the page.
 */
export function MarkdownRenderer({ markdown, containerStyle }: Props) {
  if (!markdown) return null;
  return (
    <Markdown text={escapedNewlinesToBreaks(breakTagsToNewlines(markdown))} styles={look} style={containerStyle} />
  );
}

/**
 * Tables have a fixed width of 600 and do not shrink with the screen.
 */
const look = StyleSheet.create({
  heading1: { fontSize: 32 },
  heading2: { fontSize: 24 },
  heading3: { fontSize: 18 },
  heading4: { fontSize: 16 },
  heading5: { fontSize: 13 },
  heading6: { fontSize: 11 },
  list: { marginBottom: 10 },
  quote: {
    marginVertical: 8,
    borderLeftWidth: 4,
    borderLeftColor: diplomaColors.cyan,
    borderRadius: 4,
    backgroundColor: colors.black,
  },
  table: { width: 600, borderColor: colors.white },
  tableHeader: { backgroundColor: "#333333" },
  tableRow: { borderColor: colors.white },
});
