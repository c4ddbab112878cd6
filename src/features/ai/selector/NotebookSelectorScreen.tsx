/*
 * Shows the notebooks as a grid from which one can be opened, created, edited or, after a long
 * press, ticked together with others for deletion. Notebooks and the actions on them come from the
 * shared notebook context; the ticked ids are the screen's own state. Selection mode is derived
 * from those ids, and it switches the header, the subtitle and what a press on a card does.
 * Deleting goes through a confirmation before the ids reach the context.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { FlatList, Pressable, StyleSheet, Text, View } from "react-native";
import Animated from "react-native-reanimated";
import type { NotebookRecord } from "@/backend/notebooks/notebookRecords";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { haptic } from "@/platform/haptics";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { EmptyNotice } from "../EmptyNotice";
import { useTopPadding } from "../hub/useTopPadding";
import { Icon } from "../Icon";
import { aiColors } from "../look";
import { useNotebooks } from "../notebooks/NotebookContext";
import { createNotebookRecord } from "../notebooks/notebookList";
import { RoundButton } from "../RoundButton";
import { NotebookCard, SELECTION_FADES } from "./NotebookCard";
import { confirmDeletingMany, showNotebookMenu } from "./notebookMenus";

export function NotebookSelectorScreen({ onNotebookSelected }: { onNotebookSelected: () => void }) {
  const workspace = useNotebooks();
  const { notebooks, activeNotebookId, selectNotebook, deleteMultipleNotebooks } = workspace;
  // The effect event lets the mount effect call the current listAgain without naming it as a
  // dependency; as a dependency, a new function identity would trigger another listing.
  const listAgain = useEffectEvent(workspace.listAgain);
  useEffect(() => listAgain(), []);
  const paddingTop = useTopPadding();
  // Ids of the ticked notebooks, in the order they were ticked.
  const [selection, setSelection] = useState<string[]>([]);
  // With no separate flag the two cannot disagree: unticking the last card leaves selection mode,
  // and clearing the list is all that cancelling needs.
  const isSelecting = selection.length > 0;
  // Gives "1 seleccionado" but "3 seleccionados"; used in both the header and the subtitle.
  const countText = `${selection.length} ${selection.length === 1 ? "seleccionado" : "seleccionados"}`;

  // Builds a new array each time, since React would skip the render if the old one were changed in
  // place. With a and b ticked, toggling a leaves b, and toggling c gives a, b, c.
  function toggle({ id }: NotebookRecord) {
    haptic("light");
    setSelection(selection.includes(id) ? selection.filter((other) => other !== id) : [...selection, id]);
  }

  // Reports the choice at once, without waiting for selectNotebook to finish.
  function open({ id }: NotebookRecord) {
    void selectNotebook(id);
    onNotebookSelected();
  }

  // A long press on a card while selecting does nothing, so it cannot untick one. Past the guard
  // the selection is empty, which means toggle can only add.
  function startSelecting(notebook: NotebookRecord) {
    if (isSelecting) return;
    haptic("medium");
    toggle(notebook);
  }

  // Passes the whole workspace, of which the menu takes the rename and delete actions.
  function edit(notebook: NotebookRecord) {
    haptic("medium");
    showNotebookMenu(notebook, workspace);
  }

  // Replaces the selection with the ids in list order, dropping the order of ticking.
  function selectAll() {
    haptic("light");
    setSelection(notebooks.map(({ id }) => id));
  }

  // The count in the question and the ids deleted come from the same render, so they match.
  // Confirming empties the selection right away, which ends selection mode before the deletion has
  // finished; dismissing the question leaves the ticks as they were.
  function deleteSelected() {
    haptic("medium");
    confirmDeletingMany(selection.length, () => {
      void deleteMultipleNotebooks(selection);
      setSelection([]);
    });
  }

  // renderItem is written inline and so changes when the selection does. FlatList skips rows whose
  // props are unchanged, so a fixed function would also need extraData to keep the ticks up to
  // date.
  return (
    <View style={[styles.screen, { paddingTop }]}>
      <View style={styles.header}>
        {isSelecting ? (
          <RoundButton icon="close" label="Cancelar selección" onPress={() => setSelection([])} />
        ) : (
          <View style={styles.badge}>
            <Icon name="brain" size={20} />
          </View>
        )}
        <Text numberOfLines={1} style={[isSelecting ? textStyles.strong : textStyles.heading, styles.title]}>
          {isSelecting ? countText : "OzmiIA"}
        </Text>
        {isSelecting ? <SelectionActions onAll={selectAll} onDelete={deleteSelected} /> : <CreateButton />}
      </View>
      <FlatList
        data={notebooks}
        numColumns={2}
        keyExtractor={({ id }) => id}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.grid}
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={
          <View style={styles.intro}>
            <Text role="heading" style={textStyles.title}>
              Cuadernos
            </Text>
            <Text style={[textStyles.body, styles.subtitle]}>
              {isSelecting ? countText : "Cada cuaderno tiene su propio espacio de IA"}
            </Text>
          </View>
        }
        ListEmptyComponent={<NoNotebooks />}
        renderItem={({ item }) => (
          <NotebookCard
            notebook={item}
            isActive={item.id === activeNotebookId}
            isSelecting={isSelecting}
            isSelected={selection.includes(item.id)}
            onPress={isSelecting ? toggle : open}
            onLongPress={startSelecting}
            onEditPress={edit}
          />
        )}
      />
    </View>
  );
}

/**
 * Rendered when the list has no items, which alone does not mean the user has none. Only a listing
 * of "read" allows that message; "loading" shows the spinner, and the remaining case offers a
 * retry. Notebooks already in the list stay visible whatever the listing's state.
 */
