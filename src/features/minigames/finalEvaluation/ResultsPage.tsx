/*
 * Shows the outcome of the attempt just finished and the one step that follows from it. The grade
 * is worked out again from the current answers, then set against the threshold, and the verdict
 * picks both the banner text and the button.
 */
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { ResultBanner } from "@/features/interactive-kit/ResultBanner";
import { type Evaluation, scoreOf } from "./evaluation";
import type { QuestionSet } from "./questionSet";
import { Emblem, SummaryCard } from "./SummaryCard";

type Props = {
  set: QuestionSet;
  evaluation: Evaluation;
  onCertificate: () => void;
  onRetry: () => void;
  onNoAttempts: () => void;
};

function verdictOf({ set, evaluation, onCertificate, onRetry, onNoAttempts }: Props, passed: boolean) {
  // On attempt 2 of 3 this gives 1, so a retry is offered; on attempt 3 it gives 0.
  const left = set.maxAttempts - evaluation.attempt;
  // Tested before the attempts left, so a pass on the last attempt still leads to the certificate.
  if (passed) {
    return {
      text: `Alcanzaste la calificación mínima de ${set.passThreshold}%.`,
      button: { label: "Obtener certificado", tone: "green", onPress: onCertificate } as const,
    };
  }
  if (left > 0) {
    return {
      text: `Necesitas ${set.passThreshold}%. Te quedan ${left} intento(s).`,
      button: { label: "Reintentar", tone: "blue", onPress: onRetry } as const,
    };
  }
  // Reached when the attempt failed and none are left.
  return {
    text: `Agotaste tus ${set.maxAttempts} intentos.`,
    button: { label: "Ver opciones", tone: "red", onPress: onNoAttempts } as const,
  };
}

export function ResultsPage(props: Props) {
  const { questions, passThreshold } = props.set;
  const { correct, grade } = scoreOf(questions, props.evaluation.answers);
  // Reaching the threshold exactly counts as a pass: 80 passes at 80.
  const passed = grade >= passThreshold;
  const { text, button } = verdictOf(props, passed);
  return (
    <SummaryCard
      emblem={<Emblem good={passed} text={`${grade}%`} />}
      title={passed ? "¡Aprobaste!" : "No aprobaste"}
      subtitle={`Respondiste correctamente ${correct} de ${questions.length} preguntas.`}
    >
      <ResultBanner correct={passed} text={text} />
      <PrimaryButton {...button} />
    </SummaryCard>
  );
}
