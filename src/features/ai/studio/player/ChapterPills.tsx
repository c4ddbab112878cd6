/*
 * Shows a podcast's segments as a row of pills that scrolls sideways, each with its start time and
 * a name. The parent owns the playback: it says which segment is active, and a press hands it the
 * start time to seek to.
 */
import { Pressable, ScrollView, StyleSheet, Text } from "react-native";
import { textStyles } from "@/ui/theme/text";
import { aiCard, aiColors } from "../../look";
import type { PodcastSegment } from "../../storage/studioRecords";
import { formatTime } from "../../timeTexts";

/**
 * The offsets run parallel to the segments, in seconds: offsets[2] is where segments[2] starts.
 */
type Props = { segments: PodcastSegment[]; offsets: number[]; activeIndex: number; onSeek: (seconds: number) => void };

export function ChapterPills({ segments, offsets, activeIndex, onSeek }: Props) {
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.pills}
    >
      {segments.map(({ speaker }, index) => {
        const offset = offsets[index];
        // A segment without a speaker is named by its place, counted from one: "Cap. 3" for index
        // 2.
        const name = speaker || `Cap. ${index + 1}`;
        const isActive = index === activeIndex;
        // The press tests for undefined rather than for a falsy value, because the first chapter
        // may well start at 0.
        return (
          <Pressable
            key={index}
            role="tab"
            aria-label={`${formatTime(offset)} ${name}`}
            aria-selected={isActive}
            onPress={() => offset !== undefined && onSeek(offset)}
            style={[styles.pill, isActive && styles.activePill]}
          >
            <Text style={[textStyles.caption, isActive && styles.activeText]}>{formatTime(offset)}</Text>
            <Text style={[textStyles.label, styles.name, isActive && styles.activeText]}>{name}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default, and without this the row would take up spare height.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  pills: { gap: 8, paddingHorizontal: 20 },
  pill: { ...aiCard, flexDirection: "row", alignItems: "center", gap: 6, paddingHorizontal: 12, paddingVertical: 9 },
  activePill: { borderColor: aiColors.accentLine, backgroundColor: aiColors.accentTint },
  name: { fontSize: 13 },
  activeText: { color: aiColors.accent },
});
