/*
 * Draws an error banner with an icon, a message and, where the caller can close it, a close
 * button. It keeps no state: closing only calls `onClose`, and the banner stays until the caller
 * clears `message`.
 */
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from "react-native";
import { fonts } from "@/ui/theme/fonts";
import { Icon, type IconName } from "./Icon";

/**
 * Default for both the message and the leading icon. `iconColor` changes only that icon, and the
 * close icon has its own fixed colour.
 */
const ERROR_TEXT = "#ffb5b5";

/** The banner's tint, made opaque for one that floats over content. */
export const FLOATING_ERROR: ViewStyle = { backgroundColor: "#241111" };

type Props = {
  message?: string | null;
  /**
   * Without it no close button is drawn.
   */
  onClose?: () => void;
  /**
   * Comes after the banner's own style, which is how `FLOATING_ERROR` can replace the translucent
   * background.
   */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  icon?: IconName;
  iconColor?: string;
};

export function TalyxDismissibleError(props: Props) {
  const { message, onClose, containerStyle, textStyle, icon = "alert-circle-outline", iconColor = ERROR_TEXT } = props;
  // Null, absent and empty messages all draw nothing, so callers can pass their error state
  // directly.
  if (!message) return null;
  return (
    <View role="alert" style={[styles.banner, containerStyle]}>
      <Icon name={icon} size={15} color={iconColor} />
      <Text style={[styles.message, textStyle]}>{message}</Text>
      {onClose && (
        <Pressable
          role="button"
          aria-label="Cerrar error"
          hitSlop={10}
          onPress={() => onClose()}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <Icon name="close" size={16} color="#ffd4d1" />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: "rgba(230, 109, 109, 0.3)",
    backgroundColor: "rgba(230, 109, 109, 0.12)",
  },
  message: { flex: 1, fontFamily: fonts.medium, fontSize: 13, lineHeight: 18, color: ERROR_TEXT },
  pressed: { opacity: 0.72 },
});
