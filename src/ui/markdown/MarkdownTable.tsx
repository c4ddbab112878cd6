import { use, useState } from "react";
import { ScrollView, View } from "react-native";
import type { Run } from "@/lib/markdown";
import { MarkdownRuns } from "./MarkdownRuns";
import { defaultStyles, MarkdownLook } from "./markdownLook";

/** Three of them fit beside each other on most phones. */
const NARROWEST_COLUMN = 103;

/** As wide as the text around it; when its columns need more, or its style sets a width, it scrolls sideways. */
export function MarkdownTable({ header, rows }: { header: Run[][]; rows: Run[][][] }) {
  const { styles } = use(MarkdownLook);
  const [room, setRoom] = useState(0);
  const width = Math.max(room, header.length * NARROWEST_COLUMN);

  const cells = (row: Run[][], role: "columnheader" | "cell") =>
    row.map((runs, index) => (
      <View key={index} role={role} style={[defaultStyles.tableCell, styles.tableCell]}>
        <MarkdownRuns runs={runs} style={role === "columnheader" && [defaultStyles.strong, styles.strong]} />
      </View>
    ));

  return (
    <View onLayout={(event) => setRoom(event.nativeEvent.layout.width)}>
      <ScrollView horizontal nestedScrollEnabled>
        <View role="table" style={[defaultStyles.table, { width }, styles.table]}>
          <View role="row" style={[defaultStyles.tableHeader, styles.tableHeader]}>
            {cells(header, "columnheader")}
          </View>
          {rows.map((row, index) => (
            <View key={index} role="row" style={[defaultStyles.tableRow, styles.tableRow]}>
              {cells(row, "cell")}
            </View>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}
