/*
 * Draws operating theatre scenes: graspers, scissors with a scalpel, a wound being stitched and a
 * ceiling lamp. The grasper is a shared building block that takes the whole pen, so motifs using
 * it keep the pen as well as its helpers. Tools are drawn upright or along the x axis and then
 * turned by a group, and painting order settles what lies in front.
 */
import { COLOURS } from "../palettes";
import type { Motif, Pen } from "../pen";
import { box, fill, group, line, mirrored, oval, polar, repeat } from "../svg";

const { steel, graphite, white, tissue, muscle, fat } = COLOURS;

/** A laparoscopic grasper with its tip at (x, y) and its shaft running off towards `degrees`. */
export function grasper({ solid, tube, ball }: Pen, x: number, y: number, degrees: number, length: number) {
  // Only one jaw is outlined; flipping it across the shaft axis gives the other, so the pair stays
  // symmetrical.
  const jaw = solid(
    "M27 -3C18 -4 8 -10 -1 -12C-3 -10 -1 -8 2 -7L5 -7.500L7 -5L10 -5.500L12 -3L15 -3.500L24 3Z",
    steel,
    1.6,
  );
  // Rotation happens about the tip before the move, so the tip stays at x, y whatever the angle.
  // The length is measured from the tip, not from the pivot at 26, and has to exceed 46 for the
  // shaft to run outwards.
  return group(
    `translate(${x} ${y}) rotate(${degrees})`,
    jaw,
    group("scale(1 -1)", jaw),
    tube("M26 0H46", steel, 8),
    tube(`M46 0H${length}`, graphite, 9),
    ball(26, 0, 1.8, graphite),
  );
}

/**
 * The sleeves are added after both graspers so that they wrap the shafts, 82 to 130 units from the
 * tip. Their positions and angles repeat those of the grasper calls and must change with them.
 */
export const instruments: Motif = (pen) => [
  pen.glow(100, 92, 64, white, 0.3),
  line("M128 74C160 40 120 14 92 30S30 30 24 62", pen.palette.glow, 1.6),
  pen.tube("M128 74A29 29 0 0 1 72 84", steel, 3.4),
  grasper(pen, 80, 92, 128, 330),
  grasper(pen, 120, 90, 48, 330),
  ...[
    [80, 92, 128],
    [120, 90, 48],
  ].map(([x, y, degrees]) =>
    group(
      `translate(${x} ${y}) rotate(${degrees})`,
      pen.tube("M82 0H118", steel, 14),
      pen.solid(box(108, -13, 22, 26, 5), pen.palette.spark, 6),
    ),
  ),
];

/**
 * Half of the scissors is mirrored inside the rotated group, so the reflection takes place across
 * the upright line x 100 before the tilt. The pivot is drawn after the mirroring, since it sits on
 * that line and is needed once.
 */
export const scalpel: Motif = ({ solid, tube, shade, gloss }) => [
  group(
    "rotate(34 100 100)",
    mirrored(
      tube("M100 84C102 110 112 134 116 156", steel, 6),
      tube(oval(121, 171, 12, 15), COLOURS.gold, 5),
      solid("M104 92C104 60 98 30 90 2C88 34 92 66 96 92Z", steel, 2.5),
    ),
    solid(oval(100, 86, 5), graphite, 2),
  ),
  group(
    "rotate(-38 100 100)",
    solid("M95 58V40C88 28 92 8 106 -6C108 14 106 36 105 58Z", "#eef6fc", 3),
    solid("M96 44H104L107 70L109 188Q100 204 91 188L93 70Z", steel, 5),
    repeat(9, (i) => line(`M95 ${80 + i * 4.5}h10`, shade(steel, 0.8), 1.2)),
    gloss("M96 128V184", 1.4),
  ),
];

export const suture: Motif = (pen) => {
  const { solid, tube, palette, shade } = pen;
  // The three tissue layers are painted from deepest to skin, each higher up, so a band of the
  // lower ones shows along the front edge. The last dot covers the point at 124, 96 where the
  // thread enters the skin.
  return [
    solid("M8 132L92 176L192 120V138L92 196L8 150Z", muscle, 5),
    solid("M8 120L92 164L192 108V126L92 183L8 138Z", fat, 4),
    solid("M8 118L106 68L192 106V112L92 168L8 124Z", "#f6b79b", 8),
    fill("M52 140Q104 118 150 90Q118 122 52 140Z", shade(muscle, 0.5)),
    repeat(4, (i) => {
      // Stitches climb 7.6 for every 16 across, close to the slope of the wound, and run from 58,
      // 124 to 106, 101.2. The rest of the cut stays open for the needle.
      const [x, y] = [58 + i * 16, 124 - i * 7.6];
      return tube(`M${x} ${y}q12 0 18 16`, "#2743b8", 2.2) + line(`M${x} ${y}l-7 -6M${x} ${y}l1 -9`, "#2743b8", 1.3);
    }),
    line("M124 96C110 60 40 84 44 44S84 22 92 34", palette.glow, 1.6),
    tube("M92 34A27 27 0 0 1 134 68", steel, 3.2),
    grasper(pen, 114, 36, -24, 300),
    fill(oval(124, 96, 1.6), tissue),
  ];
};

/**
 * The beam is painted first so that the housing covers its top edge, and it fades out towards the
 * table.
 */
export const lamp: Motif = ({ palette, solid, tube, ball, glow, fade }) => [
  fade("M30 86L-24 230H224L170 86Z", white, palette.glow, 0.4, 0),
  tube("M100 46V26L156 8H400", steel, 8),
  ball(100, 27, 7, graphite),
  solid("M14 84C14 54 56 38 100 38S186 54 186 84Z", steel, 12),
  solid(oval(100, 86, 87, 33), steel, 5),
  fill(oval(100, 87, 78, 27), palette.deep, 0.85),
  repeat(9, (i) => {
    // A radius of 1 gives a bare direction, which is then stretched by 56 across and 17 down to
    // place the bulbs on an ellipse. Nine steps of 40 degrees close the ring.
    const [across, down] = polar(0, 0, i * 40 + 10, 1);
    const [x, y] = [100 + across * 56, 87 + down * 17];
    // Bulbs reach at most 69 across and 22.6 down from the centre, inside the dark oval of 78 by
    // 27, though their glow may spread past it.
    return glow(x, y, 27, palette.glow, 0.7) + fill(oval(x, y, 13, 5.6), white);
  }),
  tube("M100 86V108", steel, 9),
  solid("M26 178C28 168 44 168 50 172C70 160 100 164 124 168C146 170 166 164 174 178V186H26Z", "#2fb5b0", 6),
  solid(box(16, 182, 168, 8, 4), steel, 3),
];
