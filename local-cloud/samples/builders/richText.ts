/**
 * Builds rich-text trees as plain objects: `node` is the base that the other helpers call, turning
 * bare strings into text leaves as it goes.
 */
type Leaf = { text: string; bold?: true; italic?: true; underline?: true; ref?: true };
export type RichNode = Leaf | { type: string; children: RichNode[]; url?: string; code?: string };

type Child = RichNode | string;

export function node(type: string, ...children: Child[]) {
  return { type, children: children.map((child) => (typeof child === "string" ? { text: child } : child)) };
}

export const paragraph = (...children: Child[]) => node("paragraph", ...children);

export const link = (text: string, url: string): RichNode => ({ ...node("link", text), url });

export const list = (kind: "bulleted" | "numbered" | "lettered", items: string[]) =>
  node(`${kind}-list`, ...items.map((item) => node("list-item", item)));

/**
 * Returns a flat array, not one node, so callers join sections with `flatMap` or a spread.
 */
export const section = (heading: string, ...paragraphs: string[]) => [
  node("heading-two", heading),
  ...paragraphs.map((text) => paragraph(text)),
];
