import { z } from "zod";
import { differences } from "@/lib/differences";
import { ignore } from "@/lib/errors";
import { laterOf, present } from "@/lib/lists";
import { warnAs } from "@/lib/log";
import { numberOrZero } from "@/lib/looseValues";
import { createTurnsByKey } from "@/lib/turns";
import {
  createViewedProduct,
  getProgress,
  increaseViewedProduct,
  updateViewedProduct,
  viewedProductByUser,
} from "../generated/operations/progress";
import type { ModelViewedProductConditionInput, UpdateViewedProductInput } from "../generated/types";
import { getClient } from "../graphql/client";
import { createRecentWrites } from "../graphql/recentWrites";
import { createOnce } from "../graphql/repeatableWrites";
import { required } from "../graphql/required";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";
import { mostAdvanced } from "./mostAdvanced";
import { createRecordKeeper, recordKey } from "./recordKeeper";

/** A user's progress on one item. `current_minute` holds seconds, as a number or as text. */
export type ViewedProduct = ItemOf<RecordOf<typeof viewedProductByUser>>;

export type ProgressKind = "Surgery" | "Talk" | "Webinar" | "Quiz" | "Course" | "Master" | "Lesson";

const VIDEO_KINDS: readonly ProgressKind[] = ["Surgery", "Talk", "Webinar"];

type StoredRecord = RecordOf<typeof getProgress>;
type StoredProgress = Pick<StoredRecord, "id" | "current_minute" | "percentage" | "finished"> &
  Partial<Pick<StoredRecord, "currentLessonID">>;

const changeSchema = z.object({
  id: z.string(),
  finished: z.boolean().nullable().optional(),
  percentage: z.number().nullable().optional(),
  current_minute: z.union([z.string(), z.number()]).nullable().optional(),
  /** A diploma's lesson that the user has reached. */
  currentLessonID: z.string().nullable().optional(),
  /** The diploma's lessons in their order. */
  lessonOrder: z.array(z.string()).optional(),
  /** The positions, in seconds, that this device has read or sent. */
  seen: z.array(z.number()),
});

type ProgressChange = z.infer<typeof changeSchema>;

/** By id, the records that this run has read: a write names only its record's id. */
const known = new Map<string, { key: string; seen: number }>();

const positionOf = ({ current_minute }: Partial<Pick<ViewedProduct, "current_minute">>) => numberOrZero(current_minute);

/** What is finished stays finished, the newest position wins, and what a diploma's student has reached stays reached. */
export function withProgress(stored: StoredProgress, change: ProgressChange, late: boolean): StoredProgress | null {
  const { finished, percentage, current_minute, seen } = change;
  // Another device has played on since, and the user with it.
  const overtaken = late && !seen.includes(positionOf(stored));
  const next = { ...stored, ...(finished && { finished }) };
  if (change.currentLessonID) {
    next.currentLessonID = laterOf(change.lessonOrder ?? [], stored.currentLessonID, change.currentLessonID);
  }
  if (current_minute === undefined)
    next.percentage = Math.max(percentage ?? 0, stored.percentage ?? 0) || stored.percentage;
  else if (!overtaken) Object.assign(next, { current_minute, percentage });
  return Object.keys(differences(stored, next)).length > 0 ? next : null;
}

async function update(input: UpdateViewedProductInput, condition?: ModelViewedProductConditionInput): Promise<void> {
  const { data } = await getClient().graphql({ query: updateViewedProduct, variables: { input, condition } });
  required(data.updateViewedProduct);
}

const readById = async (id: string): Promise<StoredRecord | null> =>
  (await getClient().graphql({ query: getProgress, variables: { id } })).data.getViewedProduct;

const keeper = createRecordKeeper<ProgressChange, StoredProgress>({
  name: "progress",
  schema: changeSchema,
  combine: (earlier, later) => ({
    ...earlier,
    ...later,
    finished: earlier.finished || later.finished,
    ...(earlier.currentLessonID && {
      currentLessonID: laterOf(later.lessonOrder ?? [], earlier.currentLessonID, later.currentLessonID),
    }),
    seen: [...earlier.seen, positionOf(earlier), ...later.seen],
  }),
  latest: ({ id }) => readById(id),
  merge: (stored, change, late) => stored && withProgress(stored, change, late),
  async write(merged, stored) {
    await update({ ...(stored && differences(stored, merged)), id: merged.id });
    const record = known.get(merged.id);
    if (record) record.seen = positionOf(merged);
  },
});

