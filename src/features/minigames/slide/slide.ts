import { firstNonEmpty, firstText } from "@/features/interactive-kit/content";
import { flattenBlock, type RichBlock } from "@/features/interactive-kit/markdown/gameMarkdown";
import type { UnknownRecord } from "@/lib/json";
import { breakTagsToNewlines, parseMarkdown, type Run } from "@/lib/markdown";

/** `firstWord` is the number of words before it on the slide. */
export type NumberedRun = Run & { firstWord: number };

export interface PresentationBlock {
  kind: RichBlock["kind"] | "title";
  prefix?: string;
  runs: NumberedRun[];
}

const WORD = /\S+/g;

/** Slides are written in a one-line field, so authors mark a new paragraph with two spaces or a backslash and an n. */
function normalizePresentationText(text: string): string {
  return breakTagsToNewlines(text.replaceAll("\\n", "\n\n"))
    .replace(/([^\n#])(#{1,6}\s)/g, "$1\n\n$2")
    .replace(/ {2,}/g, "\n\n");
}

function parseBlocks(body: string): RichBlock[] {
  return parseMarkdown(normalizePresentationText(body))
    .flatMap(flattenBlock)
    .map((block) => ({ ...block, prefix: block.prefix?.replace(/ +$/, " ") }));
}

/** The title and the body as blocks, with one count of words running through them all. */
function numberWords(title: string, body: string) {
  let wordCount = 0;
  const numbered = (run: Run): NumberedRun => {
    const firstWord = wordCount;
    wordCount += run.text.match(WORD)?.length ?? 0;
    return { ...run, firstWord };
  };
  const blocks: PresentationBlock[] = title ? [{ kind: "title", runs: [numbered({ text: title })] }] : [];
  for (const block of parseBlocks(body)) blocks.push({ ...block, runs: block.runs.map(numbered) });
  return { blocks, wordCount };
}

/** A run cut in front of its first word that is not among the slide's first `visibleWords`. */
export function splitRun({ text, firstWord }: NumberedRun, visibleWords: number): [shown: string, hidden: string] {
  const cut = [...text.matchAll(WORD)][Math.max(0, visibleWords - firstWord)]?.index ?? text.length;
  return [text.slice(0, cut), text.slice(cut)];
}

export function readSlide(settings: UnknownRecord, chapterTitle: string) {
  const footerImage = firstNonEmpty(settings.footerImage, settings.img, settings.image);
  return {
    ...numberWords(
      firstText(settings.presentationTitle, settings.title, chapterTitle),
      firstText(settings.bodyContent, settings.content, settings.text, settings.description),
    ),
    backgroundColor: firstNonEmpty(settings.bgColor, settings.backgroundColor, "#3B9FD8"),
    textColor: firstText(settings.textColor, "#FFFFFF"),
    footerImage: settings.showFooterLogo_boolean === false ? null : footerImage,
    showsAtOnce: Boolean(settings.reviewMode),
  };
}
