/*
 * Draws the kit's filled button, with its colours taken from a small table of tones. A press first
 * plays a haptic through `playMiniGameHaptic` and then runs the caller's handler. The tone also
 * picks the default haptic, so a caller passes `haptic` only to depart from it.
 */
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from "react-native";
import { MINI_COLORS } from "./colors";
import { type MiniGameHapticEvent, playMiniGameHaptic } from "./haptics";

const TONES = {
  blue: { fill: MINI_COLORS.blue, text: "#FFFFFF" },
  green: { fill: MINI_COLORS.green, text: "#FFFFFF" },
  red: { fill: MINI_COLORS.red, text: "#FFFFFF" },
  dark: { fill: MINI_COLORS.ink, text: "#FFFFFF" },
  light: { fill: "#F3F4F6", text: "#4B5563" },
  amber: { fill: "#FEF3C7", text: "#B45309" },
};

type Props = {
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  tone?: keyof typeof TONES;
  /** In place of the tone's own. */
  haptic?: MiniGameHapticEvent;
  style?: StyleProp<ViewStyle>;
};

export function PrimaryButton({ label = "Continuar", onPress, disabled = false, tone = "blue", haptic, style }: Props) {
  const { fill, text } = TONES[tone];
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={() => {
        // An explicit `haptic` wins over the tone: a red button with none plays "warning", any
        // other tone "next". While `disabled` is set, Pressable does not call this handler, so
        // there is neither haptic nor action.
        playMiniGameHaptic(haptic ?? (tone === "red" ? "warning" : "next"));
        // Called without the press event, so a handler with optional parameters is not handed one
        // by accident.
        onPress?.();
      }}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: fill },
        pressed && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
    >
      <Text style={[styles.label, { color: text }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    paddingHorizontal: 20,
    paddingVertical: 10,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 16,
  },
  pressed: { opacity: 0.82 },
  disabled: { opacity: 0.45 },
  label: { fontSize: 16, fontWeight: "800", textAlign: "center" },
});
