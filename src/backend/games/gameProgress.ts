import type { UnknownRecord } from "@/lib/json";
import { listOf, numberOrZero } from "@/lib/looseValues";
import { getUserEmail } from "../identity/currentUser";
import { createRecordKeeper, recordKey } from "../progress/memoryKeeper";
import { parseJSON } from "./gameSettings";
import {
  createViewedProductByUserProgress,
  type GameProgressRecord,
  getViewedProductByUserProgress,
  holdsPass,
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
  /** Who played it. The save may go out after they have signed out. */
  userId: string;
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

function asRun(record: GameProgressRecord): StoredRun {
  return {
    ...statisticsOf(parseJSON(record.customData)),
    viewedProduct: record,
    currentLessonID: record.currentLessonID ?? null,
    percentage: record.percentage ?? 0,
    finished: record.finished ?? false,
  };
}

type RunFields = Pick<GameProgressRecord, "id" | "percentage" | "finished" | "customData"> & {
  currentLessonID?: string;
};

type ChapterFields = Pick<GameProgressRecord, "percentage" | "finished" | "parentViewedProductID" | "customData"> & {
  grade?: number;
};

type ChapterSave = { userId: string; chapterId: string; fields: ChapterFields };

/** A record counts in the run that it was made in, and a pass in later runs too. */
const countsIn = (runId: string | null, record: Pick<ChapterFields, "parentViewedProductID" | "customData">) =>
  record.parentViewedProductID === runId || holdsPass(record);

/** A finished record that still counts is never rewritten. */
const isFinal = (record: Omit<ChapterFields, "grade">, { parentViewedProductID }: ChapterFields) =>
  record.finished && countsIn(parentViewedProductID, record);

const chapters = createRecordKeeper<ChapterSave>({
  async write({ userId, chapterId, fields }) {
    const stored = await getViewedProductByUserProgress(userId, chapterId);
    if (!stored || !countsIn(fields.parentViewedProductID, stored)) {
      await createViewedProductByUserProgress(userId, chapterId, "Lesson", fields);
    } else if (!stored.finished) {
      await updateViewedProductByUserProgress({ id: stored.id, ...fields });
    }
  },
  combine: (earlier, later) => (isFinal(earlier.fields, later.fields) ? earlier : later),
});

const runs = createRecordKeeper<RunFields>({
  async write(fields) {
    // The chapters' results go first, also those that failed earlier.
    await chapters.flush();
    await updateViewedProductByUserProgress(fields);
  },
  // Each save holds the whole run.
  combine: (_earlier, later) => later,
});

/** Runs a lookup in the game's turn, and completes its run with what has not been sent yet. */
async function readRun(gameId: string, lookUp: (email: string) => Promise<GameProgressRecord>): Promise<StoredRun> {
  const email = await getUserEmail();
  const key = recordKey(email, gameId);
  return runs.read(key, async () => {
    const record = await lookUp(email);
    // A write to an earlier run would make that the present one again.
    if (runs.unsent(key)?.id !== record.id) runs.forget(key);
    return asRun({ ...record, ...runs.unsent(key) });
  });
}

/** The user's present run of a game; the first call starts one. A failure rejects. */
export function loadGameProgress(gameId: string): Promise<StoredRun> {
  return readRun(
    gameId,
    async (email) =>
      (await getViewedProductByUserProgress(email, gameId)) ??
      createViewedProductByUserProgress(email, gameId, "InteractiveGame"),
  );
}

/** Earlier runs stay as they are. A failure rejects. */
export function startNewRun(gameId: string): Promise<StoredRun> {
  return readRun(gameId, (email) => createViewedProductByUserProgress(email, gameId, "InteractiveGame"));
}

/** A failure rejects. The progress still counts at the game's next opening, and is sent again then. */
export function saveGameProgress({ id, userId, productID }: GameProgressRecord, progress: RunProgress): Promise<void> {
  const { percentage, finished, currentLessonID } = progress;
  return runs.save(recordKey(userId, productID), {
    id,
    percentage,
    finished,
    customData: JSON.stringify(statisticsOf(progress)),
    ...(currentLessonID ? { currentLessonID } : {}),
  });
}

/** A failure rejects. The result still counts at the chapter's next reading, and is sent again then. */
export function saveChapterProgress(
  chapterId: string,
  { userId, parentId, timeElapsed, gameData }: ChapterOutcome,
): Promise<void> {
  const { progress, passed, grade } = gameData ?? {};
  const fields = {
    percentage: Math.round(numberOrZero(progress)) || 100,
    finished: Boolean(passed ?? true),
    parentViewedProductID: parentId,
    customData: JSON.stringify({ timeElapsed, ...gameData }),
    ...(typeof grade === "number" ? { grade } : {}),
  };
  return chapters.save(recordKey(userId, chapterId), { userId, chapterId, fields });
}

/** The user's result of a chapter, after the saves under way. Null when there is none; a failure rejects. */
export async function loadChapterCustomData(chapterId: string) {
  const email = await getUserEmail();
  const key = recordKey(email, chapterId);
  return chapters.read(key, async () => {
    const stored = await getViewedProductByUserProgress(email, chapterId);
    const unsent = chapters.unsent(key)?.fields;
    const result = unsent && !(stored && isFinal(stored, unsent)) ? unsent : stored;
    return result && { parentViewedProductID: result.parentViewedProductID, customData: parseJSON(result.customData) };
  });
}
