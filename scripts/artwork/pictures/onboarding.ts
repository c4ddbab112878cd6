/*
 * Draws the introduction's illustrations and the tutorial's miniature screens. A `Subject` is a
 * drawing that waits for a pen; `plate` creates the pen from a palette, draws the subjects over a
 * backdrop and cuts the result to a frame. `intro` blends one plate into black, while `slide`
 * clips plates, text and simple shapes to a rounded screen. Everything is built as the module
 * loads, so an error in any drawing stops the import.
 */
import { backdrop } from "../../../local-cloud/pictures/backdrops";
import { lettering, type TextStyle } from "../../../local-cloud/pictures/lettering";
import { MOTIFS, type MotifName } from "../../../local-cloud/pictures/motifs/motifs";
import { grasper } from "../../../local-cloud/pictures/motifs/theatre";
import { PALETTES } from "../../../local-cloud/pictures/palettes";
import { createPen, type Pen } from "../../../local-cloud/pictures/pen";
import { seededRandom } from "../../../local-cloud/pictures/random";
import { box, fill, group, line, oval, repeat } from "../../../local-cloud/pictures/svg";
import { MINT, mark, SKY, wordmark } from "../logo";
import { glow, type Picture, svg } from "../picture";

const WHITE = "#ffffff";
const INK = "#0a1117";
const CARD = "#16212b";

/**
 * Has the order of `box`'s arguments, since `plate` spreads it straight into that call.
 */
type Frame = [x: number, y: number, width: number, height: number, radius?: number];
type Subject = (pen: Pen) => string;

/**
 * Transforms apply from right to left: the motif's point (100, 100) moves to the origin, is scaled
 * there, and only then shifted by x and y.
 */
const motif =
  (name: MotifName, x = 0, y = 0, scale = 1): Subject =>
  (pen) =>
    group(`translate(${x} ${y}) scale(${scale}) translate(-100 -100)`, ...MOTIFS[name].draw(pen));

/**
 * The three parts share the plate's pen, and the instruments are painted over the motif.
 */
const operation: Subject = (pen) =>
  motif("gallbladder")(pen) + grasper(pen, -30, 26, 140, 500) + grasper(pen, 32, 6, 30, 500);

