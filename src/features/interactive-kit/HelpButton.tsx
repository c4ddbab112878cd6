/*
 * Draws a round help button and a row that pairs it with a floating hint. Neither component keeps
 * state: the caller owns `open` and changes it in `onToggle`, which `HelpRow` passes down as the
 * button's `onPress`. The same `open` decides whether the hint is mounted and what a screen reader
 * hears as expanded.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { MINI_COLORS } from "./colors";

type ButtonProps = { onPress: () => void; open?: boolean; style?: StyleProp<ViewStyle> };

/** The round "?". It plays no haptic of its own. */
export function HelpButton({ onPress, open, style }: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label="Ayuda"
      aria-expanded={open}
      hitSlop={10}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
    >
      <Text style={styles.mark}>?</Text>
    </Pressable>
  );
}

type RowProps = { text: string; open: boolean; onToggle: () => void; side?: "left" | "right" };

/** A row that holds the "?" at one end, with a hint that floats over what follows. */
export function HelpRow({ text, open, onToggle, side = "right" }: RowProps) {
  // The hint is positioned absolutely, so opening it moves nothing below the row. It starts at 34,
  // 6 points under the 28-point button, and the row's `zIndex` lifts it over later siblings. With
  // `pointerEvents` off, touches pass through to what it covers.
  return (
    <View style={[styles.row, side === "left" && styles.rowLeft]}>
      <HelpButton open={open} onPress={onToggle} />
      {open && (
        <View style={[styles.tooltip, side === "left" ? styles.atLeft : styles.atRight]}>
          <Text style={styles.hint}>{text}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 14,
    backgroundColor: MINI_COLORS.panel,
    boxShadow: "0 2px 6px rgba(11,16,32,0.2)",
  },
  pressed: { opacity: 0.7 },
  mark: { fontSize: 15, fontWeight: "900", color: MINI_COLORS.ink },
  row: { zIndex: 5, alignItems: "flex-end" },
  rowLeft: { alignItems: "flex-start" },
  tooltip: {
    position: "absolute",
    top: 34,
    width: 176,
    padding: 12,
    borderRadius: 12,
    backgroundColor: MINI_COLORS.ink,
    boxShadow: "0 6px 16px rgba(11,16,32,0.25)",
    pointerEvents: "none",
  },
  atLeft: { left: 0 },
  atRight: { right: 0 },
  hint: { fontSize: 13, lineHeight: 18, fontWeight: "600", color: "#FFFFFF" },
});
