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

/** How many letters go and come when one text becomes the other in a single edit. */
export function sizeOfEdit(from: string, to: string): number {
  const shortest = Math.min(from.length, to.length);
  let start = 0;
  while (start < shortest && from[start] === to[start]) start++;
  let end = 0;
  while (end < shortest - start && from.at(-1 - end) === to.at(-1 - end)) end++;
  return from.length + to.length - 2 * (start + end);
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

/** A text with a block of lines under it, unless they stand there already. */
export function append(text: string, block: string): string {
  if (holds(text, block)) return text;
  return text ? `${text}\n\n${block}` : block;
}

/** Neither text is lost. What was added to the text that they began with is put under the other. */
function joinTexts(seen: string, stored: string, typed: string): string {
  const bothAdd = stored.startsWith(seen) && typed.startsWith(seen);
  const adds = (text: string) => bothAdd || text.startsWith(`${seen}\n`);
  const addedTo = (text: string) => (adds(text) ? text.slice(seen.length) : text).trim();
  if (adds(stored) && !bothAdd) return append(typed, addedTo(stored));
  if (holds(addedTo(stored), addedTo(typed))) return stored;
  return holds(addedTo(typed), addedTo(stored)) ? typed : append(stored, addedTo(typed));
}

/** A change on one side counts, a deletion too. Undefined when both have changed. */
function changedSide<Side>(seen: Side, stored: Side, typed: Side): Side | undefined {
  if (isSame(typed, seen) || isSame(typed, stored)) return stored;
  return isSame(stored, seen) ? typed : undefined;
}

function cutAt(lines: string[], line: string) {
  const index = lines.indexOf(line);
  return index < 0 ? null : { above: lines.slice(0, index), below: lines.slice(index + 1) };
}

type MergeLines = (seen: string[], stored: string[], typed: string[]) => string[];

/** Lines that both sides have left alone part the changes from one another. `join` is for what both have changed. */
function mergeLines(join: MergeLines, ...[seen, stored, typed]: Parameters<MergeLines>): string[] {
  const merged: string[] = [];
  const mergeBlock: MergeLines = (...block) => changedSide(...block) ?? join(...block);
  let [was, there, here] = [seen, stored, typed];
  for (const line of seen) {
    const [before, theirs, own] = [cutAt(was, line), cutAt(there, line), cutAt(here, line)];
    if (line.trim() === "" || !before || !theirs || !own) continue;
    merged.push(...mergeBlock(before.above, theirs.above, own.above), line);
    [was, there, here] = [before.below, theirs.below, own.below];
  }
  return [...merged, ...mergeBlock(was, there, here)];
}

const joinLines: MergeLines = (seen, stored, typed) =>
  joinTexts(seen.join("\n"), stored.join("\n"), typed.join("\n")).split("\n");

const mergeTexts = (seen: string, stored: string, typed: string) =>
  changedSide(seen, stored, typed) ??
  mergeLines(joinLines, seen.split("\n"), stored.split("\n"), typed.split("\n")).join("\n");

/** The user's stay in their places, for one of them may be under the cursor. */
const joinIdeas: MergeLines = (seen, stored, typed) => {
  const own = typed.filter((idea) => !seen.includes(idea) || stored.includes(idea));
  const theirs = stored.filter((idea) => !seen.includes(idea) && !typed.includes(idea));
  return own.length + theirs.length === stored.length && own.every((idea) => stored.includes(idea))
    ? stored
    : [...own, ...theirs];
};

function mergeIdeas(...sides: [seen: Ideas, stored: Ideas, typed: Ideas]): Ideas {
  const [seen = [], stored = [], typed = []] = sides.map((ideas) => ideas.map(({ value }) => value));
  return mergeLines(joinIdeas, seen, stored, typed).map((value) => ({ value }));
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
