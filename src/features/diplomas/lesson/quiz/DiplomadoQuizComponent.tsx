/*
 * Runs a lesson's quiz from the first answer to the stored attempt. The attempts in the user's
 * record decide whether another may be taken, while a local draft holds the answers until they are
 * handed in. QuestionList edits that draft, and the button hands it in and then drops it, so that
 * the last attempt shows again.
 */
import { useState } from "react";
import { Text, View } from "react-native";
import { showAlert } from "@/platform/dialogs";
import { OzmiButton } from "@/ui/OzmiButton";
import { useSingleRun } from "@/ui/useSingleRun";
import { bodyStyles } from "../bodyStyles";
import { handIn, type LessonBodyProps } from "../lessonBody";
import { QuestionList } from "./QuestionList";
import {
  attemptOf,
  canTakeQuiz,
  extratQuestions,
  getProgress,
  type Selection,
  selectionOf,
  withAttempt,
} from "./quizRules";

export function DiplomadoQuizComponent(props: LessonBodyProps) {
  const questions = extratQuestions(props.productData);
  const attempts = props.userData.quizResult ?? [];
  const last = attempts.at(-1);
  const canAttempt = canTakeQuiz(attempts);
  /** The answers being given, or null while the last attempt is shown. */
  const [draft, setDraft] = useState<Selection | null>(null);
  // A first visit opens the questions although the draft is null, since there is no attempt to
  // show. If the record gains its last allowed attempt while a draft is open, the results take
  // over from the draft.
  const showResults = last !== undefined && (draft === null || !canAttempt);
  const selection = showResults ? selectionOf(questions, last) : (draft ?? []);

  async function handleSubmit() {
    const attempt = attemptOf(questions, selection);
    const stored = await handIn(props, ({ quizResult }) => {
      // `attempts.length` is the place this screen expects to fill. With 1 here and 1 stored, the
      // attempt is appended unless the first was perfect; with 2 stored, it replaces the second if
      // its grade is higher.
      const all = withAttempt(quizResult ?? [], attempt, attempts.length);
      return all && { grade: all.at(-1)?.grade ?? null, quizResult: all };
    });
    if (stored) {
      setDraft(null);
      props.scrollToTop();
    } else {
      showAlert("Error", "Hubo un error al guardar tus resultados. Por favor intenta de nuevo.");
    }
  }
  const submit = useSingleRun(handleSubmit);

  if (questions.length === 0) return <Text style={bodyStyles.notice}>No questions available</Text>;
  return (
    <View>
      <QuestionList
        questionData={questions}
        selectedAnswers={selection}
        onAnswerSelect={setDraft}
        showResults={showResults}
        isSubmitting={submit.busy}
        canAttempt={canAttempt}
        handleReset={() => setDraft([])}
      />
      {!showResults && (
        <OzmiButton
          text={submit.busy ? "Guardando..." : "Enviar"}
          marginTop={24}
          disabled={submit.busy || getProgress(selection) < questions.length}
          onPress={submit.run}
        />
      )}
    </View>
  );
}
