import { Marked, type Token, Tokenizer, type Tokens } from "marked";
import { warn } from "./log";

type Marks = { strong?: true; em?: true; strike?: true; code?: true; href?: string };

/** A stretch of text with one set of marks. A line break is a "\n" in it. */
export type Run = Marks & { text: string };

export type Block =
  | { kind: "paragraph"; runs: Run[] }
  | { kind: "heading"; level: number; runs: Run[] }
  /** `start` is null for a bullet list. */
  | { kind: "list"; start: number | null; items: Block[][] }
  | { kind: "quote"; blocks: Block[] }
  | { kind: "code"; text: string }
  | { kind: "table"; header: Run[][]; rows: Run[][][] }
  | { kind: "image"; src: string; alt: string }
  | { kind: "rule" };

const MARKED_LINES = /^( {0,3}>[^\n]*(\n|$))+/;
let openQuotes = 0;

/**
 * A quote may go on in a line without its mark, which the tokenizer then reads twice. In quotes that lie in each other
 * the work doubles with each, and a few lines would hold the app up for good: there, a quote ends with its last mark.
 */
function quote(this: Tokenizer, source: string) {
  const own = openQuotes === 0 ? source : (MARKED_LINES.exec(source)?.[0] ?? "");
  openQuotes += 1;
  try {
    return Tokenizer.prototype.blockquote.call(this, own);
  } finally {
    openQuotes -= 1;
  }
}

/** Each row is filled up to the header's length. A few hundred bars would make more cells than can be drawn. */
function table(this: Tokenizer, source: string) {
  const [written = "", header = "", , rows = ""] = this.rules.block.table.exec(source) ?? [];
  return header.split("|").length * rows.split("\n").length > written.length ? undefined : false;
}

// A rule that answers undefined is switched off; false hands over to the standard one.
const tokenizer = new Marked({
  breaks: true,
  tokenizer: {
    blockquote: quote,
    table,
    html: () => undefined,
    tag: () => undefined,
    url: () => undefined,
    // In medical texts a single tilde means "about".
    del: (source) => (source.startsWith("~~") ? false : undefined),
  },
});

const ENTITIES = new Map(
  Object.entries({
    amp: "&",
    lt: "<",
    gt: ">",
    quot: '"',
    apos: "'",
    nbsp: "\u00a0",
    le: "≤",
    ge: "≥",
    deg: "°",
    plusmn: "±",
    micro: "µ",
    times: "×",
  }),
);
const LAST_CODE_POINT = 0x10ffff;

function decodeEntities(text: string): string {
  return text.replace(/&(?:#(\d+|x[\da-f]+)|([a-z]+));/gi, (written, number?: string, name = "") => {
    if (!number) return ENTITIES.get(name) ?? written;
    const code = Number(`0${number}`);
    return code <= LAST_CODE_POINT ? String.fromCodePoint(code) : written;
  });
}

function flatten(tokens: Token[] = [], marks: Marks = {}): Run[] {
  return tokens.flatMap((token): Run[] => {
    switch (token.type) {
      case "strong":
        return flatten(token.tokens, { ...marks, strong: true });
      case "em":
        return flatten(token.tokens, { ...marks, em: true });
      case "del":
        return flatten(token.tokens, { ...marks, strike: true });
      case "link":
        return flatten(token.tokens, { ...marks, href: token.href });
      case "codespan":
        return [{ ...marks, code: true, text: token.text }];
      case "br":
        return [{ ...marks, text: "\n" }];
      case "escape":
        return [{ ...marks, text: token.text }];
      case "image":
        return [];
      default:
        return [{ ...marks, text: decodeEntities(token.raw) }];
    }
  });
}

const MARK_NAMES = ["strong", "em", "strike", "code", "href"] as const;

/** Neighbours with the same marks become one run, so that a text rule sees `\[1\]` whole. */
function toRuns(tokens: Token[] | undefined, adapt = (run: Run) => run): Run[] {
  const runs: Run[] = [];
  for (const run of flatten(tokens).map(adapt)) {
    const previous = runs.at(-1);
    if (previous && MARK_NAMES.every((name) => previous[name] === run[name])) previous.text += run.text;
    else runs.push(run);
  }
  const last = runs.at(-1);
  if (last) last.text = last.text.trimEnd();
  return runs;
}

