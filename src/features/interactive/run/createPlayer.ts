import { getMiniGameErrorMessage } from "@/backend/games/gameErrors";
import {
  loadGameProgress,
  type StoredRun,
  saveChapterProgress,
  saveGameProgress,
  startNewRun,
} from "@/backend/games/gameProgress";
import { ANALYTICS_KRV_EVENTS, type FireAnalyticsEvent } from "@/backend/games/partnerEvents";
import type { GameData, MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { createStore } from "@/lib/store";
import { createTurns } from "@/lib/turns";
import type { InteractiveChapter } from "../chapters/buildChapters";
import { celebratesBetween } from "../chapters/chapterTypes";
import { type ChapterEnd, countChapter } from "./gameStats";
import { initialPlayerState, type PlayerAction, playerReducer } from "./playerReducer";

export type Player = ReturnType<typeof createPlayer>;

const logAs = (sentence: string) => (error: unknown) => {
  console.warn(sentence, getMiniGameErrorMessage(error));
  return null;
};

const secondsSince = (start: number) => Math.round((Date.now() - start) / 1000);

const holdsProgress = (run: StoredRun) => run.finished || run.completedChapters.length > 0 || !!run.currentLessonID;

/**
 * Plays one game: joins the reducer to the server. It lives outside React so that every step of a save sees the state
 * as it is then, and so that the functions handed to a chapter never change.
 */
export function createPlayer(gameId: string, chapters: InteractiveChapter[], report: FireAnalyticsEvent) {
  const { get, set, subscribe } = createStore(initialPlayerState(chapters, Date.now()));
  /** The result of the chapter in play. It names its chapter, so it can never be saved under another. */
  let held: { position: number; gameData: GameData } | null = null;
  let startReported = false;
  let opened = false;
  const inTurn = createTurns();

  const dispatch = (action: PlayerAction) => set(playerReducer(get(), action));

  function openRun(run: StoredRun | null) {
    held = null;
    dispatch({ type: "runOpened", run, now: Date.now() });
  }

  /** Looks again when the opening failed. A stored run that turns up only now is resumed, never written over. */
  async function runRecordId(): Promise<string | null> {
    const { viewedProduct } = get();
    if (viewedProduct) return viewedProduct.id;
    const run = await loadGameProgress(gameId);
    if (!run) return null;
    if (holdsProgress(run)) {
      openRun(run);
      return null;
    }
    dispatch({ type: "recordFound", record: run.viewedProduct });
    return run.viewedProduct.id;
  }

  /** A save reads the record and then writes it, so one that overtook another would double the record or undo a pass. */
  function saveChapter({ id }: InteractiveChapter, parentId: string, gameData: GameData | null) {
    const timeElapsed = secondsSince(get().chapterStartedAt);
    return inTurn(() => saveChapterProgress(id, { parentId, gameData, timeElapsed }));
  }

  /** A failure is only logged: the next chapter end stores the whole run again. */
  async function saveChapterEnd(chapter: InteractiveChapter, end: ChapterEnd) {
    const log = logAs(
      end.isLast
        ? "MiniGame final progress save failed; showing completion anyway"
        : "MiniGame progress save failed; continuing chapter flow",
    );
    const gameData = held?.position === end.position ? held.gameData : null;
    const recordId = await runRecordId().catch(log);
    if (!recordId) return;
    await saveChapter(chapter, recordId, gameData).catch(log);

    const stats = countChapter(get().gameStats, end);
    await saveGameProgress(recordId, {
      ...stats,
      currentLessonID: (chapters[end.position + 1] ?? chapter).id,
      percentage: end.isLast ? 100 : Math.round((stats.completedChapters.length / chapters.length) * 100),
      finished: end.isLast,
    }).catch(log);
  }

  function reportChapterEnd({ id, type }: InteractiveChapter, position: number) {
    if (position === 0 && !startReported) {
      startReported = true;
      void report(ANALYTICS_KRV_EVENTS.CURSO_EMPEZADO);
    }
    void report(
      ANALYTICS_KRV_EVENTS.LECCION_COMPLETADA,
      `Leccion ${id}`,
      type,
      `Progreso ${position + 1}/${chapters.length}`,
    );
  }

  async function nextChapter() {
    const position = get().currentChapter;
    const chapter = chapters[position];
    const next = chapters[position + 1];
    if (!chapter) return;

    dispatch({ type: "saving", value: true });
    reportChapterEnd(chapter, position);
    const end = { position, totalTime: secondsSince(get().runStartedAt), isLast: !next };
    await saveChapterEnd(chapter, end);
    // The save found an earlier run and resumed it.
    if (!get().saving) return;

    const celebrate = !!next && celebratesBetween(chapter.type, next.type);
    dispatch({ type: "chapterSaved", end, celebrate, now: Date.now() });
    playMiniGameHaptic(next && !celebrate ? "next" : "complete");
    if (!next) void report(ANALYTICS_KRV_EVENTS.CURSO_TERMINADO);
  }

  /** Without a new record the old run would be overwritten, so the run then stays as it was. */
  async function restartGame() {
    if (get().loading) return;
    dispatch({ type: "loading", value: true });
    const run = await startNewRun(gameId).catch(logAs("MiniGame restart failed"));
    if (!run) return dispatch({ type: "loading", value: false });
    startReported = false;
    openRun(run);
  }

  const chapterActions = {
    onAnswer: (_value, isCorrect, seconds?) => dispatch({ type: "answered", isCorrect, seconds }),
    async onNextClick(result?) {
      if (get().reviewMode) return dispatch({ type: "reviewClosed" });
      if (get().saving || get().showLessonComplete || get().showCompletion) return;
      await (result === "restart" ? restartGame() : nextChapter());
    },
    async completedChapter(gameData) {
      const chapter = chapters[get().currentChapter];
      if (!chapter || get().reviewMode) return null;
      const recordId = await runRecordId();
      return recordId ? saveChapter(chapter, recordId, gameData) : null;
    },
    async fireAnalyticsEvent(event, ...detail) {
      if (!get().reviewMode) await report(event, ...detail);
    },
  } satisfies Partial<MiniGameProps>;

  return {
    get,
    subscribe,
    chapterActions,
    restartGame,

    /** Finds or creates the run. Only the first call counts. */
    async open() {
      if (opened) return;
      opened = true;
      openRun(
        chapters.length > 0 ? await loadGameProgress(gameId).catch(logAs("MiniGame progress load skipped")) : null,
      );
      void report(ANALYTICS_KRV_EVENTS.CURSO_VISITADO, `ozmi://aprendizaje-interactivo/${gameId}`);
    },
    /** A chapter that is reviewed, or that reports after it was left, is not heard. */
    setChapterCustomData(position: number, gameData: GameData) {
      if (!get().reviewMode && position === get().currentChapter) held = { position, gameData };
    },
    continueFromLessonComplete() {
      dispatch({ type: "celebrationClosed", now: Date.now() });
      playMiniGameHaptic("next");
    },
    goToCompletedChapter: (position: number) => dispatch({ type: "reviewOpened", position }),
    closeBadgeModal: () => dispatch({ type: "badgeClosed" }),
  };
}
