/*
 * Draws the app's text button, with an optional icon and with loading and disabled states. While
 * loading, a spinner takes the place of icon and text and presses are refused, so a caller that
 * ties `loading` to its request needs no guard of its own against a double press.
 */
import type { ReactNode } from "react";
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from "react-native";
import { colors } from "./theme/colors";
import { fonts } from "./theme/fonts";

type Props = {
  text: string;
  onPress?: () => void;
  color?: string;
  /** Also the colour of the spinner and the border. */
  letterColor?: string;
  /**
   * The line takes `letterColor`, or white without one, whereas the text falls back to black.
   */
  border?: boolean;
  /** Fits the text instead of taking the full width. */
  isCourse?: boolean;
  marginTop?: number;
  marginVertical?: number;
  fontSize?: number;
  uppercase?: boolean;
  icon?: ReactNode;
  /**
   * Blocks presses just as `disabled` does, but without the fade.
   */
  loading?: boolean;
  disabled?: boolean;
  /**
   * Applied last, so it overrides the look and the pressed and disabled states.
   */
  style?: StyleProp<ViewStyle>;
};

export function OzmiButton({
  text,
  onPress,
  color = colors.white,
  letterColor,
  border = false,
  isCourse = false,
  marginTop = 10,
  marginVertical,
  fontSize = 15,
  uppercase = false,
  icon,
  loading = false,
  disabled = false,
  style,
}: Props) {
  const ink = letterColor ?? colors.black;
  // The label is set on the button itself, so it keeps its name for screen readers while the
  // spinner has replaced the text. `onPress` is called without the press event, so handlers cannot
  // come to depend on it.
  return (
    <Pressable
      role="button"
      aria-label={text}
      aria-busy={loading}
      disabled={disabled || loading}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: color, marginTop, marginBottom: marginVertical },
        !isCourse && styles.wide,
        border && { borderWidth: 1, borderColor: letterColor ?? colors.white },
        pressed && styles.pressed,
        disabled && !loading && styles.disabled,
        style,
      ]}
    >
      {loading ? (
        <ActivityIndicator color={ink} />
      ) : (
        <>
          {icon}
          <Text style={[styles.text, { color: ink, fontSize }, uppercase && styles.uppercase]}>{text}</Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 5,
  },
  wide: { width: "100%" },
  pressed: { opacity: 0.75 },
  disabled: { opacity: 0.4 },
  text: { flexShrink: 1, fontFamily: fonts.bold, textAlign: "center" },
  uppercase: { textTransform: "uppercase" },
});
