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

interface Match {
  /** The places of one line in two texts. */
  was: number;
  is: number;
  above?: Match;
}

/** What a text has under each line of `seen` that still stands in it, by that line's place. At -1 is what stands above. */
function linesUnder(seen: string[], text: string[]): Map<number, string[]> {
  const places = new Map<string, number[]>();
  for (const [is, line] of text.entries()) places.set(line, [is, ...(places.get(line) ?? [])]);
  // The end of the longest common run, of the next shorter one and so on, each as high in the text as it can stand.
  const runs: Match[] = [{ was: -1, is: -1 }];
  for (const [was, line] of seen.entries()) {
    let length = runs.length;
    for (const is of places.get(line) ?? []) {
      while ((runs[length - 1]?.is ?? -1) >= is) length--;
      runs[length] = { was, is, above: runs[length - 1] };
    }
  }
  const under = new Map<number, string[]>();
  let end = text.length;
  for (let match = runs.at(-1); match; match = match.above) {
    under.set(match.was, text.slice(match.is + 1, end));
    end = match.is;
  }
  return under;
}

const holds = (lines: string[], part: string[]) =>
  lines.some((_line, start) => part.every((line, index) => line === lines[start + index]));

/** What two devices wrote in the same places, one under the other. A text that is merged again adds nothing. */
function joinAdded(ones: string[][], others: string[][], parting: string[]): string[] {
  const [one, other] = [ones.flat(), others.flat()];
  if (holds(one, other)) return one;
  if (holds(other, one)) return other;
  return ones.flatMap((above, place) => {
    const below = others[place] ?? [];
    return [...above, ...(above.at(-1) && below[0] ? parting : []), ...below];
  });
}

/** A line that either side has deleted or corrected goes, and what either has written stays. */
function mergeLines(seen: string[], one: string[], other: string[], parting: string[] = []): string[] {
  const [underOne, underOther] = [linesUnder(seen, one), linesUnder(seen, other)];
  const merged: string[][] = [];
  // What was written under the last line that both still have.
  let ones = [underOne.get(-1) ?? []];
  let others = [underOther.get(-1) ?? []];
  for (const [place, line] of seen.entries()) {
    const [below, otherBelow] = [underOne.get(place), underOther.get(place)];
    if (below && otherBelow) {
      merged.push(joinAdded(ones, others, parting), [line]);
      [ones, others] = [[], []];
    }
    ones.push(below ?? []);
    others.push(otherBelow ?? []);
  }
  return [...merged.flat(), ...joinAdded(ones, others, parting)];
}

const linesOf = (text: string) => (text === "" ? [] : text.split(/\r?\n/));

function mergeTexts(seen: string, stored: string, typed: string): string {
  if (typed === seen) return stored;
  if (stored === seen || stored === typed) return typed;
  return mergeLines(linesOf(seen), linesOf(stored), linesOf(typed), [""]).join("\n");
}

/** The user's own come first, for one of them may be under the cursor. */
function mergeIdeas(...sides: [seen: Ideas, stored: Ideas, typed: Ideas]): Ideas {
  const [seen = [], stored = [], typed = []] = sides.map((ideas) => ideas.map(({ value }) => value));
  return mergeLines(seen, typed, stored).map((value) => ({ value }));
}

function mergeImages(seen: Images, stored: Images, typed: Images): Images {
  const ids = Object.keys({ ...stored, ...typed });
  return Object.fromEntries(
    ids.flatMap((id) => {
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
