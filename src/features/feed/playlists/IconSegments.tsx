/*
 * Draws a pill of icon tabs with one segment lit, in two ready-made versions: public or own
 * playlists, and grid or list. The selection stays with the caller: a press reports the segment's
 * position through setIndex, and the highlight moves only when the caller passes the new index
 * back.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, View } from "react-native";
import { colors } from "@/ui/theme/colors";

type Choice = { index: number; setIndex: (index: number) => void };
type Segment = { label: string; icon: keyof typeof Ionicons.glyphMap };

export function PlaylistTabs(choice: Choice) {
  return (
    <IconSegments
      {...choice}
      segments={[
        { label: "Playlists públicas", icon: "globe-outline" },
        { label: "Mis playlists", icon: "heart" },
      ]}
    />
  );
}

/**
 * Only positions are reported, so the order of the segments is a contract: 1 means the list, which
 * PlaylistFeed tests as layout === 1.
 */
export function PlaylistTabsList(choice: Choice) {
  return (
    <IconSegments
      {...choice}
      segments={[
        { label: "Ver en cuadrícula", icon: "grid" },
        { label: "Ver en lista", icon: "list" },
      ]}
    />
  );
}

/**
 * Labels serve as React keys as well as accessible names, so they must differ within one pill.
 */
function IconSegments({ segments, index, setIndex }: Choice & { segments: Segment[] }) {
  return (
    <View role="tablist" style={styles.pill}>
      {segments.map(({ label, icon }, position) => (
        <Pressable
          key={label}
          role="tab"
          aria-label={label}
          aria-selected={position === index}
          onPress={() => setIndex(position)}
          style={[styles.segment, position === index && styles.selected]}
        >
          <Ionicons name={icon} size={20} color={position === index ? colors.black : colors.white} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    width: 120,
    height: 40,
    flexDirection: "row",
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.grey,
  },
  segment: { flex: 1, alignItems: "center", justifyContent: "center" },
  selected: { backgroundColor: colors.white },
});
