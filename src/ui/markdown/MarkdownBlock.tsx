/*
 * Turns parsed blocks into views, one kind to a case. MarkdownBlocks and MarkdownBlock call each
 * other, because list items and quotes hold blocks themselves, so nested content takes the same
 * path as the top level. Styles are read from the MarkdownLook context, which spares passing them
 * down through the nesting.
 */
import { use } from "react";
import { StyleSheet, Text, View } from "react-native";
import type { Block } from "@/lib/markdown";
import { MarkdownImage } from "./MarkdownImage";
import { MarkdownRuns } from "./MarkdownRuns";
import { MarkdownTable } from "./MarkdownTable";
import { defaultStyles, MarkdownLook } from "./markdownLook";

/**
 * In order of level, so level 1 is at index 0. The names are also the keys of the style sheets.
 */
const HEADINGS = ["heading1", "heading2", "heading3", "heading4", "heading5", "heading6"] as const;
const HEADING_LEADING = 1.3;

export function MarkdownBlocks({ blocks }: { blocks: readonly Block[] }) {
  return blocks.map((block, index) => <MarkdownBlock key={index} block={block} />);
}

function MarkdownBlock({ block }: { block: Block }) {
  const { styles } = use(MarkdownLook);
  switch (block.kind) {
    case "paragraph":
      return <MarkdownRuns runs={block.runs} />;
    case "heading": {
      // A level beyond the list falls back to the smallest heading's name.
      const name = HEADINGS[block.level - 1] ?? "heading6";
      // Follows the caller's font size where one is given: 20 makes a line of 26. It is placed
      // between the default and the caller's style, so a line height set by the caller still wins.
      const lineHeight = (styles[name]?.fontSize ?? defaultStyles[name].fontSize) * HEADING_LEADING;
      return (
        <MarkdownRuns role="heading" runs={block.runs} style={[defaultStyles[name], { lineHeight }, styles[name]]} />
      );
    }
    // A null `start` means bullets. Otherwise numbers count on from it: with a start of 3, the
    // second item is marked "4.".
    case "list":
      return (
        <View role="list" style={[defaultStyles.list, styles.list]}>
          {block.items.map((item, index) => (
            <View key={index} role="listitem" style={layout.item}>
              <MarkdownRuns
                runs={[{ text: block.start === null ? "•" : `${block.start + index}.` }]}
                style={layout.marker}
              />
              <View style={layout.itemBody}>
                <MarkdownBlocks blocks={item} />
              </View>
            </View>
          ))}
        </View>
      );
    case "quote":
      return (
        <View style={[defaultStyles.blocks, defaultStyles.quote, styles.quote]}>
          <MarkdownBlocks blocks={block.blocks} />
        </View>
      );
    // The text goes straight into Text and not through MarkdownRuns, so `renderText` leaves it
    // alone. `layout.bare` has to come last, to clear a background set by the inline code styles
    // and let the block's own show.
    case "code":
      return (
        <View style={[defaultStyles.codeBlock, styles.codeBlock]}>
          <Text style={[defaultStyles.body, styles.body, defaultStyles.code, styles.code, layout.bare]}>
            {block.text}
          </Text>
        </View>
      );
    case "table":
      return <MarkdownTable header={block.header} rows={block.rows} />;
    case "image":
      // Keyed by address, so a different picture in the same place mounts afresh and takes over no
      // state from the one before.
      return <MarkdownImage key={block.src} src={block.src} alt={block.alt} />;
    case "rule":
      return <View style={[defaultStyles.rule, styles.rule]} />;
  }
}

const layout = StyleSheet.create({
  item: { flexDirection: "row", gap: 6 },
  marker: { minWidth: 16, textAlign: "right" },
  // Shrinks but does not grow, so that a list can also size a chat bubble.
  itemBody: { flexShrink: 1, gap: 5 },
  bare: { backgroundColor: "transparent" },
});
