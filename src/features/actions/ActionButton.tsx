/*
 * Provides the pressable base for the action buttons, together with the looks that give them their
 * size and shape. The looks are exported so that views which cannot be pressed can take the same
 * space as the button they replace.
 */
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from "react-native";

/** "rail" is the round button of the interactive player, "outlined" the one that stands over a picture. */
export type ActionLook = "bare" | "rail" | "outlined";

type Props = Omit<PressableProps, "style"> & { label: string; look?: ActionLook; style?: StyleProp<ViewStyle> };

export function ActionButton({ label, look = "bare", style, ...props }: Props) {
  // The spread lets a caller replace the role or hit slop, but `style` comes after it to keep the
  // pressed state. Within the style list the caller's entry overrides the look, and the dimming
  // comes last.
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={look === "bare" ? 12 : 4}
      {...props}
      style={({ pressed }) => [actionLooks[look], style, pressed && styles.pressed]}
    />
  );
}

const round = { alignItems: "center", justifyContent: "center", borderRadius: 24 } as const;

export const actionLooks = StyleSheet.create({
  bare: { minWidth: 28, minHeight: 32, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 6 },
  rail: {
    ...round,
    width: 48,
    height: 48,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: "rgba(255,255,255,0.28)",
    backgroundColor: "rgba(255,255,255,0.1)",
  },
  outlined: { ...round, width: 44, height: 44, borderWidth: 1, borderColor: "white" },
});

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
