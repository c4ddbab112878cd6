/*
 * Wraps a concept's label in the shared draggable and adds a remove button when the chip can be
 * taken back. A hold is reported two ways: into local state, which raises the chip and hides its
 * button, and on to the parent. Drops and taps are passed on to `Draggable` as they are.
 */
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";
import { Draggable } from "@/features/interactive-kit/drag/Draggable";
import type { Point } from "@/features/interactive-kit/drag/useDropZones";
import type { EdgeScroll } from "@/features/interactive-kit/drag/useEdgeScroll";

type Props = {
  label: string;
  disabled: boolean;
  selected: boolean;
  onHeld: (held: boolean) => void;
  onDrop: (release: Point) => void;
  onTap: () => void;
  edgeScroll: EdgeScroll;
  /** Sends a placed concept back to the pool. */
  onRemove?: () => void;
};

export function DraggableChip({ onRemove, onHeld, ...drag }: Props) {
  const [held, setHeld] = useState(false);
  // Runs at the start and at the end of a hold; the parent needs both to know when nothing is
  // being dragged any more.
  const hold = (holding: boolean) => {
    setHeld(holding);
    onHeld(holding);
  };

  // The remove button turns transparent during a hold instead of being unmounted, so the row keeps
  // its width while the chip is dragged.
  return (
    <View style={[styles.row, held && styles.raised]}>
      <Draggable {...drag} onHeld={hold} style={[styles.chip, drag.selected && STATE_LOOKS.selected]}>
        <Text style={styles.text}>{drag.label}</Text>
      </Draggable>
      {onRemove && (
        <Pressable
          role="button"
          aria-label={`Quitar ${drag.label}`}
          hitSlop={8}
          onPress={() => onRemove()}
          style={[styles.remove, held && styles.unseen]}
        >
          <Text style={styles.cross}>×</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * A held row rises from layer 1 to 20, above its sibling chips. The remove button is 24 wide, and
 * its `hitSlop` of 8 on each side makes 40 for the finger.
 */
const styles = StyleSheet.create({
  row: { zIndex: 1, maxWidth: "100%", flexDirection: "row", alignItems: "center", gap: 4 },
  raised: { zIndex: 20 },
  chip: {
    minHeight: 44,
    justifyContent: "center",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: "#D5DAE5",
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 2px 6px rgba(11,16,32,0.12)",
  },
  text: { fontSize: 14, lineHeight: 19, fontWeight: "700", color: MINI_COLORS.ink },
  remove: {
    width: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    backgroundColor: "#E5E7EB",
  },
  unseen: { opacity: 0 },
  cross: { fontSize: 16, lineHeight: 20, fontWeight: "800", color: "#4B5563" },
});
