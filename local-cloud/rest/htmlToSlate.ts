/*
 * Turns HTML into a tree of rich-text nodes. The recursive `convert` walks the parsed tree and
 * returns a list for each node, so a tag can yield one node, several or none. Marks travel down as
 * an argument, while children come back up and are wrapped or passed through. `htmlToSlate` then
 * makes sure that the top level holds only blocks.
 */
import { HTMLElement, type Node, parse, TextNode } from "node-html-parser";

type Marks = { bold?: true; italic?: true; underline?: true; ref?: true };
type SlateNode = ({ text: string } & Marks) | { type: string; url?: string; children: SlateNode[] };

const MARKS = new Map<string, Marks>([
  ["b", { bold: true }],
  ["strong", { bold: true }],
  ["i", { italic: true }],
  ["em", { italic: true }],
  ["u", { underline: true }],
  ["sup", { ref: true }],
]);

const BLOCKS = new Map([
  ["p", "paragraph"],
  ["h1", "heading-one"],
  ["h2", "heading-two"],
  ["h3", "heading-three"],
  ["h4", "heading-four"],
  ["blockquote", "block-quote"],
  ["ul", "bulleted-list"],
  ["ol", "numbered-list"],
  ["li", "list-item"],
  ["dl", "desc-list"],
  ["dt", "desc-term"],
  ["dd", "desc-desc"],
]);

const DROPPED = ["script", "style", "head"];

const isInline = (node: SlateNode) => "text" in node || node.type === "link";
const isBlank = (node: SlateNode) => "text" in node && node.text.trim() === "";

function convert(node: Node, marks: Marks): SlateNode[] {
  if (node instanceof TextNode) return [{ text: node.text.replace(/\s+/g, " "), ...marks }];
  if (!(node instanceof HTMLElement)) return [];
  const tag = node.rawTagName?.toLowerCase() ?? "";
  // Returns before the recursion, so the text inside a script or style never reaches the document.
  if (DROPPED.includes(tag)) return [];

  // Marks add up on the way down: an `<i>` inside a `<b>` gives its text both bold and italic.
  const inner = node.childNodes.flatMap((child) => convert(child, { ...marks, ...MARKS.get(tag) }));
  // Between blocks, white space is only the source's indentation.
  const children = inner.every(isInline) ? inner : inner.filter((child) => !isBlank(child));
  if (tag === "br") return [{ text: " " }];
  if (tag === "a") return [{ type: "link", url: node.getAttribute("href"), children }];
  if (tag === "img" || tag === "iframe") {
    // Slate expects every element to have a text descendant, hence the empty one in an image or
    // video.
    return [{ type: tag === "img" ? "image" : "video", url: node.getAttribute("src"), children: [{ text: "" }] }];
  }
  // Tags without an entry, such as `div` and `span`, get no type, and their children move up into
  // the parent's list.
  const type = tag === "ol" && node.getAttribute("type") === "a" ? "lettered-list" : BLOCKS.get(tag);
  return type ? [{ type, children }] : children;
}

/** A rich-text document. Text that stands outside any block is gathered into paragraphs. */
export function htmlToSlate(html: string): SlateNode[] {
  const blocks: SlateNode[] = [];
  let loose: SlateNode[] | undefined;
  for (const node of convert(parse(html.replace(/<!doctype[^>]*>/i, "")), {})) {
    if (!isInline(node)) {
      // Ends the current run, so that inline text after this block opens a new paragraph.
      loose = undefined;
      blocks.push(node);
    } else if (loose) {
      loose.push(node);
    } else if (!isBlank(node)) {
      // The paragraph holds this same array, so later pushes to `loose` extend it and nothing
      // needs flushing after the loop.
      loose = [node];
      blocks.push({ type: "paragraph", children: loose });
    }
  }
  return blocks;
}
