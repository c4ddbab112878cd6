/*
 * Shows the position in a list between two carets that call the caller's handlers. It keeps no
 * position itself: the caller moves `currentIndex` and also says when either end is reached.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { colors } from "./theme/colors";
import { textStyles } from "./theme/text";

type Props = {
  word: string;
  /**
   * Counted from zero and shown from one, so 2 of 10 elements reads "3 / 10".
   */
  currentIndex: number;
  /**
   * Only the length is used.
   */
  elements: readonly unknown[];
  /** On the first item: there is no way back. */
  disabled: boolean;
  last: boolean;
  handlePreviousAnswer: () => void;
  handleNextAnswer: () => void;
  /** White, for the dark evaluation screens. */
  isQuiz?: boolean;
};

/** Steps through the questions of a quiz: ‹ Pregunta 3 / 10 ›. */
export function ProgressBar(props: Props) {
  const { word, currentIndex, elements, disabled, last, handlePreviousAnswer, handleNextAnswer, isQuiz } = props;
  const color = isQuiz ? colors.white : colors.black;
  // The word is part of the spoken label, as in "Pregunta siguiente", since the icon alone says
  // nothing. The handler is called without the press event.
  const caret = (icon: "caret-back" | "caret-forward", label: string, onPress: () => void) => (
    <Pressable role="button" aria-label={`${word} ${label}`} onPress={() => onPress()} style={styles.caret}>
      <Ionicons name={icon} size={22} color={color} />
    </Pressable>
  );
  // The outer boxes keep their 44 points even when a caret is left out, so the text stays centred
  // on the first and last items.
  return (
    <View style={styles.row}>
      <View style={styles.caret}>{!disabled && caret("caret-back", "anterior", handlePreviousAnswer)}</View>
      <Text style={[textStyles.strong, { color }]}>{`${word} ${currentIndex + 1} / ${elements.length}`}</Text>
      <View style={styles.caret}>{!last && caret("caret-forward", "siguiente", handleNextAnswer)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: "lightgrey",
  },
  caret: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
