import { ANY_MOTIF, findMotif, type MotifName } from "./motifs/motifs";
import { COLOURS, type Palette } from "./palettes";
import { createPen, type Pen } from "./pen";
import type { Random } from "./random";
import { box, fill, group, line, mix, oval, repeat, type Size, svgDocument } from "./svg";

const { white, steel, graphite } = COLOURS;
/** One light for the room and for the cut-outs, so that a cut-out laid on its object covers it exactly. */
const DAYLIGHT: Palette = { deep: "#0c2a3d", wash: "#16789c", glow: "#5df2d6", spark: "#1f7bff" };

const motifOf = (words: string[], random: Random) => findMotif(words) ?? random.pick(ANY_MOTIF);

/** A motif alone, on nothing. */
export function cutout(words: string[], random: Random) {
  return motifOf(words, random).draw(createPen(DAYLIGHT, random)).join("");
}

/** A bright picture whose top and bottom edges are two flat colours, which the key can name in hexadecimal. */
export function tabletop(words: string[], size: Size, random: Random) {
  const [wall = "#fff3d6", table = "#0f766e"] = words
    .filter((word) => /^[0-9a-f]{6}$/.test(word))
    .map((hex) => `#${hex}`);
  const pen = createPen(DAYLIGHT, random);
  const unit = Math.min(size.width, size.height) / 250;
  const [width, height] = [size.width / unit, size.height / unit];
  const left = -width / 2;
  const body = [
    fill(box(left, -height / 2, width, height), wall),
    fill(oval(0, 0, 112), white, 0.6),
    line(oval(0, 0, 120), table, 1.2, 0.25, "1 7"),
    repeat(2, (side) => line(`M${side ? 165 : -170} ${side ? -50 : 5}m-9 0h18m-9-9v18`, table, 5, 0.2)),
    pen.fade(box(left, 78, width, 34), mix(table, white, 0.2), table),
    fill(box(left, 111, width, height), table),
    fill(oval(0, 99, 74, 8), DAYLIGHT.deep, 0.22),
    group("translate(-100 -102)", ...motifOf(words, random).draw(pen)),
  ];
  return svgDocument(size, body.join(""), `${left} ${-height / 2} ${width} ${height}`);
}

const ROOM = { width: 200, height: 280 };

/** The left edge, top edge and side of the square in which each object lies. */
const ROOM_OBJECTS = {
  radiograph: [134, 44, 50],
  ecg: [18, 132, 56],
  stethoscope: [142, 116, 38],
  medicine: [28, 46, 34],
} satisfies Partial<Record<MotifName, [number, number, number]>>;

/** Where an object lies in the room, in percent of the picture. */
export function placeInRoom(name: keyof typeof ROOM_OBJECTS) {
  const [x, y, side] = ROOM_OBJECTS[name];
  const across = (length: number) => (100 * length) / ROOM.width;
  const down = (length: number) => (100 * length) / ROOM.height;
  return { left: across(x), top: down(y), width: across(side), height: down(side) };
}

function furniture({ solid, fade, tube }: Pen) {
  const wood = "#e0a96d";
  const wheel = (x: number) => solid(oval(x, 246, 4), graphite, 2);
  const binders = (x: number, floor: number) =>
    repeat(4, (i) => {
      const tall = 18 + ((i * 5) % 7);
      return solid(
        box(x + i * 6, floor - tall, 5.4, tall, 1),
        ["#f7909a", "#7fb2ff", "#fbcd72", "#7ddcc0"][i] ?? white,
        1.5,
      );
    });
  return [
    fill(box(0, 0, 200, 280), "#dff3f4"),
    fill(box(0, 164, 200, 60), "#b5e0e0"),
    line("M0 164H200", white, 2.5),
    fade(box(0, 222, 200, 58), "#c9d6e4", "#e6edf5"),
    repeat(9, (i) => line(`M${i * 25} 223L${i * 37 - 48} 280`, white, 0.6, 0.7)),
    line("M0 222H200M0 238H200M0 258H200", white, 0.8, 0.8),
    // The clock and the window.
    solid(oval(110, 48, 11), white, 2, line("M110 41v7l5 3", graphite, 1.2)),
    fade(box(84, 98, 42, 48, 2), "#8fd3ff", "#e9f8ff"),
    fill(oval(98, 112, 8, 3.5) + oval(114, 132, 7, 3), white, 0.9),
    line(`${box(84, 98, 42, 48, 2)}M105 98v48M84 122h42`, white, 2.4),
    // Two shelves.
    binders(66, 81),
    solid(box(14, 81, 80, 4, 1.5), wood, 1.5),
    binders(18, 116),
    solid(box(50, 102, 16, 14, 2), white, 2, line("M58 105v8M54 109h8", COLOURS.artery, 2.2)),
    solid(box(14, 116, 58, 4, 1.5), wood, 1.5),
    // The light box, and the rail with its hooks.
    solid(box(134, 40, 50, 58, 4), white, 3),
    solid(box(140, 113, 44, 4, 2), steel, 1.5),
    // The trolley.
    wheel(24),
    wheel(68),
    solid(box(16, 184, 60, 58, 4), "#ef5a63", 4),
    repeat(3, (i) => fill(box(20, 192 + i * 16, 52, 13, 2), white, 0.22) + line(`M38 ${198 + i * 16}h16`, white, 1.8)),
    solid(box(13, 182, 66, 5, 2), steel, 1.5),
    // The couch.
    tube("M100 208V244M182 208V244M100 232H182", steel, 3.5),
    wheel(100),
    wheel(182),
    solid(box(90, 196, 102, 14, 6), "#3d8bd9", 4),
    solid(box(160, 185, 28, 12, 6), white, 3),
    solid(box(94, 193, 56, 12, 4), "#f3fbff", 2),
  ];
}

/** A treatment room in which to look for things. */
export function room(random: Random) {
  const pen = createPen(DAYLIGHT, random);
  const objects = Object.entries(ROOM_OBJECTS).map(([name, [x, y, side]]) =>
    group(`translate(${x} ${y}) scale(${side / 200})`, ...motifOf([name], random).draw(pen)),
  );
  const size = { width: ROOM.width * 4, height: ROOM.height * 4 };
  return svgDocument(size, [...furniture(pen), ...objects].join(""), `0 0 ${ROOM.width} ${ROOM.height}`);
}