/** A picture cannot flow inside a line of text, so those of a paragraph follow it as blocks. */
function imagesIn(tokens: Token[] = []): Block[] {
  return tokens.flatMap((token): Block[] => {
    if (token.type === "image") return [{ kind: "image", src: token.href, alt: token.text }];
    return "tokens" in token ? imagesIn(token.tokens) : [];
  });
}

/** A cell is written in one line, and breaks its text with tags. */
const breakInCell = (run: Run): Run =>
  run.code ? run : { ...run, text: breakTagsToNewlines(run.text).replace(/ *\n */g, "\n") };

const toCells = (cells: Tokens.TableCell[]) => cells.map((cell) => toRuns(cell.tokens, breakInCell));

/** A task box stays the text that was typed. In a tight list the tokenizer sets it apart from its line. */
function itemBlocks({ tokens }: Tokens.ListItem, depth: number): Block[] {
  const [box, line, ...rest] = tokens;
  if (box?.type !== "checkbox" || line?.type !== "text") return toBlocks(tokens, depth);
  return toBlocks([{ ...line, tokens: [box, ...(line.tokens ?? [])] }, ...rest], depth);
}

const plainText = (text: string): Block => ({ kind: "paragraph", runs: [{ text }] });

/** Far deeper than anybody writes. Some hundred lists in each other are more than can be drawn. */
const DEEPEST = 12;

function toBlocks(tokens: Token[] = [], depth = 0): Block[] {
  if (depth > DEEPEST) return [plainText(tokens.map(({ raw }) => raw).join(""))];
  return tokens.flatMap((token): Block[] => {
    switch (token.type) {
      case "paragraph":
      case "text": {
        const runs = toRuns(token.tokens);
        const images = imagesIn(token.tokens);
        return runs.length > 0 ? [{ kind: "paragraph", runs }, ...images] : images;
      }
      case "heading":
        return [{ kind: "heading", level: token.depth, runs: toRuns(token.tokens) }];
      case "list": {
        const items = token.items.map((item: Tokens.ListItem) => itemBlocks(item, depth + 1));
        return [{ kind: "list", start: token.ordered ? Number(token.start) || 1 : null, items }];
      }
      case "blockquote":
        return [{ kind: "quote", blocks: toBlocks(token.tokens, depth + 1) }];
      case "code":
        return [{ kind: "code", text: token.text }];
      case "table":
        return [{ kind: "table", header: toCells(token.header), rows: token.rows.map(toCells) }];
      case "hr":
        return [{ kind: "rule" }];
      default:
        return [];
    }
  });
}

/** Marks can be nested so deeply that the tokenizer runs out of stack. */
function readOr<Result>(fallback: Result, read: () => Result): Result {
  try {
    return read();
  } catch (error) {
    warn("[markdown] a text could not be read", { error });
    return fallback;
  }
}

/** CommonMark with tables and ~~strikethrough~~. HTML and bare addresses stay text; a single newline breaks the line. */
export function parseMarkdown(text: string): Block[] {
  return readOr([plainText(text)], () => toBlocks(tokenizer.lexer(text)));
}

/** A list that grows past this many characters is settled item by item. */
const LONG_LIST = 600;

/** How much of the start of a text is complete blocks, which nothing added to its end can change. */
export function settledLength(text: string): number {
  // A line that is still arriving may yet turn into anything.
  const lines = text.slice(0, text.lastIndexOf("\n") + 1);
  if (!lines.trimEnd().includes("\n")) return 0;
  const last = readOr<Token[]>([], () => tokenizer.lexer(lines))
    .filter(({ type }) => type !== "space")
    .at(-1);
  if (!last) return 0;
  const open: Token = last.type === "list" && last.raw.length > LONG_LIST ? last.items.at(-1) : last;
  const start = lines.lastIndexOf(open.raw.trimEnd());
  return start > 0 && lines.slice(0, start).trim() ? start : 0;
}

/** Authors write line breaks as `<br>` tags, in any of their forms. */
export function breakTagsToNewlines(text: string): string {
  return text.replace(/<\/?br\s*\/?>/gi, "\n");
}

/** They also write them as a backslash and an n. */
export function escapedNewlinesToBreaks(text: string): string {
  return text.replaceAll("\\n", "  \n");
}
