/*
 * Gathers the item, its recommendations and the user's own records into a single state for the
 * video screen. The item and the recommendations are requested independently, while the records
 * wait until the item is known to exist. Only the item can make the screen fail; the other two
 * fall back to empty values. The result is one of four states, and `detail` is present only in
 * "ready".
 */
import type { VideoItem } from "@/backend/catalog/items";
import { ozmiProducts } from "@/backend/catalog/ozmiProducts";
import { authModeFor } from "@/backend/graphql/authMode";
import { getUserLikeByProduct, type UserLike } from "@/backend/likes/userLike";
import { initViewedProductByUser, type ViewedProduct } from "@/backend/progress/viewedProducts";
import { getStreamUrl } from "@/backend/storage/addresses";
import { useUser } from "@/session/UserContext";
import { useRequest } from "@/ui/useRequest";
import { fetchRecommendations, type Recommendations } from "../recommendations/fetchRecommendations";
import { VIDEO_KINDS, type VideoKind } from "./videoKinds";

type UserRecords = { viewedProduct: ViewedProduct | null; userLike: UserLike | null };

export type VideoDetail = UserRecords & {
  kind: VideoKind;
  item: VideoItem;
  /** Empty for an item without a video. */
  stream: string;
  webPath: string;
  suggestions: Recommendations;
};

type State =
  | { status: "loading" | "missing" }
  | { status: "failed"; retry: () => void }
  | { status: "ready"; detail: VideoDetail };

const NO_RECORDS: UserRecords = { viewedProduct: null, userLike: null };

/**
 * Both reads run side by side, and if one rejects, neither result is used.
 */
async function fetchUserRecords(id: string, kind: VideoKind): Promise<UserRecords> {
  const [viewedProduct, userLike] = await Promise.all([
    initViewedProductByUser(id, kind),
    getUserLikeByProduct(id, kind),
  ]);
  return { viewedProduct, userLike };
}

/** Everything that the screen of one video item shows. The caller mounts anew for another item. */
export function useVideoDetail(kind: VideoKind, id: string): State {
  const { userIsLogged, loadingUserData } = useUser();
  const { read, sameForGuests } = VIDEO_KINDS[kind];
  // For a surgery this is true from the start, so signing in does not change it. For a talk or
  // webinar it turns from false to true at sign-in.
  const fullAccess = sameForGuests || userIsLogged;

  const item = useRequest(() => read(id, authModeFor(userIsLogged)), fullAccess);
  // A guest on a talk or webinar gets an empty list without a request.
  const related = useRequest(async () => (fullAccess ? fetchRecommendations(kind, id) : []), fullAccess).outcome;
  // A link can name any id, and a record made for another kind of item would be taken for that item's own.
  const keepsRecords = userIsLogged && item.outcome.status === "loaded" && Boolean(item.outcome.value);
  const records = useRequest(async () => (keepsRecords ? fetchUserRecords(id, kind) : NO_RECORDS), keepsRecords);

  // Tested first, so a failed item offers its retry at once, whatever the other requests are
  // doing.
  if (item.outcome.status === "failed") return { status: "failed", retry: item.retry };
  // Recommendations are absent from this test on purpose: the page appears without them and their
  // list carries its own `loading` flag.
  if (item.outcome.status === "loading" || records.outcome.status === "loading" || loadingUserData) {
    return { status: "loading" };
  }
  if (!item.outcome.value) return { status: "missing" };

  // Failed records count as no records, so the video still plays, only without a stored position
  // or like.
  const own = records.outcome.status === "loaded" ? records.outcome.value : NO_RECORDS;
  const detail: VideoDetail = {
    ...own,
    kind,
    item: item.outcome.value,
    stream: getStreamUrl(item.outcome.value.video?.id),
    webPath: ozmiProducts[kind].path + id,
    suggestions: {
      recommendations: related.status === "loaded" ? related.value : [],
      loading: related.status === "loading",
    },
  };
  return { status: "ready", detail };
}
