/*
 * Lays out a quiz under a header that shows either the result of an attempt or the progress of a
 * draft. It keeps no state of its own: score and progress are worked out from the selection on
 * each render, and a choice made in one question goes up to the caller as a whole new selection.
 */
import { StyleSheet, Text, View } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { textStyles } from "@/ui/theme/text";
import { bodyStyles } from "../bodyStyles";
import { ProgressLine } from "../ProgressLine";
import { getProgress, getScore, type Question, type Selection } from "./quizRules";
import { SingleQuestion } from "./SingleQuestion";
import { Verdict } from "./Verdict";

type Props = {
  /**
   * Holds at least one question, as the progress is divided by their number; the caller shows a
   * notice in place of an empty quiz.
   */
  questionData: readonly Question[];
  selectedAnswers: Selection;
  onAnswerSelect: (selection: Selection) => void;
  showResults: boolean;
  isSubmitting: boolean;
  canAttempt: boolean;
  handleReset: () => void;
};

export function QuestionList(props: Props) {
  const { questionData, selectedAnswers, showResults, isSubmitting } = props;
  // Two right of three give 67 percent, short of the pass mark of 70. This runs for drafts too,
  // because the progress header needs `total`.
  const { correct, total, percentage, passed } = getScore(questionData, selectedAnswers);
  const answered = getProgress(selectedAnswers);

  // Gives every question a place, as a new draft is an empty array: option 1 chosen in the last of
  // three questions makes [undefined, undefined, 1]. An undefined option clears that answer.
  const handleAnswerSelect = (changed: number, option: number | undefined) =>
    props.onAnswerSelect(questionData.map((_, index) => (index === changed ? option : selectedAnswers[index])));

  return (
    <View style={styles.list}>
      {showResults ? (
        <View style={[bodyStyles.card, styles.result]}>
          <Text role="heading" style={textStyles.heading}>
            Resultado
          </Text>
          <Text style={textStyles.body}>{`${correct} de ${total} correctas (${percentage}%)`}</Text>
          <Verdict good={passed}>{passed ? "APROBADO" : "NECESITAS MEJORAR"}</Verdict>
          {props.canAttempt && (
            <OzmiButton text="Intentar de nuevo" disabled={isSubmitting} onPress={props.handleReset} />
          )}
        </View>
      ) : (
        <View style={styles.progress}>
          <Text style={bodyStyles.detail}>{`Progreso: ${answered} de ${total}`}</Text>
          <ProgressLine label="Preguntas respondidas" percentage={(answered / total) * 100} />
        </View>
      )}
      {questionData.map((question, index) => (
        <SingleQuestion
          key={question.id}
          questionData={question}
          questionIndex={index}
          selectedAnswer={selectedAnswers[index]}
          onAnswerSelect={handleAnswerSelect}
          showResults={showResults}
          disabled={showResults || isSubmitting}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 28 },
  result: { alignItems: "center" },
  progress: { gap: 8 },
});
