/*
 * Draws one category as a drop target, with its placed chips inside or a placeholder when there
 * are none. Dragging relies on the outer view's ref, while placing by tap uses a separate press
 * layer that exists only when `onPress` is given. What fits and what is right is decided by the
 * caller.
 */
import type { ReactNode, Ref } from "react";
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { MINI_COLORS, STATE_LOOKS } from "@/features/interactive-kit/colors";

type Props = {
  ref: Ref<View>;
  title: string;
  /**
   * Undefined means not judged, which differs from false: only a judged box takes a verdict look.
   */
  verdict?: boolean;
  /** A concept is selected or being dragged. */
  inviting: boolean;
  /** Given while a concept is selected. */
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode[];
};

export function CategoryBox({ ref, title, verdict, inviting, onPress, style, children }: Props) {
  const judged = verdict !== undefined && (verdict ? STATE_LOOKS.correct : STATE_LOOKS.incorrect);
  // `collapsable={false}` keeps the native view on Android, where a flattened view could not be
  // measured through its ref. The press layer comes before the chips, so they lie above it and
  // keep their own touches, while `box-none` lets touches between them fall through to it.
  return (
    <View
      ref={ref}
      collapsable={false}
      role="group"
      aria-label={title}
      style={[styles.box, inviting && STATE_LOOKS.selected, judged, style]}
    >
      <Text style={styles.title}>{title}</Text>
      {onPress && (
        <Pressable
          role="button"
          aria-label={`Colocar en ${title}`}
          onPress={() => onPress()}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={styles.chips}>
        {children.length > 0 ? (
          children
        ) : (
          <View style={styles.emptyRoom}>
            <Text style={styles.empty}>{onPress ? "Toca para colocar aquí" : "Suelta aquí"}</Text>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...STATE_LOOKS.plain, gap: 8, padding: 12, borderRadius: 18, borderWidth: 2 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: "800", color: MINI_COLORS.ink },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 10, pointerEvents: "box-none" },
  emptyRoom: {
    flex: 1,
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 14,
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: "#CBD5E1",
    pointerEvents: "none",
  },
  empty: { fontSize: 13, fontWeight: "600", color: MINI_COLORS.muted },
});
