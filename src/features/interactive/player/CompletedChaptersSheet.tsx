import { FlatList, Platform, Pressable, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";
import { GameSheetHeader } from "@/features/interactive-kit/GameSheetHeader";
import { getChapterTypeLabel } from "@/features/minigames/registry";
import { Modal } from "@/platform/Modal";
import type { InteractiveChapter } from "../chapters/buildChapters";

type Props = {
  visible: boolean;
  chapters: InteractiveChapter[];
  completed: number[];
  onPick: (position: number) => void;
  onClose: () => void;
};

export function CompletedChaptersSheet({ visible, chapters, completed, onPick, onClose }: Props) {
  const insets = useSafeAreaInsets();
  const rows = chapters
    .map((chapter, position) => ({ ...chapter, position }))
    .filter(({ position }) => completed.includes(position));

  return (
    <Modal
      visible={visible}
      animationType="slide"
      presentationStyle="pageSheet"
      allowSwipeDismissal
      onRequestClose={() => onClose()}
    >
      {/* Only iOS has page sheets; elsewhere this fills the screen, status bar included. */}
      <View style={[styles.sheet, Platform.OS !== "ios" && { paddingTop: insets.top }]}>
        <View style={styles.handle} />
        <GameSheetHeader title="Lecciones completadas" onClose={onClose} />
        <FlatList
          data={rows}
          keyExtractor={({ id }) => id}
          contentContainerStyle={[styles.list, { paddingBottom: insets.bottom + 24 }]}
          renderItem={({ item: { position, title, type } }) => (
            <Pressable
              role="button"
              aria-label={`${position + 1}. ${title}, ${getChapterTypeLabel(type)}`}
              onPress={() => onPick(position)}
              style={({ pressed }) => [styles.row, pressed && STATE_LOOKS.correct]}
            >
              <View style={styles.disc}>
                <Text style={styles.number}>{position + 1}</Text>
              </View>
              <View style={styles.texts}>
                <Text numberOfLines={2} style={styles.title}>
                  {title}
                </Text>
                <Text style={styles.type}>{getChapterTypeLabel(type)}</Text>
              </View>
            </Pressable>
          )}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: "#F7F8FC" },
  handle: { alignSelf: "center", width: 40, height: 5, marginTop: 10, borderRadius: 3, backgroundColor: "#D1D5DB" },
  list: { gap: 10, paddingHorizontal: 20 },
  row: {
    ...STATE_LOOKS.plain,
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    padding: 14,
    borderRadius: 16,
    borderWidth: 1,
  },
  disc: {
    width: 34,
    height: 34,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 17,
    backgroundColor: MINI_COLORS.green,
  },
  number: { fontSize: 14, fontWeight: "900", color: MINI_COLORS.panel },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 16, fontWeight: "700", color: MINI_COLORS.ink },
  type: { fontSize: 13, color: MINI_COLORS.muted },
});
