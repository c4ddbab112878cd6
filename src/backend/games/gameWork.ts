import { z } from "zod";
import { listOf, numberOrZero } from "@/lib/looseValues";
import { parseJSON } from "./gameSettings";
import { type GameProgressRecord, holdsPass } from "./progressRecords";

// How the work of two devices on one game comes together. No network and no clock.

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

export const progressOf = (record: GameProgressRecord): RunProgress => ({
  ...statisticsOf(parseJSON(record.customData)),
  currentLessonID: record.currentLessonID ?? null,
  percentage: record.percentage ?? 0,
  finished: record.finished ?? false,
});

const united = <Item>(one: readonly Item[], other: readonly Item[]) => [...new Set([...one, ...other])];

/** A percentage would not do: it shrinks when editors add chapters. */
const chaptersPassed = ({ finished, completedChapters }: RunProgress) =>
  finished ? Number.POSITIVE_INFINITY : completedChapters.length;

/** Play goes on from whichever has got further. */
function uniteProgress(stored: RunProgress, played: RunProgress): RunProgress {
  const further = chaptersPassed(played) >= chaptersPassed(stored) ? played : stored;
  const highest = (name: "points" | "maxStreak" | "totalTime" | "totalCorrectAnswers" | "totalTotalAnswers") =>
    Math.max(stored[name], played[name]);
  return {
    completedChapters: united(stored.completedChapters, played.completedChapters),
    points: highest("points"),
    streak: further.streak,
    maxStreak: highest("maxStreak"),
    totalTime: highest("totalTime"),
    totalCorrectAnswers: highest("totalCorrectAnswers"),
    totalTotalAnswers: highest("totalTotalAnswers"),
    unlockedBadges: united(stored.unlockedBadges, played.unlockedBadges),
    currentLessonID: further.currentLessonID,
    percentage: further.percentage,
    finished: stored.finished || played.finished,
  };
}

export const runWorkSchema = z.object({
  /** The run that was played in. */
  id: z.string(),
  userId: z.string(),
  productID: z.string(),
  progress: z.object({
    completedChapters: z.array(z.number()),
    points: z.number(),
    streak: z.number(),
    maxStreak: z.number(),
    totalTime: z.number(),
    totalCorrectAnswers: z.number(),
    totalTotalAnswers: z.number(),
    unlockedBadges: z.array(z.string()),
    currentLessonID: z.string().nullable(),
    percentage: z.number(),
    finished: z.boolean(),
  }),
});

export type RunWork = z.infer<typeof runWorkSchema>;

/** Only the newest run is played in. */
export const combineRunWork = (earlier: RunWork, later: RunWork): RunWork =>
  earlier.id === later.id ? { ...later, progress: uniteProgress(earlier.progress, later.progress) } : later;

export function withRunWork(stored: GameProgressRecord, { id, progress }: RunWork): GameProgressRecord | null {
  if (stored.id !== id) return null;
  const before = progressOf(stored);
  const after = uniteProgress(before, progress);
  if (JSON.stringify(after) === JSON.stringify(before)) return null;
  const { currentLessonID, percentage, finished } = after;
  return { ...stored, currentLessonID, percentage, finished, customData: JSON.stringify(statisticsOf(after)) };
}

/** Whether a run was started over: the user has played in a newer one, or had finished this one before that. */
export function isOver(run: GameProgressRecord, runs: readonly GameProgressRecord[]): boolean {
  const newer = runs.filter(({ id, createdAt }) => id !== run.id && createdAt > run.createdAt);
  // Two runs that were created together are one game, of which only one is played in.
  return newer.some((record) => run.finished || record.percentage);
}

export const chapterWorkSchema = z.object({
  /** For the record, where a new one is due. */
  id: z.string(),
  userId: z.string(),
  chapterId: z.string(),
  percentage: z.number(),
  finished: z.boolean(),
  parentViewedProductID: z.string(),
  customData: z.string(),
  grade: z.number().optional(),
});

export type ChapterWork = z.infer<typeof chapterWorkSchema>;

export type ChapterResult = Omit<ChapterWork, "userId" | "chapterId">;

const attemptIn = ({ customData }: Pick<ChapterResult, "customData">) =>
  numberOrZero(parseJSON(customData).currentAttempt);

/** A record counts in the run that it was made in, and a pass in later runs too. What has finished is never rewritten. */
export function withChapterWork(stored: ChapterResult | null, work: ChapterWork): ChapterResult | null {
  const { userId, chapterId, ...result } = work;
  if (!stored || !(stored.parentViewedProductID === work.parentViewedProductID || holdsPass(stored))) return result;
  // Another device may have used up more attempts, and failed.
  if (stored.finished || (attemptIn(stored) > attemptIn(work) && !holdsPass(work))) return null;
  return { ...result, id: stored.id };
}

export function combineChapterWork(earlier: ChapterWork, later: ChapterWork): ChapterWork {
  const result = withChapterWork(earlier, later);
  return result ? { ...later, ...result } : earlier;
}

export const resultOf = (record: GameProgressRecord): ChapterResult => ({
  id: record.id,
  percentage: record.percentage ?? 0,
  finished: record.finished ?? false,
  parentViewedProductID: record.parentViewedProductID ?? "",
  customData: record.customData ?? "",
});
