/*
 * Draws a round button with a cross and leaves the closing itself to `onPress`.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet } from "react-native";
import { colors } from "./theme/colors";

type Props = { onPress: () => void; label?: string; color?: string; background?: string; hitSlop?: number };

/**
 * The circle measures 34 points, and the default slop of 8 on each side makes the touch area 50. A
 * caller with close neighbours can lower it.
 */
export function CloseButton(props: Props) {
  const { onPress, label = "Cerrar", color = colors.black, background = "rgba(0,0,0,0.08)", hitSlop = 8 } = props;
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={hitSlop}
      onPress={onPress}
      style={({ pressed }) => [styles.circle, { backgroundColor: background }, pressed && styles.pressed]}
    >
      <Ionicons name="close" size={20} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  circle: { width: 34, height: 34, alignItems: "center", justifyContent: "center", borderRadius: 17 },
  pressed: { opacity: 0.6 },
});
