/*
 * Draws the teaching and consultation pictures: a stethoscope, a lecture hall, an open book and a
 * microphone. Each motif turns a pen into SVG fragments listed from back to front. The lecture
 * also runs a motif borrowed from the chest or head drawings with its own pen, so the slide shares
 * the palette of the room around it.
 */
import { COLOURS } from "../palettes";
import type { Motif } from "../pen";
import { box, fill, group, line, mirrored, oval, repeat } from "../svg";
import { heart, lungs } from "./chest";
import { brain } from "./head";

const { steel, graphite, white, bone, artery } = COLOURS;

/**
 * Joints are hidden by overlap. The coloured tubing starts at y 80, above the ends of the steel
 * arms at 86, and is painted after them; the chest piece then covers the top of the short steel
 * stem.
 */
export const stethoscope: Motif = ({ palette, solid, tube, ball, gloss }) => [
  tube("M54 16C34 12 26 30 30 52C32 66 36 76 42 86M82 16C102 12 110 30 106 52C104 66 100 76 94 86", steel, 5),
  ball(56, 16, 6.5, graphite),
  ball(80, 16, 6.5, graphite),
  tube(
    "M39 80C48 102 58 110 68 110S88 102 97 80M68 110C66 150 76 184 112 184C146 184 158 160 158 128",
    palette.spark,
    10,
  ),
  tube("M158 132V112", steel, 7),
  solid(oval(158, 90, 29), steel, 7),
  solid(oval(158, 90, 21), graphite, 6),
  line("M143 91h8l4 -10l6 19l4 -9h8", palette.glow, 2),
  gloss("M137 78C140 72 145 68 151 66", 1.8),
];

/**
 * Keeps the whole pen as well as the helpers it unpacks, because the motif on the slide needs a
 * pen of its own to draw with.
 */
export const lecture: Motif = (pen) => {
  const { palette, random, solid, fade, ball } = pen;
  // The origin is the centre of the head, so x and y place the head and the shoulders hang below
  // it.
  const listener = (x: number, y: number, size: number) =>
    group(
      `translate(${x} ${y}) scale(${size})`,
      solid("M-17 30C-17 12 -10 9 0 9S17 12 17 30Z", graphite, 6),
      solid(oval(0, 0, 8, 9.5), graphite, 5),
    );
  // Scaling by .45 shrinks a 200-unit motif to 90, so from 98, 24 it fills x 98 to 188 and y 24 to
  // 114, inside the slide. The smaller back row of listeners precedes the front row, which
  // overlaps it.
  return [
    fade("M10 122L-10 200H210L190 122Z", palette.glow, palette.glow, 0.3, 0),
    solid(box(6, 14, 188, 110, 7), graphite, 3),
    fade(box(10, 18, 180, 102, 4), palette.wash, palette.deep),
    group("translate(98 24) scale(.45)", ...random.pick([heart, lungs, brain])(pen)),
    line("M22 32h52", white, 4.5, 0.9),
    line("M22 43h36", white, 2.4, 0.5),
    repeat(5, (i) => {
      // Heights run from 10 to 20 for the first bar and 38 to 48 for the last. The random part can
      // exceed the step of 7, so a bar may be shorter than its neighbour. Subtracting the height
      // from 110 keeps the bars on one baseline.
      const height = 10 + i * 7 + random.between(0, 10);
      return fill(box(52 + i * 9, 110 - height, 6, height, 1.5), palette.glow, 0.5 + i * 0.12);
    }),
    pen.tube("M38 98L54 84", white, 6),
    solid("M16 150L18 102C20 92 40 92 42 102L44 150Z", white, 6),
    ball(30, 83, 8.5, "#d99a73"),
    repeat(5, (i) => listener(62 + i * 29, 146, 0.8)),
    repeat(6, (i) => listener(12 + i * 36, 168, 1.05)),
  ];
};

/**
 * The pages are drawn once and mirrored, but the print is not, since the right page carries a
 * cross and only two lines. On the left the first line is thicker, as a heading, and the seventh
 * is cut short like the end of a paragraph.
 */
export const book: Motif = ({ palette, solid, glow, shade }) => [
  glow(100, 70, 76, white, 0.3),
  solid("M4 74H196V170H112Q100 178 88 170H4Z", palette.spark, 5),
  mirrored(
    solid("M100 168C76 156 40 160 10 164V66H100Z", "#d9cdb8", 4),
    solid("M100 164C80 146 44 148 16 154V54C44 46 80 46 100 66Z", bone, 9),
  ),
  repeat(7, (i) => line(`M28 ${70 + i * 11}q32 -7 ${i === 6 ? "42 -2" : "60 6"}`, shade(steel, 0.7), i ? 1.8 : 4, 0.7)),
  fill("M134 68h14v14h14v14h-14v14h-14v-14h-14v-14h14Z", artery),
  repeat(2, (i) => line(`M112 ${130 + i * 11}q28 -13 60 -6`, shade(steel, 0.7), 1.8, 0.7)),
  fill("M97 164h9v28l-4.5 -6l-4.5 6Z", artery),
];

/**
 * The sound bars stay centred on y 78 because their top drops by 2 for each 4 they lose in length:
 * the first spans 64 to 92, the second 54 to 102. The 110 holes form 11 rows of ten, with odd rows
 * shifted by 3, half the spacing, to make a staggered mesh.
 */
export const microphone: Motif = ({ palette, solid, tube, shade }) => [
  mirrored(
    repeat(4, (i) =>
      line(
        `M${42 - i * 12} ${78 - (i % 2 ? 26 : 14) + i * 2}v${(i % 2 ? 52 : 28) - i * 4}`,
        palette.glow,
        5,
        1 - i * 0.2,
      ),
    ),
  ),
  tube("M100 148V180", steel, 9),
  solid(box(64, 176, 72, 11, 5), graphite, 4),
  tube("M58 88V104A42 42 0 0 0 142 104V88", steel, 7),
  solid(
    box(70, 12, 60, 122, 30),
    steel,
    15,
    repeat(110, (i) =>
      fill(
        oval(73 + (i % 10) * 6 + (Math.floor(i / 10) % 2) * 3, 16 + Math.floor(i / 10) * 6, 1.6),
        shade(graphite, 0.6),
        0.75,
      ),
    ),
    fill(box(66, 84, 68, 52), palette.spark),
    fill(box(66, 82, 68, 5), white),
  ),
];
