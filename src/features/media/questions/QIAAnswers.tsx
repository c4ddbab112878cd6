/*
 * Draws the current question's answers as a two-column grid of buttons and colours them once one
 * has been judged. It holds no state of its own: a press goes out through `checkAnswer` with the
 * answer's index, and the verdict comes back from the video context as `answered`, `rightAnswer`
 * and the two indexes.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useVideoContext } from "../interactiveVideo/VideoContext";

/** Says what a cell's colour shows. */
const VERDICTS = { right: ", acertaste", wrong: ", fallaste", missed: ", respuesta correcta", neutral: "" };

export function QIAAnswers() {
  const { currentQuestion, answered, rightAnswer, selectedIndex, rigthAnswerIndex, checkAnswer } = useVideoContext();

  // The chosen cell is looked at first, so "missed" falls only on a right answer that was not
  // chosen. With answers ["no", "sí"], "sí" right and index 0 chosen, cell 0 is "wrong" and cell 1
  // "missed". An index of null or -1 matches no cell.
  const lookOf = (index: number) => {
    if (!answered) return "neutral";
    if (index === selectedIndex) return rightAnswer ? "right" : "wrong";
    return index === rigthAnswerIndex ? "missed" : "neutral";
  };

  return (
    <View style={styles.grid}>
      {currentQuestion?.answers.map((answer, index) => (
        <Pressable
          key={index}
          role="button"
          aria-label={answer + VERDICTS[lookOf(index)]}
          disabled={answered}
          onPress={() => checkAnswer(index)}
          style={({ pressed }) => [styles.cell, looks[lookOf(index)], pressed && styles.pressed]}
        >
          <Text style={[textStyles.body, styles.text, answered && index === selectedIndex && styles.onFill]}>
            {answer}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const looks = StyleSheet.create({
  neutral: { borderColor: "rgba(255,255,255,0.45)" },
  right: { borderColor: colors.aqua, backgroundColor: colors.aqua },
  wrong: { borderColor: colors.coral, backgroundColor: colors.coral },
  missed: { borderColor: colors.aqua, backgroundColor: "rgba(9,239,200,0.12)" },
});

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between" },
  cell: {
    width: "48%",
    minHeight: 44,
    justifyContent: "center",
    marginBottom: 10,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 3,
  },
  pressed: { backgroundColor: colors.hairline },
  text: { textAlign: "center" },
  onFill: { color: colors.black },
});
