/*
 * One saved case in the list: a dot for its difficulty, its title, its last update and its state.
 * A press opens the case, and a long press offers the same along with deletion. The row changes
 * nothing itself; it reports the case's id to the parent.
 */
import { memo } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { showAlert } from "@/platform/dialogs";
import { haptic } from "@/platform/haptics";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiCard, aiColors } from "../../look";
import { difficultyOf, getStatusMeta, type Marked, scoreBand } from "../caseTables";
import { formatCaseTimestamp } from "../caseTexts";
import { patientStyles } from "../look";
import type { PatientCaseSnapshot } from "../state/snapshot";

/**
 * The callbacks take the id, so the parent can give the same two functions to each row. Inline
 * closures would be new on each render and defeat the memo below.
 */
type Props = { item: PatientCaseSnapshot; onView: (id: string) => void; onDelete: (id: string) => void };

export const SavedCaseRow = memo(function SavedCaseRow({ item, onView, onDelete }: Props) {
  // Feedback, not status, decides what stands on the right: the score if there is feedback,
  // otherwise the pill. The test is on the object, so a score of 0 is still shown.
  const { id, status, feedback } = item;

  // Opened by a long press, after which Pressable doesn't also fire onPress. Viewing and resuming
  // both call onView; only the wording depends on the status. Deletion is reported as soon as it
  // is chosen.
  function openMenu() {
    haptic("medium");
    showAlert(item.specialty || "Caso", undefined, [
      { text: status === "completed" ? "Ver" : "Retomar", onPress: () => onView(id) },
      { text: "Eliminar", style: "destructive", onPress: () => onDelete(id) },
      { text: "Cancelar", style: "cancel" },
    ]);
  }

  return (
    <Pressable
      role="button"
      onPress={() => onView(id)}
      onLongPress={openMenu}
      style={({ pressed }) => [styles.row, pressed && patientStyles.pressed]}
    >
      <View style={[patientStyles.dot, { backgroundColor: difficultyOf(item.difficulty).color }]} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textStyles.strong}>
          {item.title}
        </Text>
        <Text numberOfLines={1} style={textStyles.caption}>
          {formatCaseTimestamp(item.updatedAt)} · {item.messageCount} msgs
        </Text>
      </View>
      {feedback ? (
        <Text style={[textStyles.heading, { color: scoreBand(feedback.score).color }]}>{feedback.score}</Text>
      ) : (
        <StatusPill {...getStatusMeta(status, item.step)} />
      )}
      <Icon name="chevron-right" size={20} color={aiColors.textFaint} />
    </Pressable>
  );
});

/**
 * The border appends an alpha of 30 to the colour, so the colour has to be six-digit hex.
 */
function StatusPill({ label, color, icon }: Marked) {
  return (
    <View style={[styles.pill, { borderColor: `${color}30` }]}>
      <Icon name={icon} size={13} color={color} />
      <Text style={[textStyles.label, styles.status, { color }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...aiCard, ...patientStyles.row, gap: 10, paddingVertical: 12, paddingLeft: 14, paddingRight: 8 },
  texts: { flex: 1, gap: 2 },
  pill: { ...patientStyles.row, gap: 4, paddingHorizontal: 8, paddingVertical: 4, borderRadius: 12, borderWidth: 1 },
  status: { fontSize: 11 },
});
