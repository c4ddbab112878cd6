/*
 * Draws a circular button around one icon, with everything scaled from `size`. The label goes to
 * screen readers, since the icon itself is hidden from them.
 */
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { colors } from "@/ui/theme/colors";
import { Icon, type IconName } from "./Icon";
import { aiColors } from "./look";

type Props = Pick<PressableProps, "disabled" | "hitSlop"> & {
  icon: IconName;
  label: string;
  onPress: () => void;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export function RoundButton({ icon, label, onPress, size = 36, color = colors.white, style, ...props }: Props) {
  // At the default size of 36 the radius is 18 and the icon 20, from 36 × 0.56 = 20.16 rounded.
  // The caller's style follows these and can override them. `disabled` stays in `props`, so it
  // both blocks the press and dims the button.
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={8}
      {...props}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.button,
        { width: size, height: size, borderRadius: size / 2 },
        style,
        (pressed || props.disabled) && styles.dimmed,
      ]}
    >
      <Icon name={icon} size={Math.round(size * 0.56)} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: "center", justifyContent: "center", backgroundColor: aiColors.pressed },
  dimmed: { opacity: 0.45 },
});