function NoNotebooks() {
  const { listing, listAgain } = useNotebooks();
  if (listing === "read") return <EmptyNotice icon="notebook-plus-outline" title="No tienes cuadernos" />;
  if (listing === "loading") return <LoadingComponent size="large" color={aiColors.accent} />;
  return <LoadFailure inList message="No pudimos cargar tus cuadernos." onRetry={listAgain} />;
}

function CreateButton() {
  const { addNotebook, selectNotebook } = useNotebooks();
  // The button is disabled while busy, to keep a second tap from creating another notebook.
  const { busy, run } = useSingleRun(() => {
    haptic("medium");
    // The record has its id before it is added, so it can be selected straight away. Adding comes
    // first, so that the id is already handed to the context when it is selected.
    const record = createNotebookRecord();
    addNotebook(record);
    return selectNotebook(record.id);
  });
  return (
    <RoundButton
      icon="plus"
      label="Crear cuaderno"
      color={colors.black}
      disabled={busy}
      onPress={run}
      style={styles.create}
    />
  );
}

/**
 * Takes the create button's place in the header during selection, and leaves the effects of both
 * buttons to the screen.
 */
function SelectionActions({ onAll, onDelete }: { onAll: () => void; onDelete: () => void }) {
  return (
    <Animated.View {...SELECTION_FADES} style={styles.actions}>
      <Pressable role="button" onPress={onAll} style={styles.action}>
        <Text style={textStyles.label}>Todos</Text>
      </Pressable>
      <Pressable role="button" aria-label="Eliminar" onPress={onDelete} style={[styles.action, styles.destructive]}>
        <Icon name="trash-can-outline" size={16} color={aiColors.danger} />
        <Text style={[textStyles.label, styles.destructiveText]}>Eliminar</Text>
      </Pressable>
    </Animated.View>
  );
}

/**
 * The grid's bottom padding adds the tab bar's height, so the last row can scroll clear of it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { flexDirection: "row", alignItems: "center", gap: 10, paddingHorizontal: 16, paddingVertical: 11 },
  badge: {
    width: 36,
    height: 36,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 18,
    backgroundColor: aiColors.accentTint,
  },
  title: { flex: 1 },
  create: { backgroundColor: aiColors.accent },
  actions: { flexDirection: "row", gap: 6 },
  action: {
    minHeight: 34,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 10,
    borderRadius: 17,
    backgroundColor: aiColors.pressed,
  },
  destructive: { backgroundColor: "#ff4d4f20" },
  destructiveText: { color: aiColors.danger },
  grid: { gap: 14, paddingHorizontal: 16, paddingBottom: TAB_BAR_HEIGHT + 24 },
  row: { justifyContent: "space-between" },
  intro: { gap: 4, paddingTop: 14, paddingBottom: 6 },
  subtitle: { fontSize: 14, color: colors.textMuted },
});
