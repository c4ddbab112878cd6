import { useState } from "react";
import { required } from "@/backend/graphql/required";
import { Redirect } from "@/navigation/Redirect";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { LoadingView } from "@/ui/loading/LoadingView";
import { OzmiBlur } from "@/ui/SignInGate";
import { colors } from "@/ui/theme/colors";
import { useRequest } from "@/ui/useRequest";
import { courseRoute } from "../courseRoutes";
import { useCourse } from "../state/CourseProvider";
import { isPassingGrade } from "../state/progress";
import { CertificateView } from "./CertificateView";
import { type Evaluation, openEvaluation } from "./evaluation";
import { fetchQuestions } from "./fetchQuestions";
import { IntroQuiz } from "./IntroQuiz";
import { QuizQuestions } from "./QuizQuestions";

export function QuizCourseScreen() {
  const { course, enrolment, moduleQuizIndex } = useCourse();
  const { userIsLogged } = useUser();
  const evaluation = openEvaluation(course, enrolment, moduleQuizIndex);
  if (!evaluation) return <Redirect href={courseRoute(course.id)} />;
  return (
    <>
      {!userIsLogged && <OzmiBlur />}
      <Quiz evaluation={evaluation} />
    </>
  );
}

function Quiz({ evaluation }: { evaluation: Evaluation }) {
  const { moduleId, quizId, result } = evaluation;
  const { updateModuleGrade, saveCertification } = useCourse();
  const { outcome, retry } = useRequest(() => fetchQuestions(quizId), quizId);
  /** The number of the attempt that is being made. */
  const [attempts, setAttempts] = useState<number | null>(null);

  if (outcome.status === "loading") return <LoadingView color={colors.white} />;
  if (outcome.status === "failed") return <LoadFailure message="No se pudo cargar la evaluación." onRetry={retry} />;
  const questions = outcome.value;
  // A pass is still to be certified when the editors have taken the questions out.
  const passed = result !== null && isPassingGrade(result.grade);
  if (questions.length === 0 && !passed) return <LoadFailure message="Esta evaluación aún no está disponible." />;

  const start = () => setAttempts((result?.attempts ?? 0) + 1);
  if (attempts !== null) {
    const saveAttempt = async (grade: string) => {
      const attempt = { grade, attempts };
      if (moduleId === null) required(await saveCertification(attempt));
      else await updateModuleGrade(moduleId, attempt);
      setAttempts(null);
    };
    return <QuizQuestions questions={questions} saveAttempt={saveAttempt} />;
  }
  if (!result) return <IntroQuiz evaluation={evaluation} onStart={start} />;
  return (
    <CertificateView result={result} ofModule={moduleId !== null} questionCount={questions.length} onRetry={start} />
  );
}
