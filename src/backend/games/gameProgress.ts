import type { UnknownRecord } from "@/lib/json";
import { listOf, numberOrZero } from "@/lib/looseValues";
import { getUserEmail } from "../identity/currentUser";
import { parseJSON } from "./gameSettings";
import {
  createViewedProductByUserProgress,
  type GameProgressRecord,
  getViewedProductByUserProgress,
  updateViewedProductByUserProgress,
} from "./progressRecords";

/** The statistics of a run, as its record's `customData` holds them. */
export interface InteractiveGameProgress {
  /** Positions in the chapter list, in order of completion. */
  completedChapters: number[];
  points: number;
  streak: number;
  maxStreak: number;
  /** Seconds. */
  totalTime: number;
  totalCorrectAnswers: number;
  totalTotalAnswers: number;
  unlockedBadges: string[];
}

export interface RunProgress extends InteractiveGameProgress {
  /** The chapter at which play resumes. */
  currentLessonID: string | null;
  percentage: number;
  finished: boolean;
}

export interface StoredRun extends RunProgress {
  viewedProduct: GameProgressRecord;
}

export interface ChapterOutcome {
  /** The record of the run in which the chapter was played. */
  parentId: string;
  /** Seconds. */
  timeElapsed: number;
  gameData: UnknownRecord | null;
}

/** Also fixes the order of the stored keys. */
function statisticsOf(data: Partial<Record<keyof InteractiveGameProgress, unknown>>): InteractiveGameProgress {
  return {
    completedChapters: listOf(data.completedChapters).filter((position) => typeof position === "number"),
    points: numberOrZero(data.points),
    streak: numberOrZero(data.streak),
    maxStreak: numberOrZero(data.maxStreak),
    totalTime: numberOrZero(data.totalTime),
    totalCorrectAnswers: numberOrZero(data.totalCorrectAnswers),
    totalTotalAnswers: numberOrZero(data.totalTotalAnswers),
    unlockedBadges: listOf(data.unlockedBadges).filter((id) => typeof id === "string"),
  };
}

function asRun(record: GameProgressRecord | null): StoredRun | null {
  if (!record) return null;
  return {
    ...statisticsOf(parseJSON(record.customData)),
    viewedProduct: record,
    currentLessonID: record.currentLessonID ?? null,
    percentage: record.percentage ?? 0,
    finished: record.finished ?? false,
  };
}

/** The user's latest run of a game; the first call starts one. */
export async function loadGameProgress(gameId: string): Promise<StoredRun | null> {
  const email = await getUserEmail();
  const record = await getViewedProductByUserProgress(email, gameId);
  return asRun(record ?? (await createViewedProductByUserProgress(email, gameId, "InteractiveGame")));
}

/** Earlier runs stay as they are. */
export async function startNewRun(gameId: string): Promise<StoredRun | null> {
  return asRun(await createViewedProductByUserProgress(await getUserEmail(), gameId, "InteractiveGame"));
}

export function saveGameProgress(recordId: string, progress: RunProgress): Promise<GameProgressRecord | null> {
  const { percentage, finished, currentLessonID } = progress;
  return updateViewedProductByUserProgress({
    id: recordId,
    percentage,
    finished,
    customData: JSON.stringify(statisticsOf(progress)),
    ...(currentLessonID ? { currentLessonID } : {}),
  });
}

/** A finished record is never rewritten, and one whose data say `passed` holds for later runs too. */
export async function saveChapterProgress(
  chapterId: string,
  { parentId, timeElapsed, gameData }: ChapterOutcome,
): Promise<GameProgressRecord | null> {
  const email = await getUserEmail();
  const latest = await getViewedProductByUserProgress(email, chapterId);
  const current = latest?.parentViewedProductID === parentId || parseJSON(latest?.customData).passed ? latest : null;
  if (current?.finished) return current;

  const { progress, passed, grade } = gameData ?? {};
  const fields = {
    percentage: Math.round(numberOrZero(progress)) || 100,
    finished: Boolean(passed ?? true),
    parentViewedProductID: parentId,
    customData: JSON.stringify({ timeElapsed, ...gameData }),
    ...(typeof grade === "number" ? { grade } : {}),
  };
  return current
    ? updateViewedProductByUserProgress({ id: current.id, ...fields })
    : createViewedProductByUserProgress(email, chapterId, "Lesson", fields);
}

/** The user's latest record of a chapter, with its `customData` read. Null when there is none; a failure rejects. */
export async function loadChapterCustomData(chapterId: string) {
  const record = await getViewedProductByUserProgress(await getUserEmail(), chapterId);
  return record && { ...record, customData: parseJSON(record.customData) };
}
