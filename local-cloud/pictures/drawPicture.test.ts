/*
 * Checks finished pictures by decoding them with sharp, and the drawing itself by comparing SVG
 * text, which needs no encoding.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import sharp from "sharp";
import { drawPicture } from "./drawPicture";
import { MOTIFS } from "./motifs/motifs";
import { pictureSvg } from "./pictureSvg";

test("a key decides the picture's size, format and transparency", async () => {
  // Key, then format, width, height and whether some pixel is see-through.
  const cases = [
    ["cirugias/a/corazón-portrait.webp", "webp", 540, 756, false],
    ["public/banner/wide.PNG", "png", 896, 504, false],
    ["users/1/profile/avatar_1.jpg", "jpeg", 560, 560, false],
    ["casas/crest-dna-1f5fbf.webp", "webp", 560, 560, true],
    ['../<b a="&">/constructor medal', "webp", 560, 560, true],
    ["", "webp", 800, 600, false],
  ] as const;
  for (const [key, ...expected] of cases) {
    const picture = sharp(await drawPicture(key));
    const { format, width, height } = await picture.metadata();
    assert.deepEqual([format, width, height, !(await picture.stats()).isOpaque], expected, key);
  }
});

test("every key has a picture of its own, and always the same one", () => {
  // Both folders use the same motif names, so a motif alone must not decide the picture.
  const keys = Object.keys(MOTIFS).flatMap((motif) => [`a/${motif}.webp`, `b/${motif}.webp`, `b/${motif}-wide.webp`]);
  const pictures = keys.map(pictureSvg);
  assert.equal(new Set(pictures).size, keys.length);
  // A leading public/ must leave the picture unchanged.
  assert.deepEqual(
    keys.map((key) => pictureSvg(`public/${key}`)),
    pictures,
  );
  // Letters have to arrive as outlines, and a failed calculation would show up as a word inside a
  // path.
  for (const picture of pictures) assert.doesNotMatch(picture, /NaN|undefined|<text/);
});
