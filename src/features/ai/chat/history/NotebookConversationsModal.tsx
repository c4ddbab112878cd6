/*
 * Lists the saved conversations of the chat and lets the user restore or delete them. The threads
 * and both actions come from the chat context, so the modal keeps no copy of the list. A tap on a
 * row asks before restoring, a long press opens a menu, and a confirmed restore also closes the
 * viewer.
 */
import { useState } from "react";
import { FlatList, Pressable, StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { showAlert, showConfirm } from "@/platform/dialogs";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { EmptyNotice } from "../../EmptyNotice";
import { Icon } from "../../Icon";
import { aiColors } from "../../look";
import { RoundButton } from "../../RoundButton";
import type { ChatThread } from "../../storage/chatRecords";
import { useCloseViewer } from "../../useCloseViewer";
import { useTalyxChat } from "../state/TalyxChatContext";
import { formatRelativeDate } from "./relativeDate";

/**
 * Zero explains how conversations get here; one gives "1 conversación · Toca para restaurar", and
 * three gives "3 conversaciones" with the same hint.
 */
function subtitleOf(count: number): string {
  if (count === 0) return "Las conversaciones se guardan al iniciar un nuevo chat";
  return `${count} ${count === 1 ? "conversación" : "conversaciones"} · Toca para restaurar`;
}

export function NotebookConversationsModal() {
  const closeViewer = useCloseViewer();
  const { savedThreads } = useTalyxChat();
  const { bottom } = useSafeAreaInsets();

  // Passed as the list's header, so it scrolls away with the rows and also stands above the notice
  // when the list is empty.
  const header = (
    <View style={styles.header}>
      <View style={styles.titleRow}>
        <Icon name="history" size={22} />
        <Text role="heading" style={[textStyles.heading, styles.grow]}>
          Historial
        </Text>
        <RoundButton icon="close" label="Cerrar" size={32} onPress={closeViewer} />
      </View>
      <Text style={[textStyles.caption, styles.subtitle]}>{subtitleOf(savedThreads.length)}</Text>
    </View>
  );

  return (
    <FlatList
      data={savedThreads}
      keyExtractor={({ id }) => id}
      showsVerticalScrollIndicator={false}
      nestedScrollEnabled
      contentContainerStyle={{ paddingBottom: bottom + 16 }}
      ListHeaderComponent={header}
      ListEmptyComponent={
        <EmptyNotice
          icon="chat-outline"
          title="Sin conversaciones guardadas"
          hint='Al presionar "Nuevo chat" la conversación actual se guardará aquí'
        />
      }
      renderItem={({ item, index }) => <ThreadRow thread={item} index={index} />}
    />
  );
}

/**
 * A component rather than a plain render function, because each row calls hooks of its own.
 */
function ThreadRow({ thread, index }: { thread: ChatThread; index: number }) {
  const closeViewer = useCloseViewer();
  const { restoreThread, deleteThread } = useTalyxChat();
  // Date.now is passed, not called, so the clock is read once when the row mounts. The relative
  // date then stays the same across redraws and does not advance while the row is on screen.
  const [now] = useState(Date.now);
  // Used for both the visible caption and the row's accessible name, so the two cannot drift
  // apart.
  const facts = `${thread.messageCount} mensajes · ${formatRelativeDate(thread.savedAt, now)}`;

  // Restoring replaces the current chat, so nothing is touched until the user confirms.
  function confirmRestore() {
    showConfirm("Restaurar conversación", "Se reemplazará el chat actual con esta conversación guardada.", {
      text: "Restaurar",
      // Restores first and closes after, so the chat on show once the viewer is gone is the chosen
      // one.
      onPress() {
        restoreThread(thread.id);
        closeViewer();
      },
    });
  }

  // Restoring from here goes through the same confirmation as a tap, whereas deleting acts as soon
  // as it is chosen. The dialog has only the thread's title, hence the undefined message.
  function openMenu() {
    showAlert(thread.title, undefined, [
      { text: "Restaurar", onPress: confirmRestore },
      { text: "Eliminar", style: "destructive", onPress: () => deleteThread(thread.id) },
      { text: "Cancelar", style: "cancel" },
    ]);
  }

  // Rows fade in 40 ms apart, so the row at index 5 starts after 200 ms. The dividing line is
  // drawn above each row but the first, which keeps it between rows only.
  return (
    <Animated.View entering={FadeIn.delay(40 * index).duration(260)}>
      <Pressable
        role="button"
        aria-label={`${thread.title}, ${facts}`}
        onPress={confirmRestore}
        onLongPress={openMenu}
        style={({ pressed }) => [styles.row, index > 0 && styles.ruled, pressed && styles.pressed]}
      >
        <Icon name="chat-processing-outline" size={20} />
        <View style={[styles.grow, styles.texts]}>
          <Text numberOfLines={2} style={[textStyles.label, styles.title]}>
            {thread.title}
          </Text>
          <Text style={textStyles.caption}>{facts}</Text>
        </View>
        <Icon name="chevron-right" size={20} color={aiColors.textFaint} />
      </Pressable>
    </Animated.View>
  );
}

/**
 * Turning text selection off on the row keeps a long press for the menu instead of selecting the
 * title. The flexible middle column holds the chevron at the right edge.
 */
const styles = StyleSheet.create({
  header: { gap: 4, paddingHorizontal: 20, paddingTop: 24, paddingBottom: 12 },
  titleRow: { flexDirection: "row", alignItems: "center", gap: 8 },
  grow: { flex: 1 },
  subtitle: { fontSize: 13 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    paddingHorizontal: 20,
    paddingVertical: 14,
    userSelect: "none",
  },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.hairline },
  pressed: { backgroundColor: aiColors.card },
  texts: { gap: 4 },
  title: { fontSize: 15, lineHeight: 20 },
});
