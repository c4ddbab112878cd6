import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { type AlertButton, showAlert, showConfirm } from "@/platform/dialogs";
import { SegmentedTabControl } from "@/ui/SegmentedTabControl";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useTalyxChat } from "../chat/state/TalyxChatContext";
import { Icon } from "../Icon";
import { aiColors } from "../look";
import { useNotebooks } from "../notebooks/NotebookContext";
import { RoundButton } from "../RoundButton";
import { getSelectedScreen, PANES, type PaneId } from "./panes";
import { TalyxHubBoundary } from "./TalyxHubBoundary";
import { useTopPadding } from "./useTopPadding";

const BUTTON_SIZE = 36;

type Props = { onBackToSelector: () => void };

export function TalyxHubScreen(props: Props) {
  return (
    <TalyxHubBoundary>
      <TalyxHubContent {...props} />
    </TalyxHubBoundary>
  );
}

function TalyxHubContent({ onBackToSelector }: Props) {
  const { activeNotebook } = useNotebooks();
  const [pane, setPane] = useState<PaneId>("chat");
  const paddingTop = useTopPadding();
  const title = activeNotebook?.title ?? "OzmiIA";

  return (
    <View style={[styles.fill, { paddingTop }]}>
      <View style={styles.header}>
        <View style={styles.counterweight} />
        <Pressable
          role="button"
          aria-label={`${title}, cambiar espacio`}
          hitSlop={6}
          onPress={() => onBackToSelector()}
          style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
        >
          <View style={styles.avatar}>
            {activeNotebook ? (
              <Text style={styles.emoji}>{activeNotebook.emoji}</Text>
            ) : (
              <Icon name="brain" size={16} />
            )}
          </View>
          <Text numberOfLines={1} style={[textStyles.strong, styles.title]}>
            {title}
          </Text>
          <Icon name="chevron-down" size={16} color={colors.textMuted} />
        </Pressable>
        <OptionsButton
          title={activeNotebook?.title ?? "Ozmi IA"}
          isOnChat={pane === "chat"}
          onSwitch={onBackToSelector}
        />
      </View>
      <SegmentedTabControl look="accent" tabs={PANES} activeTab={pane} onChange={setPane} style={styles.segments} />
      <View style={styles.fill}>{getSelectedScreen(pane)}</View>
    </View>
  );
}

function OptionsButton({ title, isOnChat, onSwitch }: { title: string; isOnChat: boolean; onSwitch: () => void }) {
  const navigate = useNavigate();
  const { messages, savedThreads, clearChat } = useTalyxChat();

  function confirmNewChat() {
    showConfirm("Nueva conversación", "Se eliminará el historial actual del chat de OzmiIA. ¿Quieres continuar?", {
      text: "Nuevo chat",
      style: "destructive",
      onPress: clearChat,
    });
  }

  function openMenu() {
    const entries: AlertButton[] = [];
    if (isOnChat && messages.length > 0) {
      entries.push({ text: "Nueva conversación", style: "destructive", onPress: confirmNewChat });
    }
    if (isOnChat && savedThreads.length > 0) {
      entries.push({ text: "Historial de chats", onPress: () => navigate.open("/(modals)/notebook-conversations") });
    }
    showAlert(title, undefined, [
      ...entries,
      { text: "Cambiar espacio", onPress: onSwitch },
      { text: "Tabla de líderes", onPress: () => navigate.open("/leaderboard") },
      { text: "Cancelar", style: "cancel" },
    ]);
  }

  return <RoundButton icon="dots-horizontal" label="Más opciones" size={BUTTON_SIZE} onPress={openMenu} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  counterweight: { width: BUTTON_SIZE },
  pill: {
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    padding: 4,
    paddingRight: 10,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: aiColors.line,
    backgroundColor: aiColors.card,
  },
  pressed: { opacity: 0.6 },
  avatar: {
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 14,
    backgroundColor: aiColors.accentTint,
  },
  emoji: { fontSize: 15, color: colors.white },
  title: { flexShrink: 1 },
  segments: { height: 38, marginHorizontal: 16, marginBottom: 6 },
});
