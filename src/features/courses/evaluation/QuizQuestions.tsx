import { useState } from "react";
import { StyleSheet, Text } from "react-native";
import { extractGraphQLError } from "@/backend/graphql/extractGraphQLError";
import { warn } from "@/lib/log";
import { showAlert } from "@/platform/dialogs";
import { ProgressBar } from "@/ui/ProgressBar";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { CoursePage } from "../CoursePage";
import { OzmiTransparentButton } from "../OzmiTransparentButton";
import { useCourse } from "../state/CourseProvider";
import { type AnswerSheet, gradeOf, type Question } from "./grading";
import { QuizAnswers } from "./QuizAnswers";

type Props = { questions: readonly Question[]; saveAttempt: (grade: string) => Promise<void> };

/** One attempt. Its answers stay here, also when saving fails; only the grade is ever stored. */
export function QuizQuestions({ questions, saveAttempt }: Props) {
  const { course } = useCourse();
  const [index, setIndex] = useState(0);
  const [sheet, setSheet] = useState<AnswerSheet>({});
  const current = questions[index];
  const last = index === questions.length - 1;
  const handleNextAnswer = () => setIndex(index + 1);

  const { busy: saving, run: handleLastAnswer } = useSingleRun(async () => {
    const grade = gradeOf(questions, sheet);
    if (grade === null) return showAlert("Responde todas las preguntas para terminar la evaluación.");
    await saveAttempt(grade).catch((error: unknown) => {
      warn("[Quiz] failed to save results", { error });
      showAlert("Error al intentar guardar sus resultados.", extractGraphQLError(error) || undefined);
    });
  });

  return (
    // Each question starts at the top of its page.
    <CoursePage key={index}>
      <Text role="heading" style={[textStyles.strong, styles.course]}>
        {[course.title, course.subtitle].filter(Boolean).join(": ")}
      </Text>
      <ProgressBar
        isQuiz
        word="Pregunta"
        currentIndex={index}
        elements={questions}
        disabled={index === 0}
        last={last}
        handlePreviousAnswer={() => setIndex(index - 1)}
        handleNextAnswer={handleNextAnswer}
      />
      {current && (
        <QuizAnswers
          question={current}
          chosen={sheet[index]}
          onChoose={(option) => setSheet({ ...sheet, [index]: option })}
        />
      )}
      {index in sheet && (
        <OzmiTransparentButton
          text={last ? "Terminar Evaluación" : "Siguiente Pregunta"}
          loading={saving}
          onPress={last ? handleLastAnswer : handleNextAnswer}
        />
      )}
    </CoursePage>
  );
}

const styles = StyleSheet.create({ course: { lineHeight: 21, textAlign: "center" } });
