/*
 * Gives the studio's cards their common frame and gestures: a press opens the item, and a long
 * press asks before deleting it. The caller supplies the content, the label and the handlers.
 */
import { type PropsWithChildren, useState } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { showConfirm } from "@/platform/dialogs";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { aiCard } from "../../look";
import { formatRelativeDate } from "./cardRules";

/**
 * The contract between a list and its cards: opening passes the whole item, deleting only its id.
 */
export type CardProps<Item> = { item: Item; onOpen: (item: Item) => void; onDelete: (id: string) => void };

/** An item's age as it was when its card appeared. */
export function useRelativeDate(createdAt: number): string {
  // Date.now is passed uncalled, so React runs it for the first render only.
  const [now] = useState(Date.now);
  return formatRelativeDate(createdAt, now);
}

function confirmDelete(title: string, onPress: () => void) {
  showConfirm(title, "¿Seguro que quieres eliminarlo? No se puede deshacer.", {
    text: "Eliminar",
    style: "destructive",
    onPress,
  });
}

type Props<Item> = PropsWithChildren<CardProps<Item>> & {
  label: string;
  deleteTitle: string;
  /** An item with nothing to show can still be deleted. */
  canOpen?: boolean;
  style: StyleProp<ViewStyle>;
};

export function StudioCard<Item extends { id: string }>(props: Props<Item>) {
  const { item, onOpen, onDelete, label, deleteTitle, canOpen = true, style, children } = props;
  // Nothing is deleted until the dialog is confirmed. The long press and the accessibility action
  // share this path.
  const askToDelete = () => confirmDelete(deleteTitle, () => onDelete(item.id));
  return (
    <ScalePressable
      aria-label={label}
      accessibilityActions={[{ name: "longpress", label: deleteTitle }]}
      onAccessibilityAction={askToDelete}
      delayLongPress={350}
      onPress={canOpen ? () => onOpen(item) : undefined}
      onLongPress={askToDelete}
      style={[styles.card, style]}
    >
      {children}
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  card: { ...aiCard, overflow: "hidden" },
});
