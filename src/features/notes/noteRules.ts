import type { NoteContent } from "@/backend/notes/noteContent";

export type ImageSide = "frontImg" | "backImg";

export function formValuesOf(content: NoteContent | null | undefined, itemTitle: string): NoteContent {
  return { body: "", keyIdeas: [], summary: "", images: {}, ...content, title: content?.title || itemTitle };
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

const joinTexts = (stored: string, typed: string) =>
  typed.includes(stored) ? typed : `${stored}\n\n${typed}`.trimEnd();

/** A stored note that turned up late, followed by what the user wrote without having seen it. */
export function joinNotes(stored: NoteContent, typed: NoteContent, itemTitle: string): NoteContent {
  const isNew = ({ value }: { value: string }) => !stored.keyIdeas.some((idea) => idea.value === value);
  return {
    title: typed.title === itemTitle ? stored.title || itemTitle : typed.title,
    body: joinTexts(stored.body, typed.body),
    keyIdeas: [...stored.keyIdeas, ...typed.keyIdeas.filter(isNew)],
    summary: joinTexts(stored.summary, typed.summary),
    images: { ...stored.images, ...typed.images },
  };
}
