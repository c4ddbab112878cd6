/*
 * Draws a parsed caption as text blocks and tables, with the first `revealed` characters at full
 * strength and the rest faint. The count runs through the whole caption: each block passes it down
 * unchanged, and each line works out from a run's `start` how much of that run is lit. Table cells
 * go through the same line component, so they light up in reading order along with the rest.
 */
import { memo } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from "react-native";
import { withAlpha } from "@/lib/colors";
import type { Caption, CaptionRun } from "./caption";

type Look = { revealed: number; color: string };

/** The whole caption is laid out faint from the start, so nothing moves as its characters light up. */
export function RevealText({ caption, ...look }: Look & { caption: Caption }) {
  return (
    <View style={styles.blocks}>
      {caption.blocks.map((block, index) =>
        block.kind === "table" ? (
          <Table key={index} rows={block.rows} {...look} />
        ) : (
          <Line key={index} prefix={block.prefix} runs={block.runs} style={styles[block.kind]} {...look} />
        ),
      )}
    </View>
  );
}

function Table({ rows, ...look }: Look & { rows: CaptionRun[][][] }) {
  // The borders are drawn in the text's own colour at 0.35 alpha, so they follow it over any
  // ground.
  const rule = { borderColor: withAlpha(look.color, 0.35) };
  return (
    <View role="table" style={[styles.table, rule]}>
      {rows.map((cells, row) => (
        <View key={row} role="row" style={[styles.row, rule, row === 0 ? styles.headerRow : styles.laterRow]}>
          {cells.map((runs, column) => (
            <View
              key={column}
              role={row === 0 ? "columnheader" : "cell"}
              style={[styles.cell, rule, column > 0 && styles.laterCell]}
            >
              <Line runs={runs} style={styles.cellText} {...look} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

type LineProps = Look & { prefix?: string; runs: CaptionRun[]; style: StyleProp<TextStyle> };

/**
 * The clamp turns the caption-wide count into one for each run. A run of 5 characters starting at
 * 10 has 0 lit when `revealed` is 8, 2 when it is 12, and 5 when it is 20.
 */
function Line({ prefix, runs, revealed, color, style }: LineProps) {
  return (
    <Text style={[styles.text, style, { color }]}>
      {prefix}
      {runs.map((run, index) => (
        <MarkedRun key={index} run={run} lit={Math.min(run.characters.length, Math.max(0, revealed - run.start))} />
      ))}
    </Text>
  );
}

function decorationOf({ href, strike }: CaptionRun): TextStyle["textDecorationLine"] {
  // A run with a `href` is a link and is underlined; one that is struck as well needs both words
  // in one value, since a second decoration would replace the first.
  if (href === undefined) return strike ? "line-through" : "none";
  return strike ? "underline line-through" : "underline";
}

/** Of all the runs, only the one being lit is drawn again at each tick. */
const MarkedRun = memo(function MarkedRun({ run, lit }: { run: CaptionRun; lit: number }) {
  // A line break has an empty `characters` list, so the mapping below would lose it. It is
  // returned as plain text and takes no turn in the reveal.
  if (run.text === "\n") return run.text;
  const marks: TextStyle = { fontStyle: run.em ? "italic" : "normal", textDecorationLine: decorationOf(run) };
  // With `lit` at 2, characters 0 and 1 are drawn in full and those from index 2 on are faint.
  return run.characters.map((character, index) => (
    <Text key={index} style={[marks, index >= lit && styles.faint]}>
      {character}
    </Text>
  ));
});

/**
 * `paragraph`, `heading` and `listItem` are looked up by a block's `kind`, so these names must
 * match the kinds.
 */
const styles = StyleSheet.create({
  blocks: { gap: 6 },
  text: {
    fontWeight: "900",
    textShadowColor: "rgba(0,0,0,0.18)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  paragraph: { fontSize: 18, lineHeight: 25, textAlign: "center" },
  heading: { fontSize: 22, lineHeight: 29, textAlign: "center" },
  listItem: { fontSize: 16, lineHeight: 23 },
  faint: { opacity: 0.15 },
  table: { marginTop: 4, overflow: "hidden", borderRadius: 10, borderWidth: 1 },
  row: { flexDirection: "row" },
  headerRow: { backgroundColor: "rgba(128,128,128,0.28)" },
  laterRow: { borderTopWidth: 1 },
  cell: { flex: 1, paddingHorizontal: 8, paddingVertical: 7 },
  laterCell: { borderLeftWidth: 1 },
  cellText: { fontSize: 13, lineHeight: 18 },
});
