import { ignore } from "@/lib/errors";
import { warnAs } from "@/lib/log";
import {
  createViewedProduct,
  increaseViewedProduct,
  updateViewedProduct,
  viewedProductByUser,
} from "../generated/operations/progress";
import type { UpdateViewedProductInput } from "../generated/types";
import { getClient } from "../graphql/client";
import { createOnce } from "../graphql/repeatableWrites";
import { required } from "../graphql/required";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";
import { mostAdvanced } from "./mostAdvanced";
import { createRecordKeeper, recordKey } from "./recordKeeper";

/** A user's progress on one item. `current_minute` holds seconds, as a number or as text. */
export type ViewedProduct = ItemOf<RecordOf<typeof viewedProductByUser>>;

/** The reply of an update, which lacks `status`, `finished`, `percentage` and `grade`. */
export type UpdatedViewedProduct = RecordOf<typeof updateViewedProduct>;

export type ProgressKind = "Surgery" | "Talk" | "Webinar" | "Quiz" | "Course" | "Master" | "Lesson";

const VIDEO_KINDS: readonly ProgressKind[] = ["Surgery", "Talk", "Webinar"];

type Progress = Pick<UpdateViewedProductInput, "id" | "current_minute" | "percentage" | "finished">;

async function update(input: UpdateViewedProductInput): Promise<UpdatedViewedProduct> {
  const { data } = await getClient().graphql({ query: updateViewedProduct, variables: { input } });
  return required(data.updateViewedProduct);
}

const keeper = createRecordKeeper<Progress>({ write: update, combine: (earlier, later) => ({ ...earlier, ...later }) });

/** A write names only its record's id, and has to queue with the reads of that record's item. */
const keysById = new Map<string, string>();
const keyOf = (id: string) => keysById.get(id) ?? id;

/** Runs a lookup in the item's turn, and completes its record with what has not been sent yet. Null on failure. */
async function readRecord(productID: string, lookUp: (email: string) => Promise<ViewedProduct | null>) {
  try {
    const email = await getUserEmail();
    const key = recordKey(email, productID);
    return await keeper.read(key, async (): Promise<ViewedProduct | null> => {
      const record = await lookUp(email);
      if (!record) return null;
      keysById.set(record.id, key);
      return { ...record, ...keeper.unsent(key), id: record.id };
    });
  } catch {
    return null;
  }
}

/** Null when there is no record. A failure rejects, so that it never leads to a second record. */
async function findViewedProduct(email: string, productID: string): Promise<ViewedProduct | null> {
  const variables = { productID, userId: { eq: email } };
  const { data } = await getClient().graphql({ query: viewedProductByUser, variables });
  return mostAdvanced(data.viewedProductByUser.items);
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
  return { ...required(data?.createViewedProduct), files: null, class: null, currentLesson: null };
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

/** For a write whose failure the caller reports: `data` is then null. */
export function updateViewedProductByUser(
  input: UpdateViewedProductInput,
): Promise<{ data: UpdatedViewedProduct | null; error: unknown }> {
  return keeper
    .writeInTurn(keyOf(input.id), () => update(input))
    .then(
      (data) => ({ data, error: null }),
      (error: unknown) => ({ data: null, error }),
    );
}

/** For progress that is saved unseen. If the write fails, reads still show it and it is sent again. */
export function keepProgress(progress: Progress): void {
  keeper.save(keyOf(progress.id), progress).catch(warnAs("[progress] a save failed"));
}

/** For a read of many items' records, which must not overtake a save either. */
export const flushProgress = keeper.flush;
