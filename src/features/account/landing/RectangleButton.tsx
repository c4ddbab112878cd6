/*
 * Draws a full-width button from a text and a few colours, white with black letters unless told
 * otherwise. While `loading` is set, a spinner in the letter colour takes the place of the text.
 */
import { Pressable, type PressableProps, type StyleProp, StyleSheet, Text, type ViewStyle } from "react-native";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { textStyles } from "@/ui/theme/text";

type Props = Omit<PressableProps, "style" | "children"> & {
  text: string;
  color?: string;
  letterColor?: string;
  borderWidth?: number;
  borderColor?: string;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function RectangleButton({
  text,
  color = "white",
  letterColor = "black",
  borderWidth = 0,
  borderColor = "white",
  loading = false,
  style,
  ...pressable
}: Props) {
  // The caller's props follow the role and the label, so they can replace both. `loading` alone
  // doesn't block presses; `disabled` passes through for that.
  return (
    <Pressable
      role="button"
      aria-label={text}
      {...pressable}
      style={[styles.button, { backgroundColor: color, borderWidth, borderColor }, style]}
    >
      {loading ? (
        <LoadingComponent color={letterColor} />
      ) : (
        <Text style={[textStyles.strong, styles.label, { color: letterColor }]}>{text}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: "100%", height: 50, alignItems: "center", justifyContent: "center", borderRadius: 2 },
  label: { marginHorizontal: 15 },
});
