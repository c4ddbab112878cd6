/*
 * Chooses which page of the final evaluation is on screen. The chapter's fields are read into a
 * question set; a review shows that set directly, while a real run hands it to useEvaluation and
 * draws the page that matches the current phase. The pages keep no shared state: they get the
 * evaluation as props and report back through callbacks, which change the phase and so bring up
 * the next page.
 */
import { chapterFields } from "@/features/interactive-kit/content";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { LoadingState } from "@/features/interactive-kit/LoadingState";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { CertificatePage } from "./certificate/CertificatePage";
import { bestGrade, scoreOf } from "./evaluation";
import { IntroPage } from "./IntroPage";
import { NoAttemptsPage } from "./NoAttemptsPage";
import { QuestionPage } from "./QuestionPage";
import { type QuestionSet, readQuestionSet } from "./questionSet";
import { ResultsPage } from "./ResultsPage";
import { ReviewPage } from "./ReviewPage";
import { UnreadPage } from "./UnreadPage";
import { useEvaluation } from "./useEvaluation";

export function GameFinalEvaluation(props: MiniGameProps) {
  const set = readQuestionSet(chapterFields(props));
  // Returning here keeps useEvaluation out of a review, because the hook runs in QuestionSetGame,
  // which is then not mounted.
  if (props.reviewMode) return <ReviewPage set={set} onContinue={props.onNextClick} />;
  return <QuestionSetGame chapter={props} set={set} />;
}

function QuestionSetGame({ chapter, set }: { chapter: MiniGameProps; set: QuestionSet }) {
  // The evaluation and the certification live at this level, above the keyed shell, so they
  // survive the change from one page to another.
  const play = useEvaluation(chapter, set);
  const { evaluation } = play;
  const { phase, position } = evaluation;
  const shared = { set, evaluation };

  // Going from "questions 0" to "questions 1" changes the key, so React discards the whole page
  // and mounts a new one. State kept inside a page is lost at that point, which QuestionPage
  // relies on to restart its clock.
  return (
    // Every page, and every question, starts scrolled to its top.
    <MiniGameShell key={`${phase} ${position}`} backgroundColor={set.backgroundColor}>
      {phase === "loading" && <LoadingState label="Cargando evaluación..." />}
      {phase === "unread" && <UnreadPage set={set} onRetry={play.readAgain} />}
      {phase === "intro" && <IntroPage {...shared} onStart={play.start} onSkip={chapter.onNextClick} />}
      {phase === "questions" && (
        <QuestionPage {...shared} onSelect={play.select} onNext={play.nextQuestion} onFinish={play.finish} />
      )}
      {phase === "results" && (
        <ResultsPage
          {...shared}
          onCertificate={() => play.goTo("certificate")}
          onRetry={play.retry}
          onNoAttempts={() => play.goTo("failed_no_attempts")}
        />
      )}
      {phase === "failed_no_attempts" && (
        <NoAttemptsPage {...shared} onRestart={() => chapter.onNextClick("restart")} />
      )}
      {phase === "certificate" && (
        <CertificatePage
          chapter={chapter}
          // Not of the answers alone: the questions may have changed since the pass.
          grade={bestGrade(evaluation.history) || scoreOf(set.questions, evaluation.answers).grade}
          attempt={evaluation.attempt}
          certification={play.certification}
          onCertified={play.setCertification}
        />
      )}
    </MiniGameShell>
  );
}
