/*
 * Shows one question with its options as radio buttons, both while it is being answered and once
 * the results are in. The chosen option belongs to the caller, so a press reports a change and the
 * new mark arrives with the next props. With the results come a verdict, the colours of right and
 * wrong, and the explanation of the chosen option. The one state kept here is whether a long
 * explanation is still cut.
 */
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { haptic } from "@/platform/haptics";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CARD_COLOR, diplomaColors } from "../../look";
import { bodyStyles } from "../bodyStyles";
import { isRight, type Question } from "./quizRules";
import { Verdict, verdictColors } from "./Verdict";

/**
 * In characters: a text of exactly 100 shows whole, one of 101 starts cut to three lines.
 */
const LONG_EXPLANATION = 100;

type Props = {
  questionData: Question;
  questionIndex: number;
  selectedAnswer: number | undefined;
  onAnswerSelect: (questionIndex: number, option: number | undefined) => void;
  showResults: boolean;
  disabled: boolean;
};

export function SingleQuestion(props: Props) {
  const { questionData: question, questionIndex, selectedAnswer, showResults, disabled } = props;
  // False for an unanswered question as well, so a stored answer that no longer matches an option
  // shows as incorrect.
  const gotIt = isRight(question, selectedAnswer);

  function choose(option: number) {
    // Pressing the chosen option again takes the answer back, and the question counts as open once
    // more.
    if (option === selectedAnswer) return props.onAnswerSelect(questionIndex, undefined);
    haptic(isRight(question, option) ? "success" : "error");
    props.onAnswerSelect(questionIndex, option);
  }

  return (
    <View role="radiogroup" aria-label={`Pregunta ${questionIndex + 1}`} style={styles.question}>
      <View style={styles.heading}>
        <Text style={bodyStyles.detail}>{`Pregunta ${questionIndex + 1}`}</Text>
        {showResults && <Verdict good={gotIt}>{gotIt ? "✅ Correcto" : "❌ Incorrecto"}</Verdict>}
      </View>
      <Text style={styles.prompt}>{question.question}</Text>
      {question.answers.items.map(({ answer, explanation }, option) => {
        // Compares places, so of two options with the same text just the pressed one is marked.
        const chosen = option === selectedAnswer;
        // Null keeps right and wrong out of the colours until the results show.
        const tint = tintOf(chosen, showResults ? isRight(question, option) : null);
        return (
          <View key={option}>
            <Pressable
              role="radio"
              aria-label={answer ?? ""}
              aria-checked={chosen}
              disabled={disabled}
              onPress={() => choose(option)}
              style={[
                styles.option,
                tint && { borderColor: tint.line, backgroundColor: tint.fill },
                disabled && !showResults && styles.dimmed,
              ]}
            >
              <Text style={styles.answer}>{answer}</Text>
              <View style={[styles.mark, tint && { borderColor: tint.line, backgroundColor: tint.line }]} />
            </Pressable>
            {showResults && chosen && explanation ? <Explanation text={explanation} /> : null}
          </View>
        );
      })}
    </View>
  );
}

/** `right` is null until the results show. */
function tintOf(chosen: boolean, right: boolean | null) {
  // A right option is tinted even if it was not chosen, which shows the answer to a missed
  // question. The two digits added are hex alpha: 55 is 85 of 255, a third, for the chosen one,
  // and 1a is about a tenth.
  if (right) return { line: verdictColors.right, fill: `${verdictColors.right}${chosen ? "55" : "1a"}` };
  if (!chosen) return null;
  // What comes this far is chosen and not known to be right: cyan while answering, red in the
  // results.
  const line = right === null ? diplomaColors.cyan : verdictColors.wrong;
  return { line, fill: `${line}26` };
}

/**
 * Mounted with the results and gone with them, so the text starts cut again the next time.
 */
function Explanation({ text }: { text: string }) {
  // The length is read at mounting alone; after that a press can lift the cut, and nothing
  // restores it.
  const [cut, setCut] = useState(text.length > LONG_EXPLANATION);
  return (
    <View style={styles.explanation}>
      <Text style={textStyles.label}>Explicación:</Text>
      <Text numberOfLines={cut ? 3 : undefined} style={styles.explanationText}>
        {text}
      </Text>
      {cut && (
        <Pressable role="button" aria-label="Ver más" hitSlop={10} onPress={() => setCut(false)}>
          <Text style={[textStyles.label, bodyStyles.accent]}>Ver más</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: 10 },
  heading: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  prompt: { ...textStyles.strong, marginBottom: 4, fontSize: 16, lineHeight: 23 },
  option: {
    minHeight: 50,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.hairline,
    borderRadius: 12,
    backgroundColor: CARD_COLOR,
  },
  dimmed: { opacity: 0.5 },
  answer: { ...textStyles.body, flex: 1 },
  mark: { width: 20, height: 20, borderWidth: 2, borderColor: colors.grey, borderRadius: 10 },
  explanation: { alignItems: "flex-start", gap: 4, paddingHorizontal: 12, paddingTop: 10, paddingBottom: 4 },
  explanationText: { ...textStyles.body, fontSize: 14, lineHeight: 20, color: diplomaColors.dimText },
});
