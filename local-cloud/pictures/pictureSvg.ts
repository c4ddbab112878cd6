import { splitCaption } from "./caption";
import { crest, logo, medal, signature } from "./emblems";
import { cutout, room, tabletop } from "./gameScenes";
import { person } from "./person";
import { type Random, seededRandom } from "./random";
import { scene } from "./scene";
import { skyline } from "./skyline";
import { type Size, svgDocument } from "./svg";

const SHAPES = {
  portrait: { width: 540, height: 756 },
  /** Shown both as a tall hero and as a 16:9 still, so it has room to be cropped either way. */
  banner: { width: 1120, height: 880 },
  wide: { width: 896, height: 504 },
  square: { width: 560, height: 560 },
} satisfies Record<string, Size>;

export type Shape = keyof typeof SHAPES;

const isShape = (word: string): word is Shape => Object.hasOwn(SHAPES, word);

const FIGURES: [RegExp, (words: string[], random: Random) => string][] = [
  [/^(bust|busto)$/, (words, random) => person(words, random, true)],
  [/^(avatars?|teachers?|users?|persona)$/, (words, random) => person(words, random, false)],
  [/^(crest|escudo)$/, crest],
  [/^(medals?|medallas?)$/, medal],
  [/^logos?$/, logo],
  [/^cutout$/, cutout],
  [/^skyline$/, skyline],
];

/**
 * The words of a key say what it shows: a motif ("heart", "pulmon"), a figure ("avatar", "bust", "crest", "medal",
 * "logo", "signature", "cutout", "skyline"), a setting ("tabletop", "room") and a shape.
 * Keys that differ only in their shape are one picture in several sizes.
 */
export function pictureSvg(key: string) {
  const [name, caption] = splitCaption(key.replace(/^public\//, ""));
  const words = name
    .normalize("NFD")
    .replace(/\p{M}/gu, "")
    .toLowerCase()
    .split(/[^a-z0-9]+/);
  const detail = seededRandom(name);
  if (words.includes("signature"))
    return svgDocument({ width: 600, height: 240 }, signature(words, detail), "0 0 200 80");
  const figure = FIGURES.find(([pattern]) => words.some((word) => pattern.test(word)));
  if (figure) return svgDocument(SHAPES.square, figure[1](words, detail), "0 0 200 200");

  if (words.includes("room")) return room(detail);

  const shape = words.findLast(isShape);
  const size = shape ? SHAPES[shape] : { width: 800, height: 600 };
  if (words.includes("tabletop")) return tabletop(words, size, detail);
  const look = seededRandom(words.filter((word) => !isShape(word)).join());
  return scene({ words, size, caption, look, detail });
}
