/*
 * Draws an optional heading and an optional subtitle as one block, with styles that the caller can
 * override.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from "react-native";
import { MINI_COLORS } from "./colors";

type Props = {
  title?: string;
  subtitle?: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
};

/**
 * An empty string counts as missing. With neither text nothing is rendered, so no empty block
 * takes up a gap in the parent's layout.
 */
export function GameTitle({ title, subtitle, titleStyle, subtitleStyle }: Props) {
  if (!title && !subtitle) return null;
  // A bundled face carries its own weight.
  const weight = StyleSheet.flatten(titleStyle)?.fontFamily ? null : styles.bold;
  // The ternaries matter for empty strings: with && the string itself would become a child of the
  // View, and React Native allows text only inside Text. The caller's style comes last, so its own
  // fontWeight wins over the bold default.
  return (
    <View style={styles.block}>
      {title ? (
        <Text role="heading" style={[styles.title, weight, titleStyle]}>
          {title}
        </Text>
      ) : null}
      {subtitle ? <Text style={[styles.subtitle, subtitleStyle]}>{subtitle}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6 },
  title: { fontSize: 20, color: MINI_COLORS.ink },
  bold: { fontWeight: "800" },
  subtitle: { fontSize: 16, lineHeight: 22, color: MINI_COLORS.muted },
});
