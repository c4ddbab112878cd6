import {
  loadGameProgress,
  type StoredRun,
  saveChapterProgress,
  saveGameProgress,
  startNewRun,
} from "@/backend/games/gameProgress";
import { ANALYTICS_KRV_EVENTS, type FireAnalyticsEvent } from "@/backend/games/partnerEvents";
import type { GameProgressRecord } from "@/backend/games/progressRecords";
import type { GameData, MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { warn } from "@/lib/log";
import { createStore } from "@/lib/store";
import { withTimeLimit } from "@/lib/time";
import type { InteractiveChapter } from "../chapters/buildChapters";
import { completedCount, countChapter, type GameStats } from "./gameStats";
import { initialPlayerState, type PlayerAction, playerReducer } from "./playerReducer";

export type Player = ReturnType<typeof createPlayer>;

/** How long a save or a restart may cover the screen. A save goes on behind the next chapter. */
const SAVING_LIMIT_MS = 8000;
/** The same after a save that did not get through, or a dead network would cost the whole wait at every chapter. */
const BRIEF_LIMIT_MS = 500;

const OPENERS = ["GameCover", "GameChapterPresentation", "GamePresentation"];

/** A title card starts a new part of the game, so what came before it is celebrated, unless that was an opener too. */
const celebratesBetween = (finishedType: string, nextType: string) =>
  nextType === "GameChapterPresentation" && !OPENERS.includes(finishedType);

const logAs = (sentence: string) => (error: unknown) => {
  warn(sentence, { error });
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
  let lastSaved = true;
  let opened = false;
  /** A new run that has been asked for and not been opened yet. */
  let nextRun: Promise<StoredRun> | null = null;

  const dispatch = (action: PlayerAction) => set(playerReducer(get(), action));

  function openRun(run: StoredRun | null) {
    held = null;
    dispatch({ type: "runOpened", run, now: Date.now() });
  }

  /** Looks again when the opening failed. A stored run that turns up only now is resumed, never written over. */
  async function findRun(): Promise<GameProgressRecord> {
    const known = get().viewedProduct;
    if (known) return known;
    const run = await loadGameProgress(gameId);
    // An earlier lookup may have ended meanwhile.
    if (!get().viewedProduct) {
      if (holdsProgress(run)) openRun(run);
      else dispatch({ type: "recordFound", record: run.viewedProduct });
    }
    return run.viewedProduct;
  }

  /** What was played without a known run is dropped when a stored run turns up and is resumed. */
  async function saveInRun(save: (run: GameProgressRecord) => Promise<unknown>) {
    const { openings, viewedProduct } = get();
    const run = viewedProduct ?? (await findRun());
    if (openings === get().openings) await save(run);
  }

  /** Play resumes at `next`; without one the game is finished. Takes what it saves at once, since play may go on. */
  function saveChapter(
    chapter: InteractiveChapter,
    gameData: GameData | null,
    stats: GameStats,
    next: InteractiveChapter | undefined,
  ) {
    const timeElapsed = secondsSince(get().chapterStartedAt);
    const progress = {
      ...stats,
      currentLessonID: (next ?? chapter).id,
      percentage: next ? Math.round((completedCount(stats, chapters.length) / chapters.length) * 100) : 100,
      finished: !next,
    };
    return saveInRun((run) =>
      Promise.all([
        saveChapterProgress(chapter.id, { userId: run.userId, parentId: run.id, gameData, timeElapsed }),
        saveGameProgress(run, progress),
      ]),
    );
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
    const { openings } = get();
    const failure = next
      ? "MiniGame progress save failed; continuing chapter flow"
      : "MiniGame final progress save failed; showing completion anyway";
    const gameData = held?.position === position ? held.gameData : null;
    const limit = lastSaved ? SAVING_LIMIT_MS : BRIEF_LIMIT_MS;
    lastSaved = false;
    const save = saveChapter(chapter, gameData, countChapter(get().gameStats, end), next).then(() => {
      lastSaved = true;
    });
    await withTimeLimit(save, limit).catch(logAs(failure));
    if (openings !== get().openings) return;

    const celebrate = !!next && celebratesBetween(chapter.type, next.type);
    dispatch({ type: "chapterSaved", end, celebrate, now: Date.now() });
    playMiniGameHaptic(next && !celebrate ? "next" : "complete");
    if (!next) void report(ANALYTICS_KRV_EVENTS.CURSO_TERMINADO);
  }

  /** Without a new record the old run would be overwritten, so the run then stays as it was. */
  async function restartGame() {
    if (get().loading) return;
    dispatch({ type: "loading", value: true });
    // One that takes too long goes on, and the next press opens it.
    nextRun ??= startNewRun(gameId).catch((error) => {
      nextRun = null;
      throw error;
    });
    const run = await withTimeLimit(nextRun, SAVING_LIMIT_MS).catch(logAs("MiniGame restart failed"));
    if (!run) return dispatch({ type: "loading", value: false });
    nextRun = null;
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
      if (!chapter || get().reviewMode) return;
      dispatch({ type: "resultKept" });
      // With the points: a pass is never played again, so they could not be earned anew.
      const stats = { ...get().gameStats, totalTime: secondsSince(get().runStartedAt) };
      await saveChapter(chapter, gameData, stats, chapter);
    },
    findRun,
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
    /** Ignored for a chapter that is being reviewed, or that reports after it was left. */
    setChapterCustomData(position: number, gameData: GameData) {
      if (!get().reviewMode && position === get().currentChapter) held = { position, gameData };
    },
    /** Counts no time of play until the returned function is called. */
    stopClock() {
      const from = Date.now();
      return () => dispatch({ type: "clockStood", from, to: Date.now() });
    },
    continueFromLessonComplete() {
      dispatch({ type: "celebrationClosed", now: Date.now() });
      playMiniGameHaptic("next");
    },
    goToCompletedChapter: (position: number) => dispatch({ type: "reviewOpened", position }),
    closeBadgeModal: () => dispatch({ type: "badgeClosed" }),
  };
}
