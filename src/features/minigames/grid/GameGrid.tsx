/*
 * Shows items as a grid of tiles and lets the learner go on once all of them have been opened. A
 * tap runs open, which selects the item, brings up its detail sheet and adds its id to the opened
 * list. That one list drives the counter, the progress track, the notice, the tile marks and the
 * Continue bar, and it is also what useChapterResult receives as clickedItems.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { ProgressTrack } from "@/features/interactive-kit/ProgressTrack";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { useChapterResult } from "@/features/interactive-kit/useChapterResult";
import { GridDetailSheet } from "./GridDetailSheet";
import { GridTile } from "./GridTile";
import { type GridItem, gridColumns, readGrid } from "./grid";

const GAP = 12;

export function GameGrid({ settings, reviewMode, onNextClick, setChapterCustomData }: MiniGameProps) {
  const { title, subtitle, backgroundColor, items } = readGrid(settings);
  // A review starts with all ids, so progress is full and Continue shows at once; otherwise the
  // list starts empty at each mount.
  const [opened, setOpened] = useState(reviewMode ? items.map(({ id }) => id) : []);
  // Stays set after the sheet closes, so the sheet keeps its content while it slides away and the
  // tile keeps its selected look. Visibility therefore has a state of its own.
  const [selected, setSelected] = useState<GridItem | null>(null);
  const [sheetOpen, setSheetOpen] = useState(false);
  useChapterResult(setChapterCustomData, { clickedItems: opened });

  const columns = gridColumns(items.length);
  // Comparing lengths relies on distinct ids: two items sharing one would add a single entry and
  // the total would never be reached. An empty grid counts as done, 0 of 0, so Continue is there
  // from the start, while the praise below asks for at least one item.
  const allOpened = opened.length === items.length;

  const open = (item: GridItem) => {
    setSelected(item);
    setSheetOpen(true);
    // A repeated tap reopens the sheet but must not add the id again, or the count would run past
    // the total and allOpened would turn false.
    if (!opened.includes(item.id)) setOpened([...opened, item.id]);
    playMiniGameHaptic("tap");
  };

  // Rows are cut from the flat list. With 5 items in 2 columns there are 3 rows, and the last cell
  // reads items[5], which is undefined; the empty cell is still drawn, so the last tile keeps the
  // width of the others instead of stretching. The sheet is mounted from the first tap on and then
  // shown or hidden through visible.
  return (
    <MiniGameShell backgroundColor={backgroundColor}>
      <ReviewBanner visible={reviewMode} />
      <GameTitle title={title} subtitle={subtitle} titleStyle={styles.title} />
      <View style={styles.progress}>
        <View style={styles.progressRow}>
          <Text style={styles.progressText}>Progreso</Text>
          <Text style={[styles.progressText, styles.count]}>{`${opened.length}/${items.length}`}</Text>
        </View>
        <ProgressTrack done={opened.length} total={items.length} />
      </View>
      {allOpened && items.length > 0 ? (
        <View style={[styles.notice, styles.complete]}>
          <Text style={[styles.hint, styles.completeText]}>¡Excelente! Has explorado todos los elementos</Text>
        </View>
      ) : (
        <View style={styles.notice}>
          <Text style={styles.hint}>Toca un elemento para ver más información</Text>
        </View>
      )}
      <View style={styles.grid}>
        {Array.from({ length: Math.ceil(items.length / columns) }, (_, row) => (
          <View key={row} style={styles.row}>
            {Array.from({ length: columns }, (_, column) => items[row * columns + column]).map((item, column) => (
              <View key={column} style={styles.cell}>
                {item && (
                  <GridTile
                    item={item}
                    opened={opened.includes(item.id)}
                    selected={item.id === selected?.id}
                    small={columns > 2}
                    onPress={() => open(item)}
                  />
                )}
              </View>
            ))}
          </View>
        ))}
      </View>
      <ContinueBar visible={allOpened} onContinue={() => onNextClick(true)} />
      {selected && <GridDetailSheet visible={sheetOpen} item={selected} onClose={() => setSheetOpen(false)} />}
    </MiniGameShell>
  );
}

/**
 * Both forms of the notice share a minimum height of 44, which limits how far the grid moves when
 * the hint gives way to the praise.
 */
const styles = StyleSheet.create({
  title: { fontWeight: "700" },
  progress: { gap: 8 },
  progressRow: { flexDirection: "row", justifyContent: "space-between" },
  progressText: { fontSize: 14, fontWeight: "700", color: MINI_COLORS.muted },
  count: { fontWeight: "800", color: MINI_COLORS.ink },
  notice: { minHeight: 44, justifyContent: "center", paddingHorizontal: 8, paddingVertical: 6, borderRadius: 14 },
  complete: { borderWidth: 1, borderColor: "#86EFAC", backgroundColor: "#DCFCE7" },
  hint: { fontSize: 13, textAlign: "center", color: MINI_COLORS.muted },
  completeText: { fontWeight: "700", color: "#15803D" },
  grid: { gap: GAP },
  row: { flexDirection: "row", gap: GAP },
  cell: { flex: 1 },
});
