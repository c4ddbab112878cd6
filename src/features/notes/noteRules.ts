/*
 * Pure functions that fill, compare and merge the contents of a note. The merge is three-way:
 * `seen` is the common base, `stored` and `typed` are the two sides that grew from it, and each
 * field is settled by itself. Texts and key ideas are taken apart into lists that mergeLines
 * joins, while a title or one card's images come whole from one side.
 */
import type { NoteContent } from "@/backend/notes/noteContent";
import { mergeLines } from "./mergeLines";

type Ideas = NoteContent["keyIdeas"];
type Images = NoteContent["images"];

export type ImageSide = "frontImg" | "backImg";

/**
 * An empty title gives way to the item's title too, because of `||`; the other fields fall back
 * only on null or undefined.
 */
export const formValuesOf = (content: NoteContent | null | undefined, itemTitle: string): NoteContent => ({
  title: content?.title || itemTitle,
  body: content?.body ?? "",
  keyIdeas: content?.keyIdeas ?? [],
  summary: content?.summary ?? "",
  images: content?.images ?? {},
});

/**
 * Compares the JSON texts, so the order of keys counts, and a key set to undefined equals a
 * missing one.
 */
export const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Those fields of a note in which two others agree. */
export function sameFields(from: NoteContent, one: NoteContent, other: NoteContent): Partial<NoteContent> {
  const fields = Object.keys(from) as (keyof NoteContent)[];
  return Object.fromEntries(
    fields.flatMap((field) => (isSame(one[field], other[field]) ? [[field, from[field]]] : [])),
  );
}

/** The title starts out filled, and the images come from flash cards: neither makes a note. */
export function isEmptyNote({ body, keyIdeas, summary }: NoteContent): boolean {
  return body === "" && keyIdeas.length === 0 && summary === "";
}

export function withoutImage(images: NoteContent["images"], cardId: string, side: ImageSide): NoteContent["images"] {
  const entries = Object.entries(images).map(
    ([id, entry]) => [id, id === cardId ? { ...entry, [side]: undefined } : entry] as const,
  );
  // A card that has lost both sides leaves no entry behind.
  return Object.fromEntries(entries.filter(([, { frontImg, backImg }]) => frontImg || backImg));
}

/**
 * Splitting "" would give one empty line, which the merge would take for content.
 */
const linesOf = (text: string) => (text === "" ? [] : text.split(/\r?\n/));

function mergeTexts(seen: string, stored: string, typed: string): string {
  // An untouched text yields to the stored one, even where that has become empty.
  if (typed === seen) return stored;
  if (stored === seen || stored === typed) return typed;
  return mergeLines(linesOf(seen), linesOf(stored), linesOf(typed), [""]).join("\n");
}

function mergeIdeas(...sides: [seen: Ideas, stored: Ideas, typed: Ideas]): Ideas {
  const [seen = [], stored = [], typed = []] = sides.map((ideas) => ideas.map(({ value }) => value));
  return mergeLines(seen, stored, typed).map((value) => ({ value }));
}

function mergeImages(seen: Images, stored: Images, typed: Images): Images {
  const ids = Object.keys({ ...stored, ...typed });
  return Object.fromEntries(
    ids.flatMap((id) => {
      // A card that only the other device added is undefined in both `typed` and `seen`, so the
      // stored images are taken. Otherwise the typed side wins, and a card deleted there finds no
      // image and drops out.
      const image = (isSame(typed[id], seen[id]) ? stored : typed)[id];
      return image ? [[id, image]] : [];
    }),
  );
}

/** What the user made of the note that was `seen`, brought into the one that is stored by now. */
export function mergeNotes(seen: NoteContent, stored: NoteContent, typed: NoteContent): NoteContent {
  return {
    // Two titles do not read as one.
    title: typed.title === seen.title ? stored.title : typed.title,
    body: mergeTexts(seen.body, stored.body, typed.body),
    keyIdeas: mergeIdeas(seen.keyIdeas, stored.keyIdeas, typed.keyIdeas),
    summary: mergeTexts(seen.summary, stored.summary, typed.summary),
    images: mergeImages(seen.images, stored.images, typed.images),
  };
}
