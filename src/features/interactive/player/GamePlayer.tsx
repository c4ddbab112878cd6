/*
 * Runs one loaded game and picks what fills the screen: a waiting page while the run's state
 * loads, the completion screen once the run is over, and otherwise the current chapter inside the
 * player's chrome. The state comes from `useMiniGameState`, and changes go back through `player`.
 * One certificate action is made here and shared by the completion screen and the chrome.
 */
import type { InteractiveGame } from "@/backend/games/gameCatalogue";
import type { PartnerIdentity } from "@/backend/games/partnerEvents";
import { useUser } from "@/session/UserContext";
import { findCertificateTemplate } from "../chapters/certificateTemplate";
import { CompletionScreen } from "../completion/CompletionScreen";
import { useExitExperience } from "../gameRoutes";
import { WaitingPage } from "../NoticePage";
import { useMiniGameState } from "../run/useMiniGameState";
import { ChapterStage } from "./ChapterStage";
import { PlayerChrome } from "./PlayerChrome";
import { useCertificateAction } from "./useCertificateAction";

export function PreparingPage() {
  return <WaitingPage label="Preparando experiencia" />;
}

export function GamePlayer({ game, partner }: { game: InteractiveGame; partner: PartnerIdentity }) {
  // The hooks stand above the early returns because React needs the same hooks in the same order
  // at every render, also while `state.loading` is true.
  const exitExperience = useExitExperience();
  const { user } = useUser();
  const { state, player } = useMiniGameState(game, partner);
  const template = findCertificateTemplate(game);
  // `showCompletion` doubles as the refresh signal: when it turns true, the certification is
  // looked up again.
  const certificateAction = useCertificateAction(game, template, state.showCompletion);
  const { currentChapter: position, reviewMode, chapters } = state;
  // Undefined when the position has no chapter, as in an empty list. The chrome is then drawn with
  // nothing behind it, so the player can still leave.
  const chapter = chapters[position];

  if (state.loading) return <PreparingPage />;
  if (state.showCompletion) {
    return (
      <CompletionScreen
        stats={state.gameStats}
        totalLessons={chapters.length}
        runStartedAt={state.runStartedAt}
        certificateAction={certificateAction}
        onRestart={player.restartGame}
        onExit={exitExperience}
      />
    );
  }
  // The stage's key joins `openings`, the chapter's id and the review mode. A change in any of
  // them mounts a new stage, so no local state of a chapter leaks into the next showing. In
  // `userData`, a partner field wins over a user field of the same name.
  return (
    <PlayerChrome state={state} player={player} certificateAction={certificateAction}>
      {chapter && (
        <ChapterStage
          key={`${state.openings} ${chapter.id} ${reviewMode}`}
          {...player.chapterActions}
          productData={{ type: chapter.type, id: chapter.id, productId: game.id }}
          title={chapter.title}
          settings={chapter.settings}
          reviewMode={reviewMode}
          setChapterCustomData={(gameData) => player.setChapterCustomData(position, gameData)}
          viewedProduct={state.viewedProduct}
          userData={{ ...user, ...partner }}
          resolvedCertificateTemplate={template}
        />
      )}
    </PlayerChrome>
  );
}
