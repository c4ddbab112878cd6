/*
 * Draws one option of a question as a radio button. The caller owns the state: the pill takes its
 * look from the flags it is given and reports a press without changing anything itself.
 */
import type { ReactNode } from "react";
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { MINI_COLORS, STATE_LOOKS } from "./colors";
import { playMiniGameHaptic } from "./haptics";

type Props = {
  children: ReactNode;
  selected?: boolean;
  correct?: boolean;
  incorrect?: boolean;
  onPress?: () => void;
  /** Not dimmed, so that an answered question keeps its right and wrong options in full colour. */
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * The order sets the priority: an option that is both selected and incorrect gets the incorrect
 * look, and selected shows only while neither verdict is given.
 */
function lookOf({ correct, incorrect, selected }: Props) {
  if (correct) return STATE_LOOKS.correct;
  if (incorrect) return STATE_LOOKS.incorrect;
  return selected ? STATE_LOOKS.selected : STATE_LOOKS.plain;
}

/**
 * Only selected is announced as checked; correct and incorrect change the look alone, so a screen
 * reader does not hear them from this pill.
 */
export function ChoicePill(props: Props) {
  const { children, selected = false, onPress, disabled, textStyle } = props;
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      onPress={() => {
        // The haptic is played even when no onPress was given. A disabled Pressable does not call
        // this handler, so it gives neither haptic nor callback.
        playMiniGameHaptic("select");
        onPress?.();
      }}
      style={({ pressed }) => [styles.pill, lookOf(props), pressed && styles.pressed]}
    >
      <Text style={[styles.text, textStyle]}>{children}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 56,
    justifyContent: "center",
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    borderWidth: 2,
  },
  pressed: { opacity: 0.72 },
  text: { fontSize: 16, lineHeight: 22, fontWeight: "700", color: MINI_COLORS.ink },
});