/** Only one opening at a time may find that an item has no record, and create it. */
const openings = createTurnsByKey();
const created = createRecentWrites<ViewedProduct>();
const changed = createRecentWrites<Changes>();

/** What an index holds of a user's records of one item, brought up to what was confirmed since. */
function caughtUp<Listed extends { id: string }>(key: string, listed: readonly Listed[]) {
  const records = listed.length > 0 ? listed : present([created.get(key)]);
  return records.map((record) => ({ ...record, ...changed.get(record.id) }));
}

/** Runs a lookup in the item's turn, and lays the user's own work over its record. Null on failure. */
async function readRecord(productID: string, lookUp: (email: string) => Promise<ViewedProduct | null>) {
  try {
    const email = await getUserEmail();
    const key = recordKey(email, productID);
    return await openings(key, () =>
      keeper.read(key, async () => {
        const record = await lookUp(email);
        if (record) known.set(record.id, { key, seen: positionOf(record) });
        return record;
      }),
    );
  } catch {
    return null;
  }
}

/** Null when there is no record. A failure rejects, so that it never leads to a second record. */
async function findViewedProduct(email: string, productID: string): Promise<ViewedProduct | null> {
  const variables = { productID, userId: { eq: email } };
  const { data } = await getClient().graphql({ query: viewedProductByUser, variables });
  return mostAdvanced(caughtUp(recordKey(email, productID), data.viewedProductByUser.items));
}

async function createViewedProductByUser(
  email: string,
  productID: string,
  productType: ProgressKind,
): Promise<ViewedProduct> {
  const position = VIDEO_KINDS.includes(productType) ? { current_minute: "0", percentage: 0 } : {};
  const input = {
    userId: email,
    productID,
    productType,
    finished: false,
    type: "ViewedProduct",
    views: 1,
    ...position,
  };
  const { data } = await createOnce(createViewedProduct, { input });
  const record = { ...required(data?.createViewedProduct), files: null, class: null, currentLesson: null };
  created.add(recordKey(email, productID), record);
  return record;
}

/** Null when there is no record or the read fails. */
export function getViewedProductByUser(productID: string): Promise<ViewedProduct | null> {
  return readRecord(productID, (email) => findViewedProduct(email, productID));
}

/** Counts an opening of the item and gives its record, which is created the first time. Null on failure. */
export function initViewedProductByUser(productID: string, kind: ProgressKind): Promise<ViewedProduct | null> {
  return readRecord(productID, async (email) => {
    const find = () => findViewedProduct(email, productID);
    const record = await find();
    // A creation that fails may have been stored all the same, now or by an earlier try.
    if (!record) return createViewedProductByUser(email, productID, kind).catch(find);
    // The count is no reason to keep the user waiting, or to lose the progress of this opening.
    getClient()
      .graphql({ query: increaseViewedProduct, variables: { id: record.id } })
      .catch(ignore);
    return record;
  });
}

/** `classID` is the class that an application is made for. */
type Changes = Partial<Omit<StoredRecord, "id">> & { classID?: string };

/**
 * For work that its caller waits for. `change` makes the write from the record as it is by then, or gives null to leave
 * that alone. Gives the record as it ends. A failure rejects.
 */
export async function updateViewedProductByUser(
  id: string,
  change: (stored: StoredRecord) => Changes | null,
): Promise<StoredRecord> {
  return keeper.inTurn(required(known.get(id)).key, async () => {
    const stored = required(await readById(id));
    const changes = change(stored);
    if (!changes) return stored;
    // The office may decide at this very moment, and its status counts. A stored null exists, and yet is none: so the
    // condition is that no text stands there.
    const undecided = stored.status === null ? { not: { status: { gt: " " } } } : { status: { eq: stored.status } };
    await update({ ...changes, id }, changes.status ? undecided : undefined);
    changed.add(id, { ...changed.get(id), ...changes });
    return { ...stored, ...changes };
  });
}

async function save(progress: Omit<ProgressChange, "seen">): Promise<void> {
  const { key, seen } = required(known.get(progress.id));
  await keeper.save(key, { ...progress, seen: [seen] });
}

/** For progress that is saved unseen. Reads show it at once, and it is sent again until it is stored. */
export const keepProgress = (progress: Omit<ProgressChange, "seen">): void =>
  void save(progress).catch(warnAs("[progress] a save failed"));

/** A user's records of one item as a list holds them, with the user's own later work laid over them. */
export function withOwnProgress(email: string, productID: string, listed: readonly StoredProgress[]): StoredProgress[] {
  const key = recordKey(email, productID);
  return caughtUp(key, listed).map((record) => keeper.lay(key, record));
}
