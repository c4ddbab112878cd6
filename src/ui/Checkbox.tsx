/*
 * Draws a tick box whose state belongs to the caller: a press only reports the opposite value, and
 * the tick changes when the new `checked` comes back as a prop.
 */
import { Pressable, StyleSheet } from "react-native";
import Svg, { Path } from "react-native-svg";
import { readableTextOn } from "@/lib/colors";
import { colors } from "./theme/colors";

type Props = {
  checked: boolean;
  /**
   * Receives the value wanted next, so a press on a ticked box passes `false`.
   */
  onChange: (checked: boolean) => void;
  /** What a screen reader says; the caller draws the visible text, which often holds links. */
  label: string;
  /**
   * Fills the box while it is ticked; the tick's own colour is derived from it to stay readable.
   */
  color?: string;
  disabled?: boolean;
};

export function Checkbox({ checked, onChange, label, color = colors.mint, disabled = false }: Props) {
  // The slop widens the 22-point box to a touch area of 46 points each way.
  return (
    <Pressable
      role="checkbox"
      aria-label={label}
      aria-checked={checked}
      disabled={disabled}
      hitSlop={12}
      onPress={() => onChange(!checked)}
      style={[styles.box, checked && { backgroundColor: color, borderColor: color }, disabled && styles.disabled]}
    >
      {checked && (
        <Svg width={14} height={14} viewBox="0 0 14 14">
          <Path
            d="M2 7.5l3.4 3.3L12 3.5"
            fill="none"
            stroke={readableTextOn(color)}
            strokeWidth={2.2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: 5,
    borderColor: colors.grey,
  },
  disabled: { opacity: 0.4 },
});
