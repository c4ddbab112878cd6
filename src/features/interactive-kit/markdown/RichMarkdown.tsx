/*
 * Renders authored markdown as a column of text blocks. `parseRichBlocks` splits the source into
 * blocks, each with a kind, an optional prefix such as a bullet or number, and its styled runs.
 * Every block becomes one `Text`, with the runs nested inside so that they wrap together and
 * inherit its style.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from "react-native";
import type { Run } from "@/lib/markdown";
import { fonts } from "@/ui/theme/fonts";
import { gameStyles } from "../gameStyles";
import { parseRichBlocks } from "./gameMarkdown";

type Props = { text: string; color?: string; align?: "left" | "center"; style?: StyleProp<TextStyle> };

/**
 * `heavy` comes from the caller because bold depends on the font: the games' face needs another
 * family, any other a weight. Inline code is shown as bold too.
 */
function renderRichInline(runs: Run[], heavy: TextStyle) {
  return runs.map(({ text, strong, code, em, strike }, index) => (
    <Text key={index} style={[(strong || code) && heavy, em && styles.italic, strike && styles.struck]}>
      {text}
    </Text>
  ));
}

/** Paragraphs, headings and lists, with bold, italic and struck text. */
export function RichMarkdown({ text, color = "#374151", align = "left", style }: Props) {
  if (!text) return null;
  // The games' own face comes in one file for each weight.
  const heavy = StyleSheet.flatten(style)?.fontFamily?.startsWith(fonts.overlock) ? styles.heavyFace : styles.heavy;
  // `color` is applied after `style`, so a colour inside `style` has no effect. List items stay
  // left-aligned even when `align` is "center".
  return (
    <View style={styles.column}>
      {parseRichBlocks(text).map(({ kind, prefix, runs }, index) => (
        <Text
          key={index}
          style={[
            gameStyles.richText,
            kind === "heading" && [styles.heading, heavy],
            { textAlign: kind === "listItem" ? "left" : align },
            style,
            { color },
          ]}
        >
          {prefix}
          {renderRichInline(runs, heavy)}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: "100%", gap: 8 },
  heading: { fontSize: 18 },
  heavy: { fontWeight: "800" },
  heavyFace: { fontFamily: fonts.overlockBlack },
  italic: { fontStyle: "italic" },
  struck: { textDecorationLine: "line-through" },
});
