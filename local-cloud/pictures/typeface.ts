/*
 * Parses a TrueType file and turns text into SVG path data. The tables are located once, when the
 * font is opened; after that each character goes through `glyphOf` for its glyph number and
 * `contoursOf` for its points, and `outline` converts those into lines and quadratic curves.
 * Nothing is cached per glyph. `measure` uses only the advance widths, and `outline` moves along
 * by the same widths, so the two agree on the length of a text.
 */
import { readFileSync } from "node:fs";
import path from "node:path";

interface Point {
  x: number;
  y: number;
  isOnCurve: boolean;
}

/**
 * Reads the outlines of one of the app's TrueType fonts. Lettering drawn as paths looks the same on every machine,
 * whereas SVG text depends on the fonts that are installed.
 */
export function readTypeface(file: string) {
  const font = readFileSync(path.join(__dirname, "../../assets/fonts", file));
  const word = (at: number) => font.readUInt16BE(at);
  const long = (at: number) => font.readUInt32BE(at);

  function table(tag: string) {
    // The directory starts at byte 12 with 16 bytes per table: the tag first, the table's offset 8
    // bytes in.
    for (let at = 12; at < 12 + word(4) * 16; at += 16)
      if (font.toString("latin1", at, at + 4) === tag) return long(at + 8);
    throw new Error(`${file} has no ${tag} table`);
  }
  const [head, loca, glyf, cmap, hmtx] = [table("head"), table("loca"), table("glyf"), table("cmap"), table("hmtx")];
  const unitsPerEm = word(head + 18);
  // Glyphs beyond this index have no advance of their own and share the last one.
  const lastAdvance = word(table("hhea") + 34) - 1;

  let segments = cmap + 4;
  // Walks the 8-byte encoding records until one leads to a format 4 subtable, which the font must
  // have for the loop to end. Afterwards `segments` holds the start of that subtable.
  while (word(cmap + long(segments + 4)) !== 4) segments += 8;
  segments = cmap + long(segments + 4);

  function glyphOf(character: string) {
    const code = character.charCodeAt(0);
    // The length in bytes of each of the parallel arrays: segment ends, starts, deltas and range
    // offsets. Two spare bytes follow the ends, hence the `+ 2` below.
    const stride = word(segments + 6);
    let end = segments + 14;
    while (word(end) < code) end += 2;
    const [start, delta, range] = [end + stride + 2, end + 2 * stride + 2, end + 3 * stride + 2];
    // The code falls in a gap between segments; glyph 0 stands for a missing character.
    if (word(start) > code) return 0;
    // The sum wraps at 16 bits, which lets a delta act as a negative number: code 65 with delta
    // 65508 gives 65573, which wraps to glyph 37. A range offset counts from its own position in
    // the file.
    return ((word(range) ? word(range + word(range) + 2 * (code - word(start))) : code) + word(delta)) & 0xffff;
  }

  function contoursOf(glyph: number): Point[][] {
    // Short tables store half the real offset, hence the doubling.
    const offset = (index: number) => (word(head + 50) ? long(loca + index * 4) : word(loca + index * 2) * 2);
    // Equal offsets mean a glyph without an outline, such as a space.
    if (offset(glyph) === offset(glyph + 1)) return [];
    // A negative count marks a glyph combined from others. The 10 bytes skipped are this count and
    // the bounding box.
    const count = font.readInt16BE(glyf + offset(glyph));
    const body = glyf + offset(glyph) + 10;
    return count < 0 ? combinedContours(body) : simpleContours(body, count);
  }

  function simpleContours(body: number, count: number) {
    const ends = Array.from({ length: count }, (_, index) => word(body + index * 2) + 1);
    // Skips the hinting instructions and the two bytes that give their length.
    let at = body + count * 2 + 2 + word(body + count * 2);
    const flags: number[] = [];
    while (flags.length < (ends.at(-1) ?? 0)) {
      const flag = font.readUInt8(at++);
      // Bit 8 says that a repeat count follows: a count of 3 yields the flag four times.
      flags.push(...Array<number>(flag & 8 ? font.readUInt8(at++) + 1 : 1).fill(flag));
    }
    // Coordinates are stored as differences from the previous point. A short one is a single byte
    // whose sign is in the second flag; otherwise that flag means "unchanged", and without it a
    // signed 16-bit difference follows.
    const axis = (isByte: number, isPositiveOrSame: number) => {
      let value = 0;
      return flags.map((flag) => {
        if (flag & isByte) value += font.readUInt8(at++) * (flag & isPositiveOrSame ? 1 : -1);
        else if (!(flag & isPositiveOrSame)) {
          value += font.readInt16BE(at);
          at += 2;
        }
        return value;
      });
    };
    // The x values must be read before the y values, as both calls move the same `at` through the
    // file.
    const [xs, ys] = [axis(2, 16), axis(4, 32)];
    const points = flags.map((flag, index) => ({ x: xs[index] ?? 0, y: ys[index] ?? 0, isOnCurve: Boolean(flag & 1) }));
    return ends.map((end, index) => points.slice(ends[index - 1] ?? 0, end));
  }

  /** An accented letter: other glyphs, each moved and perhaps scaled or flipped. */
  function combinedContours(at: number): Point[][] {
    const flags = word(at);
    const size = flags & 1 ? 2 : 1;
    const [dx, dy] = [font.readIntBE(at + 4, size), font.readIntBE(at + 4 + size, size)];
    const factors = at + 4 + 2 * size;
    const factorCount = flags & 8 ? 1 : flags & 64 ? 2 : flags & 128 ? 4 : 0;
    // Factors are fixed-point numbers in which 16384 means 1; negative ones flip the part.
    const factor = (index: number) => (factorCount ? font.readInt16BE(factors + index * 2) / 16384 : 1);
    const own = contoursOf(word(at + 2)).map((contour) =>
      contour.map((point) => ({ ...point, x: point.x * factor(0) + dx, y: point.y * factor(factorCount - 1) + dy })),
    );
    // Bit 32 announces another component, which starts right after this one's factors.
    return flags & 32 ? [...own, ...combinedContours(factors + factorCount * 2)] : own;
  }

  const advance = (character: string) => word(hmtx + Math.min(glyphOf(character), lastAdvance) * 4) / unitsPerEm;

  /** `tracking` is extra room after each letter, as a share of the size. */
  function measure(text: string, size: number, tracking = 0) {
    return [...text].reduce((width, character) => width + (advance(character) + tracking) * size, 0);
  }

  /** The path of a line of text whose baseline starts at (x, y). */
  function outline(text: string, x: number, y: number, size: number, tracking = 0) {
    let left = x;
    const scale = size / unitsPerEm;
    // Font coordinates grow upwards and SVG's downwards, so y is subtracted.
    const place = (point: Omit<Point, "isOnCurve">) =>
      `${(left + point.x * scale).toFixed(2)} ${(y - point.y * scale).toFixed(2)}`;
    let data = "";
    for (const character of text) {
      for (const contour of contoursOf(glyphOf(character))) {
        // Gives the end of each stroke. Between two off-curve points TrueType implies an on-curve
        // point halfway, which is computed here.
        const pointAfter = (point: Point, index: number) => {
          const next = contour[(index + 1) % contour.length] ?? point;
          if (point.isOnCurve) return point;
          return next.isOnCurve ? next : { x: (point.x + next.x) / 2, y: (point.y + next.y) / 2 };
        };
        const ends = contour.map(pointAfter).map(place);
        const strokes = contour.map((point, index) =>
          point.isOnCurve ? `L${ends[index]}` : `Q${place(point)} ${ends[index]}`,
        );
        // Starting at the end of the last stroke closes the loop. For A on, B off and C on the
        // curve, the path is: move to C, line to A, curve around B to C, then an empty line to C.
        data += `M${ends.at(-1)}${strokes.join("")}Z`;
      }
      left += measure(character, size, tracking);
    }
    return data;
  }

  return { measure, outline };
}
