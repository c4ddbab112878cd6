/*
 * Lists the interpretation ranges of a calculator, each with a dot in its severity colour, its
 * label and its bounds as text, and highlights the range that applies to the result.
 */
import { StyleSheet, Text, View } from "react-native";
import type { InterpretationRange } from "../engine/model";
import { palette, SEVERITY_COLORS } from "../palette";
import { rangeText } from "./rangeText";

export function RangeLegend({ ranges, current }: { ranges: InterpretationRange[]; current?: string }) {
  return (
    <View role="list" style={styles.legend}>
      {ranges.map((range) => {
        // The row's tint appends two digits of opacity: "#34d399" becomes "#34d39910", about 6%
        // opaque.
        const color = SEVERITY_COLORS[range.severity];
        // Labels identify ranges here and as row keys, so two ranges with one label would both
        // light up. Without `current` no row does.
        const highlighted = range.label === current;
        return (
          <View
            key={range.label}
            role="listitem"
            style={[styles.row, highlighted && { backgroundColor: `${color}10` }]}
          >
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text style={[styles.text, styles.label, highlighted && styles.highlighted]}>{range.label}</Text>
            <Text style={styles.text}>{rangeText(range)}</Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { alignSelf: "stretch", paddingTop: 10, borderTopWidth: 1, borderColor: palette.border },
  row: { flexDirection: "row", alignItems: "center", gap: 10, padding: 8, borderRadius: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { color: palette.muted, fontSize: 13, lineHeight: 18 },
  label: { flex: 1 },
  highlighted: { color: "white" },
});
