/*
 * Draws a pill-shaped button with an icon in a disc and a label, in two looks. The primary look
 * puts dark text on a light gradient; the secondary one drops the gradient for a plain
 * translucent-style ground and a larger icon.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { LinearGradient } from "expo-linear-gradient";
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { colors } from "@/ui/theme/colors";
import { MEASURED, textStyles } from "@/ui/theme/text";

const LIGHT = [colors.white, "rgb(208,250,242)"] as const;

type Props = {
  /**
   * Serves as both the visible label and the accessible name, so tests and screen readers find the
   * button by it.
   */
  text: string;
  icon: "checkmark" | "arrow-forward" | "refresh";
  onPress: () => void;
  secondary?: boolean;
  pressedOpacity?: number;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
};

/** A button that is offered at the end of a video. */
export function PillButton({ text, icon, onPress, secondary, pressedOpacity = 0.78, hitSlop, style }: Props) {
  // Later styles win: the caller's `style` can override the look, and the pressed opacity
  // overrides both. The gradient comes first among the children so that the disc and text are
  // drawn over it.
  return (
    <Pressable
      role="button"
      aria-label={text}
      hitSlop={hitSlop}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.pill,
        secondary && styles.secondary,
        style,
        pressed && { opacity: pressedOpacity },
      ]}
    >
      {!secondary && (
        <LinearGradient colors={LIGHT} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.ground} />
      )}
      <View style={[styles.disc, !secondary && styles.darkDisc]}>
        <Ionicons name={icon} size={secondary ? 18 : 14} color={colors.white} />
      </View>
      <Text maxFontSizeMultiplier={MEASURED} style={[textStyles.strong, styles.text, !secondary && styles.onLight]}>
        {text}
      </Text>
    </Pressable>
  );
}

/**
 * The gradient has its own radius of 22, equal to the pill's, because the pill does not clip its
 * children.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingLeft: 10,
    paddingRight: 16,
    borderRadius: 22,
  },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 22 },
  secondary: { backgroundColor: colors.hairline },
  disc: { width: 24, height: 24, alignItems: "center", justifyContent: "center", borderRadius: 12 },
  darkDisc: { backgroundColor: colors.ink },
  text: { flexShrink: 1, fontSize: 14 },
  onLight: { color: colors.ink },
});
