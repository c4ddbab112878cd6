import { Pressable, StyleSheet, Text, View } from "react-native";
import { TapShield } from "@/ui/TapShield";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { Question } from "./grading";

const LETTERS = "ABCDEFGHIJKLM";

type Props = { question: Question; chosen: number | undefined; onChoose: (option: number) => void };

export function QuizAnswers({ question: { question, answers }, chosen, onChoose }: Props) {
  return (
    <View role="radiogroup" style={styles.block}>
      <Text style={[textStyles.strong, styles.question]}>{question}</Text>
      {answers.items.map(({ answer }, index) => {
        const checked = index === chosen;
        return (
          <Pressable
            key={index}
            role="radio"
            aria-label={answer ?? undefined}
            aria-checked={checked}
            onPress={() => onChoose(index)}
            style={[styles.option, checked && styles.chosen]}
          >
            <Text style={[textStyles.strong, styles.letter, checked && styles.onChosen]}>{LETTERS[index]}</Text>
            <Text style={[textStyles.label, styles.answer, checked && styles.onChosen]}>{answer}</Text>
          </Pressable>
        );
      })}
      <TapShield />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10, paddingVertical: 12 },
  question: { marginBottom: 8, fontSize: 18, lineHeight: 25 },
  option: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.raised,
  },
  chosen: { backgroundColor: colors.white },
  letter: { width: 20 },
  answer: { flex: 1, fontSize: 15, lineHeight: 21 },
  onChosen: { color: colors.black },
});
