import { flattenBlock, type RichBlock } from "@/features/interactive-kit/markdown/gameMarkdown";
import { type Block, escapedNewlinesToBreaks, parseMarkdown, type Run } from "@/lib/markdown";

/** `start` is the place of its first character among all those of the caption. Line breaks have no place. */
export type CaptionRun = Run & { characters: string[]; start: number };

export type CaptionBlock =
  | { kind: RichBlock["kind"]; prefix?: string; runs: CaptionRun[] }
  /** The first row is the header. */
  | { kind: "table"; rows: CaptionRun[][][] };

export interface Caption {
  blocks: CaptionBlock[];
  /** How many characters there are to light. */
  length: number;
  /** Lists and tables get more room. */
  tall: boolean;
}

/** Authors start a bullet with a dash between blanks, also in the middle of a line. */
function normalizeCaption(text: string): string {
  return escapedNewlinesToBreaks(text).replace(/\s+-\s+/g, "\n- ");
}

/** A list item's prefix and text, with a task box at its start taking the place of the prefix. */
function extractTaskMarker({ prefix = "", runs }: RichBlock): { prefix: string; runs: Run[] } {
  const [first, ...rest] = runs;
  const box = first && /^ *\[([ xX])\]\s+/.exec(first.text);
  if (!box) return { prefix: `${prefix.trim()} `, runs };
  return { prefix: box[1] === " " ? "☐ " : "☑ ", runs: [{ ...first, text: first.text.slice(box[0].length) }, ...rest] };
}

/** An accent stays with its letter, and the halves of an emoji with each other. */
const charactersOf = (text: string) => text.match(/\P{M}\p{M}*/gu) ?? [];

export function parseComicBlocks(text: string): Caption {
  let length = 0;
  const numbered = (runs: Run[]): CaptionRun[] =>
    runs
      .flatMap((run) => run.text.split(/(\n)/).map((piece) => ({ ...run, text: piece })))
      .map((run) => {
        const placed = { ...run, characters: run.text === "\n" ? [] : charactersOf(run.text), start: length };
        length += placed.characters.length;
        return placed;
      });

  const read = (block: Block): CaptionBlock[] => {
    if (block.kind === "quote") return block.blocks.flatMap(read);
    if (block.kind === "table") {
      return [{ kind: "table", rows: [block.header, ...block.rows].map((row) => row.map(numbered)) }];
    }
    return flattenBlock(block).map((flat) => {
      const { prefix, runs } = flat.kind === "listItem" ? extractTaskMarker(flat) : flat;
      return { kind: flat.kind, prefix, runs: numbered(runs) };
    });
  };

  const blocks = parseMarkdown(normalizeCaption(text)).flatMap(read);
  return { blocks, length, tall: blocks.some(({ kind }) => kind === "listItem" || kind === "table") };
}
