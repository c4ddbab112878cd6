import { isRecord } from "@/lib/json";
import { textOf } from "@/lib/looseValues";

export type SlateLeaf = { text: string; bold?: boolean; italic?: boolean; underline?: boolean; ref?: boolean };
export type SlateElement = { type?: string; url?: string; code?: string; children: SlateNode[] };
export type SlateNode = SlateLeaf | SlateElement;

function readNode(value: unknown): SlateNode[] {
  if (!isRecord(value)) return [];
  if ("text" in value) {
    const { bold, italic, underline, ref } = value;
    return [{ text: textOf(value.text) ?? "", bold: !!bold, italic: !!italic, underline: !!underline, ref: !!ref }];
  }
  const children = readSlateDocument(value.children) ?? [];
  const [type, url, code] = [value.type, value.url, value.code].map((member) => textOf(member) ?? undefined);
  return [{ type, url, code, children }];
}

/** The nodes of a stored rich-text document, or null when the value is not a list. Damaged nodes are left out. */
export function readSlateDocument(value: unknown): SlateNode[] | null {
  return Array.isArray(value) ? value.flatMap(readNode) : null;
}
