/** Plain text, or the 1-based number of a cited reference. */
export type TextPiece = string | number;

const MARKER = /\[(\d{1,2}(?:\s*,\s*\d{1,2})*)\]/g;
const CIRCLED_ONE = 0x2460;
const LAST_CIRCLED = 20;

/** Takes the markers [1] and [2, 3] out of a text. One that names no existing reference stays as it was typed. */
export function splitCitations(text: string, referenceCount: number): TextPiece[] {
  const pieces: TextPiece[] = [];
  let taken = 0;
  for (const { 0: marker, 1: numbers = "", index } of text.matchAll(MARKER)) {
    const cited = numbers
      .split(",")
      .map(Number)
      .filter((number) => number >= 1 && number <= referenceCount);
    if (cited.length === 0) continue;
    pieces.push(text.slice(taken, index), ...cited.flatMap((number) => [" ", number]).slice(1));
    taken = index + marker.length;
  }
  return [...pieces, text.slice(taken)].filter((piece) => piece !== "");
}

export function citationGlyph(number: number): string {
  return number <= LAST_CIRCLED ? String.fromCodePoint(CIRCLED_ONE + number - 1) : `[${number}]`;
}
