import type { NoteContent } from "@/backend/notes/noteContent";

type Ideas = NoteContent["keyIdeas"];
type Images = NoteContent["images"];

export type ImageSide = "frontImg" | "backImg";

export const formValuesOf = (content: NoteContent | null | undefined, itemTitle: string): NoteContent => ({
  title: content?.title || itemTitle,
  body: content?.body ?? "",
  keyIdeas: content?.keyIdeas ?? [],
  summary: content?.summary ?? "",
  images: content?.images ?? {},
});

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
  return Object.fromEntries(entries.filter(([, { frontImg, backImg }]) => frontImg || backImg));
}

/** Only as whole lines: "5 mg" is not in "25 mg". */
const holds = (text: string, part: string) => part === "" || `\n${text}\n`.includes(`\n${part}\n`);

/** Neither text is lost. What both have added to the text they began with is put one below the other. */
function joinTexts(seen: string, stored: string, typed: string): string {
  const isExtended = seen !== "" && stored.startsWith(seen) && typed.startsWith(seen);
  const addedTo = (text: string) => (isExtended ? text.slice(seen.length).trim() : text);
  if (holds(addedTo(stored), addedTo(typed))) return stored;
  return holds(addedTo(typed), addedTo(stored)) ? typed : `${stored}\n\n${addedTo(typed)}`;
}

/** A change on one side counts, a deletion too. */
function mergeTexts(seen: string, stored: string, typed: string): string {
  if (typed === seen) return stored;
  return stored === seen ? typed : joinTexts(seen, stored, typed);
}

function mergeIdeas(seen: Ideas, stored: Ideas, typed: Ideas): Ideas {
  const holds = (ideas: Ideas, value: string) => ideas.some((idea) => idea.value === value);
  if (seen.every(({ value }, index) => stored[index]?.value === value) && seen.length === stored.length) return typed;
  return [
    ...stored.filter(({ value }) => !holds(seen, value) || holds(typed, value)),
    ...typed.filter(({ value }) => !holds(seen, value) && !holds(stored, value)),
  ];
}

function mergeImages(seen: Images, stored: Images, typed: Images): Images {
  const isSame = (id: string) => JSON.stringify(typed[id]) === JSON.stringify(seen[id]);
  const ids = Object.keys({ ...stored, ...typed });
  return Object.fromEntries(
    ids.flatMap((id) => {
      const image = (isSame(id) ? stored : typed)[id];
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
