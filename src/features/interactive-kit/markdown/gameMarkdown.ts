import { type Block, breakTagsToNewlines, escapedNewlinesToBreaks, parseMarkdown, type Run } from "@/lib/markdown";

export interface RichBlock {
  kind: "paragraph" | "heading" | "listItem";
  /** A list item's bullet or number. */
  prefix?: string;
  runs: Run[];
}

/** The text without its commonest marks, and with bullets for list markers. Everything else stays as typed. */
export function plainMarkdown(text: string): string {
  return breakTagsToNewlines(text)
    .replaceAll("\\n", "\n")
    .replace(/\*\*(.*?)\*\*/g, "$1")
    .replace(/__(.*?)__/g, "$1")
    .replace(/`([^`]+)`/g, "$1")
    .replace(/^\s*[-*+]\s+/gm, "• ");
}

/** An item shows its first paragraph, and then the items of the lists inside it. */
function listItem(prefix: string, [first, ...rest]: Block[]): RichBlock[] {
  const item = (runs: Run[]): RichBlock => ({ kind: "listItem", prefix, runs });
  if (!first) return [item([])];
  if (first.kind === "quote") return listItem(prefix, [...first.blocks, ...rest]);
  const nested = ("runs" in first ? rest : [first, ...rest]).flatMap(flattenBlock);
  return [item("runs" in first ? first.runs : []), ...nested.filter(({ kind }) => kind !== "paragraph")];
}

export function flattenBlock(block: Block): RichBlock[] {
  switch (block.kind) {
    case "paragraph":
    case "heading":
      return [{ kind: block.kind, runs: block.runs }];
    case "quote":
      return block.blocks.flatMap(flattenBlock);
    case "list": {
      const { start, items } = block;
      return items.flatMap((item, index) => listItem(start === null ? "•  " : `${start + index}.  `, item));
    }
    default:
      return [];
  }
}

/** A flat column of blocks. Code blocks, tables, rules and images show nothing. */
export function parseRichBlocks(text: string): RichBlock[] {
  return parseMarkdown(escapedNewlinesToBreaks(text)).flatMap(flattenBlock);
}
