/*
 * Draws one answer as a radio row with a letter box, the text and, once the result is shown, a
 * mark. The row's colours depend on selection and correctness together, the mark on correctness
 * alone. The row holds no state of its own, and a press just reports its index to the caller.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { DailyCaseOption } from "@/backend/ai/dailyChallenge";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

/**
 * Index 0 gives A and index 7 gives H. After that the lookup finds nothing and index + 1 is shown,
 * so the ninth option reads 9.
 */
const LETTERS = "ABCDEFGH";

const LOOKS = {
  plain: { row: "rgb(224,241,242)", letterBox: "rgb(200,220,221)" },
  right: { row: colors.aqua, letterBox: "rgb(0,210,170)" },
  mistaken: { row: colors.coral, letterBox: "rgb(230,80,80)" },
};

const MARKS = {
  right: { icon: "checkmark", ink: colors.black, box: colors.aqua, label: "Respuesta correcta" },
  wrong: { icon: "close", ink: colors.white, box: colors.coral, label: "Respuesta incorrecta" },
} as const;

type Props = {
  answer: DailyCaseOption;
  index: number;
  isSelected: boolean;
  isCorrect: boolean;
  /**
   * Until this is true, `isCorrect` has no effect on what is drawn or read aloud, although it is
   * already passed in.
   */
  showResult: boolean;
  disabled: boolean;
  onPress: (index: number) => void;
};

export function DailyChallengeAnswerOption(props: Props) {
  const { answer, index, isSelected, isCorrect, showResult, disabled, onPress } = props;
  // If B is correct and C was picked, B takes the `right` look, C the `mistaken` one, and the
  // others stay plain. The correct row is coloured whether or not it was picked.
  const wrongLook = isSelected ? LOOKS.mistaken : LOOKS.plain;
  const resultLook = isCorrect ? LOOKS.right : wrongLook;
  const look = showResult ? resultLook : LOOKS.plain;
  // An option that is wrong but was not picked also gets the cross, although its row stays plain.
  const mark = isCorrect ? MARKS.right : MARKS.wrong;

  return (
    <Pressable
      role="radio"
      aria-label={showResult ? `${answer.answer}. ${mark.label}` : answer.answer}
      aria-checked={isSelected}
      disabled={disabled}
      onPress={() => onPress(index)}
      style={({ pressed }) => [styles.row, { backgroundColor: look.row }, pressed && styles.pressed]}
    >
      <View style={[styles.box, { backgroundColor: look.letterBox }]}>
        <Text style={styles.letter}>{LETTERS[index] ?? index + 1}</Text>
      </View>
      <Text style={styles.answer}>{answer.answer}</Text>
      {showResult && (
        <View style={[styles.box, { backgroundColor: mark.box }]}>
          <Ionicons name={mark.icon} size={22} color={mark.ink} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: "row", borderRadius: 12, overflow: "hidden" },
  pressed: { opacity: 0.8 },
  box: { width: 44, alignItems: "center", justifyContent: "center" },
  letter: { fontFamily: fonts.bold, fontSize: 16, color: colors.black },
  answer: {
    flex: 1,
    alignSelf: "center",
    padding: 12,
    fontFamily: fonts.medium,
    fontSize: 14,
    lineHeight: 20,
    color: colors.black,
  },
});
