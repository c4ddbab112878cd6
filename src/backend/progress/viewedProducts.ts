import { ignore } from "@/lib/errors";
import {
  createViewedProduct,
  increaseViewedProduct,
  updateViewedProduct,
  viewedProductByUser,
} from "../generated/operations/progress";
import type { UpdateViewedProductInput } from "../generated/types";
import { getClient } from "../graphql/client";
import { required } from "../graphql/required";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";

/** A user's progress on one item. `current_minute` holds seconds, as a number or as text. */
export type ViewedProduct = ItemOf<RecordOf<typeof viewedProductByUser>>;

/** The reply of an update, which lacks `status`, `finished`, `percentage` and `grade`. */
export type UpdatedViewedProduct = RecordOf<typeof updateViewedProduct>;

export type ProgressKind = "Surgery" | "Talk" | "Webinar" | "Quiz" | "Course" | "Master" | "Lesson";

const VIDEO_KINDS: readonly ProgressKind[] = ["Surgery", "Talk", "Webinar"];

/** Null when there is no record. A failure rejects, for callers that must tell the two apart. */
async function findViewedProduct(email: string, productID: string): Promise<ViewedProduct | null> {
  const variables = { productID, userId: { eq: email } };
  const { data } = await getClient().graphql({ query: viewedProductByUser, variables });
  return data.viewedProductByUser.items[0] ?? null;
}

/** Null when there is no record or the read fails. */
export async function getViewedProductByUser(productID: string): Promise<ViewedProduct | null> {
  try {
    return await findViewedProduct(await getUserEmail(), productID);
  } catch {
    return null;
  }
}

/** Null on failure. */
async function createViewedProductByUser(
  email: string,
  productID: string,
  productType: ProgressKind,
): Promise<ViewedProduct | null> {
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
  try {
    const { data } = await getClient().graphql({ query: createViewedProduct, variables: { input } });
    return { ...required(data.createViewedProduct), files: null, class: null, currentLesson: null };
  } catch {
    return null;
  }
}

/** Counts an opening of the item and gives its record, which is created the first time. Null on failure. */
export async function initViewedProductByUser(productID: string, kind: ProgressKind): Promise<ViewedProduct | null> {
  try {
    const email = await getUserEmail();
    const record = await findViewedProduct(email, productID);
    if (!record) return await createViewedProductByUser(email, productID, kind);
    // An uncounted opening is no reason to lose the progress made during it.
    await getClient()
      .graphql({ query: increaseViewedProduct, variables: { id: record.id } })
      .catch(ignore);
    return record;
  } catch {
    return null;
  }
}

/** `data` is null when the write failed. */
export async function updateViewedProductByUser(
  input: UpdateViewedProductInput,
): Promise<{ data: UpdatedViewedProduct | null; error: unknown }> {
  try {
    const { data } = await getClient().graphql({ query: updateViewedProduct, variables: { input } });
    return { data: required(data.updateViewedProduct), error: null };
  } catch (error) {
    return { data: null, error };
  }
}
