import { isProductKind, type ProductKind, searchRecordId } from "../../src/backend/catalog/ozmiProducts";
import type { S3Object, StoredArticle, StoredPlaylist, StoredProduct } from "../../src/backend/generated/records";
import type { Cloud } from "../cloud";
import { imageAddress } from "../images/address";

/** The fields that the kinds of item have between them. */
type Item = Pick<StoredProduct, "id" | "createdAt"> &
  Partial<StoredProduct & StoredArticle & Pick<StoredPlaylist, "description" | "thumbnail_img">>;

export type SearchRecord = ReturnType<typeof toSearchRecord>;

function toSearchRecord(cloud: Cloud, type: ProductKind, item: Item) {
  const picture = (reference?: S3Object | null) =>
    reference?.key ? { key: reference.key, url: imageAddress(cloud, reference.key) } : null;
  const isArticle = type === "Article";
  return {
    objectID: searchRecordId(type, item.id),
    id: item.id,
    type,
    status: item.status,
    title: item.title,
    subtitle: item.subtitle,
    doctor: item.doctor ?? item.author,
    specialty: item.specialty,
    // The app hides an article's description when it is this word.
    description: isArticle ? item.abstract || "nulo" : (item.desc ?? item.description),
    date: isArticle ? articleDate(item) : undefined,
    version: item.version,
    likes: item.likes,
    views: item.views,
    createdAt: item.createdAt,
    feed_mobile_img: picture(item.feed_mobile_img),
    square_thumbnail: picture(item.square_thumbnail),
    thumbnail_img: picture(item.thumbnail_img),
  };
}

/** The list of articles shows this text as it is, in a narrow column. */
function articleDate({ date, createdAt }: Item): string {
  const day = new Date(Date.parse(date ?? "") || createdAt);
  return day.toLocaleDateString("es-MX", { day: "numeric", month: "short", year: "numeric", timeZone: "UTC" });
}

/** The index, newest first. It is read from the records each time, so it is never behind them. */
export function searchRecords(cloud: Cloud): SearchRecord[] {
  const { records } = cloud;
  const index = (type: ProductKind, items: Item[]) => items.map((item) => toSearchRecord(cloud, type, item));
  return [
    ...index("Surgery", records.all("Surgery")),
    ...index("Talk", records.all("Talk")),
    ...index("Quiz", records.all("Quiz")),
    ...index("Article", records.all("Article")),
    ...index("Playlist", records.all("Playlist", { status: 1 })),
    ...records.all("Course").map((course) => toSearchRecord(cloud, "Course", { ...course, id: course.productId })),
    ...records.all("Product").flatMap((product) => (isProductKind(product.type) ? index(product.type, [product]) : [])),
  ].sort((a, b) => b.createdAt.localeCompare(a.createdAt));
}
