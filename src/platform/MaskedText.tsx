import MaskedView from "@react-native-masked-view/masked-view";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, type TextProps } from "react-native";

type Point = { x: number; y: number };

export type MaskedTextProps = TextProps & {
  colors: readonly [string, string, ...string[]];
  /** Where the gradient starts and ends, as fractions of the text's box. */
  start: Point;
  end: Point;
};

/** A text filled with a linear gradient. */
export function MaskedText({ colors, start, end, style, children, ...props }: MaskedTextProps) {
  const mask = (
    <Text aria-hidden numberOfLines={props.numberOfLines} style={[style, styles.mask]}>
      {children}
    </Text>
  );
  return (
    <MaskedView maskElement={mask}>
      <LinearGradient colors={colors} start={start} end={end}>
        {/* Gives the gradient its size, takes the presses and is what a screen reader reads. */}
        <Text {...props} style={[style, styles.unseen]}>
          {children}
        </Text>
      </LinearGradient>
    </MaskedView>
  );
}

const styles = StyleSheet.create({
  mask: { color: "black", backgroundColor: "transparent" },
  // Android reads "transparent" as no colour and draws black; on iOS a view without opacity takes no presses.
  unseen: { color: "#FFFFFF00" },
});
