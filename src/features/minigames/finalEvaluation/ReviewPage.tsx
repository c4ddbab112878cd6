/*
 * Shows the whole evaluation on a single scrolling page, with answers built from the questions
 * themselves instead of a learner's run. Nothing is recorded.
 */
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { buildReviewAnswers, scoreOf } from "./evaluation";
import { QuestionCard } from "./QuestionCard";
import type { QuestionSet } from "./questionSet";
import { Emblem, SummaryCard } from "./SummaryCard";

export function ReviewPage({ set, onContinue }: { set: QuestionSet; onContinue: () => void }) {
  const { questions } = set;
  // The same map feeds the grade in the emblem and the cards below, so the two agree. The cards
  // get no onSelect, which makes them read-only.
  const answers = buildReviewAnswers(questions);
  return (
    <MiniGameShell backgroundColor={set.backgroundColor}>
      <ReviewBanner visible />
      <SummaryCard emblem={<Emblem good text={`${scoreOf(questions, answers).grade}%`} />} title={set.title} />
      {questions.map((question, position) => (
        <QuestionCard
          key={question.id}
          caption={`Pregunta ${position + 1} de ${questions.length}`}
          question={question}
          answer={answers.get(question.id)}
        />
      ))}
      <ContinueBar onContinue={onContinue} />
    </MiniGameShell>
  );
}
