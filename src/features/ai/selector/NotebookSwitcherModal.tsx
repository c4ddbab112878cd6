/*
 * Lists the notebooks in a sheet for switching from one to another, with a last row that leads to
 * managing them. Notebooks and actions come from the shared context, so the sheet keeps no state
 * of its own. Choosing and managing each call the context first and then close the sheet, while a
 * long press opens the rename and delete menu over it.
 */
import { FlatList, Pressable, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { SheetHeader } from "@/ui/SheetHeader";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiColors } from "../look";
import { useNotebooks } from "../notebooks/NotebookContext";
import { useCloseViewer } from "../useCloseViewer";
import { showNotebookMenu } from "./notebookMenus";

export function NotebookSwitcherModal() {
  const closeViewer = useCloseViewer();
  const workspace = useNotebooks();
  const { notebooks, activeNotebookId, selectNotebook, deselectNotebook } = workspace;
  const { bottom } = useSafeAreaInsets();

  // Closes without waiting for the selection to finish, so a slow one does not hold the sheet
  // open.
  function choose(id: string) {
    void selectNotebook(id);
    closeViewer();
  }

  // Gives up the current notebook before closing, where choose puts another in its place.
  function manage() {
    deselectNotebook();
    closeViewer();
  }

  // Passed as the list's footer, so it scrolls with the rows and follows the last one instead of
  // staying fixed at the bottom.
  const footer = (
    <View style={styles.footer}>
      <Pressable
        role="button"
        aria-label="Administrar cuadernos"
        onPress={manage}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Icon name="cog-outline" size={22} color={colors.textMuted} />
        <Text style={[textStyles.label, styles.manage]}>Administrar cuadernos</Text>
      </Pressable>
    </View>
  );

  // The safe area inset is added to the padding: an inset of 34 leaves 50 below the footer.
  return (
    <FlatList
      data={notebooks}
      keyExtractor={({ id }) => id}
      showsVerticalScrollIndicator={false}
      nestedScrollEnabled
      contentContainerStyle={{ paddingBottom: bottom + 16 }}
      ListHeaderComponent={<SheetHeader title="Cuadernos" />}
      ListFooterComponent={footer}
      renderItem={({ item }) => {
        // Drives the tint, the check icon and aria-selected together. The pressed style comes
        // after the active one because both set the background and the later entry wins, so the
        // active row still reacts to touch.
        const isActive = item.id === activeNotebookId;
        return (
          <Pressable
            role="button"
            aria-label={item.title}
            aria-selected={isActive}
            onPress={() => choose(item.id)}
            onLongPress={() => showNotebookMenu(item, workspace)}
            style={({ pressed }) => [styles.row, isActive && styles.active, pressed && styles.pressed]}
          >
            <Text style={styles.emoji}>{item.emoji}</Text>
            <Text numberOfLines={1} style={[textStyles.strong, styles.title]}>
              {item.title}
            </Text>
            {isActive && <Icon name="check-circle" size={20} />}
          </Pressable>
        );
      }}
    />
  );
}

/**
 * The notebook rows and the footer's button share the row style, which keeps their icons and text
 * in line.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 54,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    marginHorizontal: 8,
    paddingHorizontal: 12,
    borderRadius: 14,
    userSelect: "none",
  },
  active: { backgroundColor: aiColors.accentTint },
  pressed: { backgroundColor: aiColors.pressed },
  emoji: { fontSize: 26, color: colors.white },
  title: { flex: 1 },
  footer: { marginTop: 10, paddingTop: 6, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.hairline },
  manage: { fontSize: 15, color: aiColors.textSoft },
});
