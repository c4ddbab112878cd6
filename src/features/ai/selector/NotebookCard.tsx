/*
 * Draws one notebook as a tile in a two-column grid, with a look that depends on whether the grid
 * is in selection mode. Outside that mode the active notebook is highlighted and a menu button
 * sits in the corner; inside it the button gives way to a check circle. The card holds no state:
 * the parent passes the flags and decides what a press means, and each callback gets the whole
 * notebook record back.
 */
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn, FadeOut } from "react-native-reanimated";
import type { NotebookRecord } from "@/backend/notebooks/notebookRecords";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiColors } from "../look";
import { RoundButton } from "../RoundButton";
import { type PressSpring, SpringPressable } from "../SpringPressable";

/**
 * Shared with the selector screen's action buttons, so that the circles and the buttons appear at
 * the same pace.
 */
export const SELECTION_FADES = { entering: FadeIn.duration(200), exiting: FadeOut.duration(150) };

/**
 * Stiffer going in than coming back, so the tile answers a touch faster than it recovers.
 */
const SPRING: PressSpring = {
  scale: 0.96,
  press: { stiffness: 1150, damping: 51 },
  release: { stiffness: 725, damping: 39 },
};

type Props = {
  notebook: NotebookRecord;
  /**
   * Ignored while selecting, both in the border and in aria-selected, so that being active is not
   * mistaken for being ticked.
   */
  isActive: boolean;
  isSelecting: boolean;
  /**
   * Its colours apply without a look at isSelecting, so a caller must not pass true outside
   * selection mode.
   */
  isSelected: boolean;
  /**
   * The same prop serves opening and ticking; the parent swaps the function when the mode changes.
   */
  onPress: (notebook: NotebookRecord) => void;
  onLongPress: (notebook: NotebookRecord) => void;
  onEditPress: (notebook: NotebookRecord) => void;
};

export function NotebookCard({
  notebook,
  isActive,
  isSelecting,
  isSelected,
  onPress,
  onLongPress,
  onEditPress,
}: Props) {
  // The menu button is a sibling of the pressable tile, not a child, so touching it does not also
  // press or shrink the tile. It is laid over the tile's top right corner by absolute position.
  return (
    <View style={styles.cell}>
      <SpringPressable
        spring={SPRING}
        aria-label={notebook.title}
        aria-selected={isSelecting ? isSelected : isActive}
        onPress={() => onPress(notebook)}
        onLongPress={() => onLongPress(notebook)}
        style={[styles.tile, isActive && !isSelecting && styles.active, isSelected && styles.selected]}
      >
        <Text style={styles.emoji}>{notebook.emoji}</Text>
        <Text numberOfLines={1} style={[textStyles.label, styles.title]}>
          {notebook.title}
        </Text>
        {isSelecting && (
          <Animated.View {...SELECTION_FADES} style={[styles.check, isSelected && styles.checked]}>
            {isSelected && <Icon name="check" size={14} color={colors.black} />}
          </Animated.View>
        )}
      </SpringPressable>
      {!isSelecting && (
        <RoundButton
          icon="dots-horizontal"
          label={`Opciones de ${notebook.title}`}
          size={28}
          color={colors.textMuted}
          hitSlop={6}
          onPress={() => onEditPress(notebook)}
          style={styles.menu}
        />
      )}
    </View>
  );
}

/**
 * Two cells of 48% leave 4% of the row as the gutter between them.
 */
const styles = StyleSheet.create({
  cell: { width: "48%" },
  tile: {
    minHeight: 130,
    alignItems: "center",
    justifyContent: "center",
    gap: 10,
    padding: 14,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: aiColors.line,
    backgroundColor: aiColors.card,
    userSelect: "none",
  },
  active: { borderColor: "#00eace50", backgroundColor: "#00eace08" },
  selected: { borderColor: "#ff4d4f80", backgroundColor: "#ff4d4f10" },
  emoji: { fontSize: 36, color: colors.white },
  title: { maxWidth: "100%" },
  check: {
    position: "absolute",
    top: 10,
    left: 10,
    width: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 11,
    borderWidth: 1.5,
    borderColor: colors.grey,
  },
  checked: { borderColor: aiColors.danger, backgroundColor: aiColors.danger },
  menu: { position: "absolute", top: 8, right: 8 },
});
