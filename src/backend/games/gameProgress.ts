import { randomUUID } from "expo-crypto";
import { differences } from "@/lib/differences";
import type { UnknownRecord } from "@/lib/json";
import { present, uniqueById } from "@/lib/lists";
import { numberOrZero } from "@/lib/looseValues";
import { createTurnsByKey } from "@/lib/turns";
import { createRecentWrites } from "../graphql/recentWrites";
import { getUserEmail } from "../identity/currentUser";
import { createRecordKeeper, recordKey } from "../progress/recordKeeper";
import { parseJSON } from "./gameSettings";
import {
  type ChapterResult,
  type ChapterWork,
  chapterWorkSchema,
  combineChapterWork,
  combineRunWork,
  isOver,
  progressOf,
  type RunProgress,
  type RunWork,
  resultOf,
  runWorkSchema,
  withChapterWork,
  withRunWork,
} from "./gameWork";
import {
  createViewedProductByUserProgress,
  type GameProgressRecord,
  getProgressRecord,
  getViewedProductByUserProgress,
  presentRecord,
  updateViewedProductByUserProgress,
} from "./progressRecords";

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

/** The ids of the chapter records that were just made, which an index may not show yet. */
const made = createRecentWrites<string>();

const chapters = createRecordKeeper<ChapterWork, ChapterResult>({
  name: "chapters",
  schema: chapterWorkSchema,
  combine: combineChapterWork,
  async latest({ id, userId, chapterId }) {
    const [own, all] = await Promise.all([
      getProgressRecord(made.get(recordKey(userId, chapterId)) ?? id),
      getViewedProductByUserProgress(userId, chapterId),
    ]);
    const record = own ?? presentRecord(all);
    return record && resultOf(record);
  },
  merge: withChapterWork,
  async write(result, stored, { userId, chapterId }) {
    if (result.id === stored?.id) return updateViewedProductByUserProgress(result);
    await createViewedProductByUserProgress(userId, chapterId, "Lesson", result);
    made.add(recordKey(userId, chapterId), result.id);
  },
});

const runs = createRecordKeeper<RunWork, GameProgressRecord>({
  name: "runs",
  schema: runWorkSchema,
  combine: combineRunWork,
  async latest({ id, userId, productID }) {
    const [run, all] = await Promise.all([getProgressRecord(id), getViewedProductByUserProgress(userId, productID)]);
    // A write to an earlier run would make that the present one again.
    return run && !isOver(run, all) ? run : null;
  },
  merge: (stored, work) => stored && withRunWork(stored, work),
  async write(run, stored) {
    // The chapters' results go first, also those that failed earlier.
    await chapters.flush();
    await updateViewedProductByUserProgress({ ...(stored && differences(stored, run)), id: run.id });
  },
});

/** Only one opening at a time may find that there is no run, and start one. */
const openings = createTurnsByKey();
const started = createRecentWrites<GameProgressRecord>();

async function readRun(
  gameId: string,
  lookUp: (email: string) => Promise<GameProgressRecord | null>,
): Promise<StoredRun> {
  const email = await getUserEmail();
  const key = recordKey(email, gameId);
  return openings(key, async () => {
    const found = await runs.read(key, () => lookUp(email));
    const run = found ?? (await createViewedProductByUserProgress(email, gameId, "InteractiveGame"));
    if (!found) started.add(key, run);
    return { ...progressOf(run), viewedProduct: run };
  });
}

/** The user's present run of a game; the first call starts one. A failure rejects. */
export function loadGameProgress(gameId: string): Promise<StoredRun> {
  return readRun(gameId, async (email) => {
    const listed = await getViewedProductByUserProgress(email, gameId);
    return presentRecord(uniqueById([...listed, ...present([started.get(recordKey(email, gameId))])]));
  });
}

/** Earlier runs stay as they are. A failure rejects. */
export function startNewRun(gameId: string): Promise<StoredRun> {
  return readRun(gameId, async () => {
    // The old run's end, sent after the new run has begun, would make that the present one again.
    await runs.flush();
    return null;
  });
}

/** A failure rejects. The progress still counts at the game's next opening, and is sent again. */
export function saveGameProgress({ id, userId, productID }: GameProgressRecord, progress: RunProgress): Promise<void> {
  return runs.save(recordKey(userId, productID), { id, userId, productID, progress });
}

/** A failure rejects. The result still counts at the chapter's next reading, and is sent again. */
export function saveChapterProgress(
  chapterId: string,
  { userId, parentId, timeElapsed, gameData }: ChapterOutcome,
): Promise<void> {
  const { progress, passed, grade } = gameData ?? {};
  return chapters.save(recordKey(userId, chapterId), {
    id: randomUUID(),
    userId,
    chapterId,
    percentage: Math.round(numberOrZero(progress)) || 100,
    finished: Boolean(passed ?? true),
    parentViewedProductID: parentId,
    customData: JSON.stringify({ timeElapsed, ...gameData }),
    ...(typeof grade === "number" ? { grade } : {}),
  });
}

/** The user's result of a chapter, with what is not stored yet. Null when there is none; a failure rejects. */
export async function loadChapterCustomData(chapterId: string) {
  const email = await getUserEmail();
  const key = recordKey(email, chapterId);
  const stored = await chapters.read(key, async () => {
    const record = presentRecord(await getViewedProductByUserProgress(email, chapterId));
    return record && resultOf(record);
  });
  const result = stored ?? chapters.lay(key, null);
  return result && { parentViewedProductID: result.parentViewedProductID, customData: parseJSON(result.customData) };
}
