import { isRecord } from "@/lib/json";

export type SlateLeaf = { text: string; bold?: boolean; italic?: boolean; underline?: boolean; ref?: boolean };
export type SlateElement = { type?: string; url?: string; code?: string; children: SlateNode[] };
export type SlateNode = SlateLeaf | SlateElement;

const textOf = (value: unknown) => (typeof value === "string" || typeof value === "number" ? String(value) : undefined);

function readNode(value: unknown): SlateNode[] {
  if (!isRecord(value)) return [];
  if ("text" in value) {
    const { bold, italic, underline, ref } = value;
    return [{ text: textOf(value.text) ?? "", bold: !!bold, italic: !!italic, underline: !!underline, ref: !!ref }];
  }
  const children = readSlateDocument(value.children) ?? [];
  return [{ type: textOf(value.type), url: textOf(value.url), code: textOf(value.code), children }];
}

/** The nodes of a stored rich-text document, or null when the value is not a list. Damaged nodes are left out. */
export function readSlateDocument(value: unknown): SlateNode[] | null {
  return Array.isArray(value) ? value.flatMap(readNode) : null;
}
