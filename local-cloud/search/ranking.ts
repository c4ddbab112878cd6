import { plainWords } from "../text";
import type { SearchRecord } from "./searchRecords";

/** The records in which every word of the query begins a word; those that have them in the title come first. */
export function matchQuery(records: SearchRecord[], query: string): SearchRecord[] {
  const asked = plainWords(query);
  const countIn = (...texts: (string | null | undefined)[]) => {
    const words = plainWords(texts.join(" "));
    return asked.filter((start) => words.some((word) => word.startsWith(start))).length;
  };
  return records
    .filter((it) => countIn(it.title, it.subtitle, it.doctor, it.specialty, it.description) === asked.length)
    .sort((a, b) => countIn(b.title) - countIn(a.title));
}

/**
 * The items of the same specialty and the playlists that hold the item, the kinds taking turns. An item that is alone
 * in its specialty and in no playlist has none.
 */
export function relatedTo(item: SearchRecord, candidates: SearchRecord[], playlistIds: string[]): SearchRecord[] {
  const topic = plainWords(item.title ?? "").filter((word) => word.length > 5);
  const closeness = ({ title }: SearchRecord) => plainWords(title ?? "").filter((word) => topic.includes(word)).length;
  const related = candidates
    .filter(({ objectID }) => objectID !== item.objectID)
    .filter(({ type, id, specialty }) =>
      type === "Playlist" ? playlistIds.includes(id) : specialty && specialty === item.specialty,
    )
    .sort((a, b) => closeness(b) - closeness(a));
  const turnOf = (record: SearchRecord) => related.filter(({ type }) => type === record.type).indexOf(record);
  return related.toSorted((a, b) => turnOf(a) - turnOf(b));
}
