import { getProductData, type SuggestedItem, type SuggestedVideo } from "@/backend/ai/suggestedVideos";
import type { ProductKind } from "@/backend/catalog/ozmiProducts";
import { getStaticUrlImg } from "@/backend/storage/addresses";
import { present } from "@/lib/lists";

export interface VideoCard {
  title: string;
  /** Empty when the item has none. */
  picture: string;
  /** What a tap opens: for a lesson, its course. */
  kind: ProductKind | undefined;
  id: string | undefined;
}

/** Records and the AI service each have their own names for the kinds. */
const KIND_NAMES: [ProductKind, string[]][] = [
  ["Course", ["Course"]],
  ["Talk", ["Talk", "talks"]],
  ["Article", ["Article"]],
  ["Surgery", ["Surgery", "Qx", "qx", "surgery"]],
  ["Quiz", ["Quiz", "Dx", "dx"]],
  ["Webinar", ["Webinar", "WebinarScreen", "webinar"]],
];

const kindNamed = (name: string | null | undefined) => KIND_NAMES.find(([, names]) => names.includes(name ?? ""))?.[0];

function toCard(item: SuggestedItem | null): VideoCard | null {
  if (!item?.data) return null;
  const { data } = item;
  const title = data.title ?? "";
  if ("course" in data) {
    const { course } = data;
    return { title, picture: getStaticUrlImg(course?.desktop_img?.key), kind: "Course", id: course?.productId };
  }
  const kind = kindNamed(data.type) ?? kindNamed(item.type);
  return { title, picture: getStaticUrlImg(data.banner_mobile_img?.key), kind, id: data.id };
}

/** In the order given. A suggestion that leads to no record is left out. */
export async function loadVideoCards(videos: SuggestedVideo[]): Promise<VideoCard[]> {
  const items = await Promise.all(videos.map(({ source, ozmiID }) => getProductData(source, ozmiID)));
  return present(items.map(toCard));
}