/** Subjects on a lit backdrop, cut to a frame. `span` is how much of the drawing fits the frame's shorter side. */
function plate(frame: Frame, paletteIndex: number, subjects: Subject[], span = 240): string {
  const [x, y, width, height] = frame;
  const palette = PALETTES[paletteIndex];
  if (!palette) throw new Error(`There is no palette ${paletteIndex}`);
  // Serves as both the random seed and the prefix of the gradients' ids. Moving a plate or
  // changing its palette therefore changes the seed, and two plates in one picture must differ in
  // position or palette.
  const name = `plate-${x}-${y}-${paletteIndex}`;
  const pen = createPen(palette, seededRandom(name));
  // A larger `span` makes the subject smaller: a 270 by 200 frame with a span of 225 scales it by
  // 200 / 225, about 0.89.
  const placed = `translate(${x + width / 2} ${y + height / 2}) scale(${Math.min(width, height) / span})`;
  const drawing = pen.clip(box(...frame), group(placed, backdrop(pen), ...subjects.map((draw) => draw(pen))));
  // Every pen numbers its gradients from zero.
  return drawing.replace(/(id="|url\(#)/g, `$1${name}-`);
}

/**
 * `style` is spread last, so a caller can replace the white.
 */
const write = (text: string, x: number, y: number, size: number, style: Partial<TextStyle> = {}) =>
  lettering(text, x, y, { size, colour: WHITE, ...style });

/**
 * The triangle is drawn for a radius of 20 and scaled to fit; a radius of 24 enlarges it by 1.2.
 */
const playButton = (x: number, y: number, radius: number) =>
  fill(oval(x, y, radius), WHITE, 0.94) +
  group(`translate(${x} ${y}) scale(${radius / 20})`, fill("M-5-9L10 0L-5 9Z", INK));

/**
 * `share` runs from 0 to 1. It draws no knob: the surgeries slide adds its own at x = 116, because
 * 18 + 234 × 0.42 is about 116.
 */
const progress = (x: number, y: number, width: number, share: number) =>
  line(`M${x} ${y}h${width}`, WHITE, 4, 0.2) + line(`M${x} ${y}h${width * share}`, MINT, 4);

/** It melts into the black screen above and below. */
function intro(file: string, paletteIndex: number, [left, centre, right]: [MotifName, Subject, MotifName]): Picture {
  // The stops carry no colour, so they are black, SVG's default. The fade covers the top 48 of the
  // 300 units and the bottom 72.
  const edges = `<linearGradient id="edges" x2="0" y2="1"><stop stop-opacity="1"/><stop offset=".16" stop-opacity="0"/>
    <stop offset=".76" stop-opacity="0"/><stop offset="1" stop-opacity="1"/></linearGradient>`;
  // The centre comes last so that it lies over the two smaller motifs at the sides.
  const subjects = [motif(left, -138, 14, 0.46), motif(right, 138, -14, 0.46), centre];
  const body = plate([0, 0, 420, 300], paletteIndex, subjects, 280) + edges + fill(box(0, 0, 420, 300), "url(#edges)");
  return { file: `first/${file}.png`, width: 1008, svg: svg(420, 300, body), opaque: true };
}

/** A screen of the app in miniature, 270 by 460. */
function slide(file: string, ...parts: string[]): Picture {
  // The half-unit inset keeps the one-unit border wholly inside the picture. The border is drawn
  // after the clipped group, so no part can cover it.
  const outline = box(0.5, 0.5, 269, 459, 20);
  const body = `<clipPath id="screen"><path d="${outline}"/></clipPath>
    <g clip-path="url(#screen)">${fill(outline, INK)}${parts.join("")}</g>${line(outline, WHITE, 1, 0.18)}`;
  return { file: `tutorial/${file}.png`, width: 756, svg: svg(270, 460, body) };
}

/**
 * Name, subject and palette index. The subjects are raised by 16 to make room for the name below.
 */
const KINDS: [string, Subject, number][] = [
  ["Cirugías", motif("lamp", 0, -16), 0],
  ["Cursos", motif("heart", 0, -16), 1],
  ["Artículos", motif("book", 0, -16), 2],
  ["Pláticas", motif("microphone", 0, -16), 3],
];

const welcome = slide(
  "welcome",
  glow(135, 60, 190, SKY, 0.3),
  mark(135, 66, 66),
  wordmark(135, 130, 84, WHITE),
  ...KINDS.map(([name, subject, palette], index) => {
    // Two columns with gaps of 10. Index 3 lands at x = 140, y = 311 and ends at 254 and 444, 16
    // short of both edges.
    const [x, y] = [16 + (index % 2) * 124, 168 + Math.floor(index / 2) * 143];
    const label = write(name, x + 57, y + 121, 13, { face: "bold", centred: true });
    return plate([x, y, 114, 133, 14], palette, [subject], 250) + label;
  }),
);

const CHAPTERS = [
  ["Colocación de puertos", "00:00"],
  ["Visión crítica de seguridad", "04:12"],
  ["Clipaje y sección", "11:40"],
] as const;

const surgeries = slide(
  "surgeries",
  plate([0, 0, 270, 262], 0, [operation]),
  playButton(135, 131, 24),
  progress(18, 244, 234, 0.42),
  fill(oval(116, 244, 6), MINT),
  write("CIRUGÍA GENERAL", 18, 288, 9, { face: "bold", colour: MINT, tracking: 0.08 }),
  write("Colecistectomía", 18, 311, 20, { face: "bold" }),
  ...CHAPTERS.map(([title, time], index) => {
    const y = 328 + index * 40;
    const playing = index === 1;
    return (
      fill(box(16, y, 238, 34, 10), playing ? "#0d3d3a" : CARD) +
      write(time, 27, y + 21, 10, { colour: playing ? MINT : SKY }) +
      write(title, 68, y + 21, 11)
    );
  }),
);

const LESSONS = ["Ritmo y frecuencia", "El eje eléctrico", "Isquemia e infarto", "Arritmias en la guardia"];

/**
 * The figures agree by hand: two of the four lessons are ticked, the bar has a share of 0.5 and
 * the text says 50%. Change them together.
 */
const courses = slide(
  "courses",
  plate([0, 0, 270, 200], 1, [motif("ecg")], 225),
  write("CURSO CON CERTIFICADO", 18, 226, 9, { face: "bold", colour: SKY, tracking: 0.08 }),
  write("Electrocardiografía", 18, 249, 20, { face: "bold" }),
  progress(20, 268, 194, 0.5),
  write("50%", 226, 272, 11, { colour: MINT }),
  ...LESSONS.map((title, index) => {
    const y = 288 + index * 40;
    const finished = fill(oval(35, y + 17, 9), MINT) + line(`M31 ${y + 17}l3 3l5.5-6`, INK, 2);
    // The third lesson is the current one and gets a play button; the one after it gets an empty
    // ring.
    const ahead = index === 2 ? playButton(35, y + 17, 9) : line(oval(35, y + 17, 8), WHITE, 1.5, 0.3);
    return fill(box(16, y, 238, 34, 10), CARD) + (index < 2 ? finished : ahead) + write(title, 54, y + 21, 11);
  }),
);

/**
 * The last line is shorter, as at the end of a real paragraph.
 */
const paragraph = (y: number, lines: number) =>
  repeat(lines, (row) => line(`M22 ${y + row * 12}h${row === lines - 1 ? 140 : 226}`, "#c6d0d8", 4));

/**
 * The light page covers the slide's dark ground, so text here needs a dark colour in place of
 * `write`'s white. The chart's bars stand on y = 438 and grow more solid from 0.45 to 1.
 */
const articles = slide(
  "articles",
  fill(box(0, 0, 270, 460), "#f6f9fb"),
  fill(box(20, 24, 126, 20, 10), "#d0f7ee"),
  write("REVISADO POR PARES", 83, 37, 8.5, { face: "bold", colour: "#05695a", tracking: 0.06, centred: true }),
  write("Terapia génica:", 20, 74, 21, { face: "bold", colour: INK }),
  write("avances recientes", 20, 99, 21, { face: "bold", colour: INK }),
  plate([20, 116, 230, 140, 14], 2, [motif("dna")], 215),
  write("Resumen", 20, 283, 13, { face: "bold", colour: INK }),
  paragraph(299, 3),
  write("Resultados", 20, 355, 13, { face: "bold", colour: INK }),
  ...[22, 34, 29, 48, 58, 72].map((height, index) =>
    fill(box(22 + index * 39, 438 - height, 30, height, 5), index === 5 ? "#08c9a9" : SKY, 0.45 + index * 0.11),
  ),
);

export const pictures: Picture[] = [
  intro("intro", 0, ["scalpel", motif("lamp"), "suture"]),
  intro("intro2", 1, ["stethoscope", motif("heart"), "ecg"]),
  intro("intro3", 2, ["neuron", motif("brain"), "eye"]),
  intro("intro4", 4, ["dna", motif("book"), "medicine"]),
  intro("intro5", 3, ["radiograph", motif("lungs"), "microbe"]),
  welcome,
  surgeries,
  courses,
  articles,
];
