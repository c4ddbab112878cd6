/*
 * Draws pictures of the chest and its vessels, plus an X-ray film and a heart monitor, as lists of
 * SVG fragments. A motif takes a pen, picks the drawing helpers it needs and returns its fragments
 * in painting order, so later ones cover earlier ones. Coordinates are laid out around a centre at
 * 100, 100, and shapes that run past the edges of that square are meant to be cut off. The motifs
 * keep no state between calls.
 */
import { COLOURS } from "../palettes";
import type { Motif } from "../pen";
import { box, fill, group, line, mirrored, oval, repeat } from "../svg";

const { artery, vein, muscle, fat, tissue, bone, cartilage, white, graphite } = COLOURS;

/**
 * The great vessels come first so that the muscle hides their roots, while the last solid and the
 * vein tube lie over the muscle. The nine fibre lines step by 10 on the left and 11 on the right,
 * so they fan out slightly: the first ends at y 92 and the last at 180.
 */
export const heart: Motif = ({ solid, tube, branches, gloss, shade }) => [
  tube("M138 76L163 71M138 87L165 88", artery, 9),
  tube("M67 24C65 42 65 58 68 80M64 128L64 164", vein, 17),
  tube("M98 38L91 14M111 34L112 10M123 38L131 16", artery, 9),
  tube("M90 92C84 64 88 39 110 37C128 36 134 50 134 72", artery, 24),
  solid("M70 64C50 64 38 88 42 110C44 126 54 138 68 140L94 90C90 76 82 64 70 64Z", "#d4506e", 11),
  solid(
    "M78 88C92 78 128 76 144 92C164 112 170 156 155 182C147 195 124 191 104 181C78 169 58 153 58 129C58 111 66 97 78 88Z",
    muscle,
    20,
    repeat(9, (i) => line(`M52 ${96 + i * 10}Q104 ${132 + i * 10} 170 ${92 + i * 11}`, shade(muscle, 1), 0.7, 0.16)),
    line("M121 88C122 122 128 152 146 188M84 84C66 100 62 124 66 152", fat, 11, 0.4),
    branches(124, 112, 42, 17, 2.4, "#a5142e"),
    branches(126, 132, 128, 15, 2.2, "#a5142e"),
    branches(133, 154, 50, 11, 1.8, "#3556c4", 3),
    branches(70, 114, 32, 15, 2.2, "#3556c4"),
    branches(67, 136, 30, 15, 2, "#a5142e"),
    tube("M125 88C126 122 132 152 149 186", vein, 3),
    tube("M120 88C121 122 127 152 144 187M86 86C68 100 64 124 68 152", artery, 4),
  ),
  solid("M124 76C136 64 156 72 156 90C156 101 148 106 141 101C134 98 124 92 124 76Z", "#d4506e", 7),
  tube("M103 94C103 78 110 63 128 59L154 55", vein, 20),
  gloss("M84 116C88 108 94 106 100 108"),
];

/**
 * The two outlines differ, so they are written out separately, but their inner detail shares one
 * formula in which side flips offsets from x 100: 100 - side * 70 gives 30 and 170. Angles flip
 * about 90 in the same way, so 105 stays 105 on one side and becomes 75 on the other. The airway
 * follows the lungs to stay on top, and its last ring, at y 67.2, stops just before the fork at
 * 72.
 */
export const lungs: Motif = ({ solid, tube, branches, gloss, shade }) => [
  ...[
    {
      side: 1,
      path: "M82 44C62 36 30 76 19 128C14 152 14 178 27 183C41 186 58 167 80 163C92 159 90 140 90 120C90 96 95 52 82 44Z",
    },
    {
      side: -1,
      path: "M118 44C138 36 170 76 181 128C186 152 186 180 173 185C160 188 146 176 134 168C124 160 132 142 120 128C106 112 105 52 118 44Z",
    },
  ].map(({ side, path }) =>
    solid(
      path,
      tissue,
      18,
      line(`M${100 - side * 70} 92Q${100 - side * 52} 134 ${100 - side * 20} 160`, shade(tissue, 0.8), 1.4, 0.6),
      ...[105, 140, 185, 235].map((degrees, index) =>
        branches(100 - side * 24, 96, 90 + side * (degrees - 90), 27 - index * 4, 3.6, "#fff0ea", 5),
      ),
    ),
  ),
  tube("M100 14V72M100 72Q94 86 77 96M100 72Q106 86 123 96", "#f3e3ea", 11),
  repeat(9, (i) => line(`M95.5 ${16 + i * 6.4}q4.5 2.4 9 0`, shade(cartilage, 0.6), 1.3, 0.8)),
  gloss("M48 78C54 66 62 58 70 54"),
];

/**
 * The rings are drawn from the bottom up, from y 182 to 94, so a higher ring overlaps the one
 * below it. The gland comes after them because it has to wrap over the front of the windpipe.
 */
export const thyroid: Motif = ({ solid, tube, branches, gloss }) => [
  mirrored(tube("M36 14C42 70 40 130 32 188", vein, 11), tube("M50 16C56 70 54 130 50 188", artery, 9)),
  repeat(9, (i) => tube(`M84 ${182 - i * 11}q16 6 32 0`, cartilage, 10)),
  solid("M66 26C80 22 92 28 100 38C108 28 120 22 134 26C138 50 128 76 112 86H88C72 76 62 50 66 26Z", "#d7ecf5", 11),
  solid(
    "M66 66C76 70 78 104 90 112Q100 118 110 112C122 104 124 70 134 66C148 66 158 110 154 136C150 162 128 162 116 148Q100 138 84 148C72 162 50 162 46 136C42 110 52 66 66 66Z",
    muscle,
    14,
    mirrored(branches(62, 66, 88, 25, 2.2, "#9c1530", 5), branches(46, 142, -20, 15, 1.8, "#4560cf")),
  ),
  gloss("M55 108C56 96 59 86 63 80", 2.4),
];

export const radiograph: Motif = ({ palette, glow, clip, fade }) => {
  // One path serves as background, clip region and border, so resizing the film here keeps the
  // three aligned.
  const film = box(20, 6, 160, 188, 8);
  // Fakes a blurred exposure with two strokes of the same path, a wide faint one under a narrow
  // bright one. A width of 3.8 at opacity 0.42 gets a halo 5.7 wide at 0.126.
  const exposed = (path: string, width: number, opacity: number) =>
    line(path, "#bfe4ff", width * 1.5, opacity * 0.3) + line(path, "#e6f5ff", width, opacity);
  // Inside the clip the order builds the exposure: the body, the dark lung fields over it, then
  // the glows, ribs and spine on top. The body starts at y 0 and ends at 200 while the film covers
  // 6 to 194, so without the clip it would spill over the border. The border itself is stroked
  // afterwards to stay whole.
  return [
    fill(film, "#04101f"),
    clip(
      film,
      fade(
        "M84 0C84 24 70 26 20 36V70C34 80 30 140 30 200H170C170 140 166 80 180 70V36C130 26 116 24 116 0Z",
        "#3b6890",
        "#79a9cf",
        0.6,
        0.8,
      ),
      mirrored(fill("M88 36C62 34 38 90 38 170C54 152 76 152 90 156Z", "#030c18", 0.92)),
      glow(112, 132, 46, "#dcefff", 0.95),
      glow(100, 84, 30, "#dcefff", 0.5),
      mirrored(
        repeat(9, (i) => {
          // Ribs start at x 94 and run left, so a smaller reach means a wider rib. Reach falls
          // from 68 at the top to about 36 by the eighth rib and then levels off, which gives the
          // cage its rounded shape.
          const [y, reach] = [42 + i * 13.5, 68 - 32 * Math.sin((i / 8) * 1.7)];
          return (
            exposed(`M94 ${y}C${reach + 18} ${y - 9} ${reach} ${y} ${reach} ${y + 13}`, 3.8, 0.42) +
            exposed(`M${reach} ${y + 13}q2 13 ${26 - i} 19`, 3.4, 0.17)
          );
        }),
        exposed("M92 46C74 44 62 32 36 34", 4.6, 0.7),
        exposed("M26 48L14 110", 14, 0.5),
      ),
      repeat(18, (i) => fill(box(93 - i * 0.1, 6 + i * 10.6, 14 + i * 0.2, 8.4, 2.5), "#e6f5ff", 0.5)),
    ),
    line(film, palette.glow, 1.2, 0.8),
    line("M164 16v10h6", white, 1.5, 0.8),
  ];
};

export const ecg: Motif = ({ palette, solid, glow, ball }) => {
  // One heartbeat in relative commands, 57 units wide. Its rises and falls cancel out (6 - 42 + 56
  // - 20 = 0), so copies can be chained without the baseline drifting.
  const beat = "h7q4-7 8 0h5l3 6l5-42l6 56l4-20h7q6-14 12 0";
  // Two full beats take the pen from x 16 to 130, and the partial third adds 28 and stops at the
  // top of its spike, at 158, 52. The glow and white dot below are placed at that point by hand,
  // so a change to the beat or the start must move them too.
  const trace = `M16 88${beat.repeat(2)}h7q4-7 8 0h5l3 6l5-42`;
  // The trace is stroked twice, wide and faint before narrow, to make it shine. The lower wave
  // also returns to its own baseline: five repeats of 33 units run from x 16 to 181, inside the
  // screen's right edge at 190.
  return [
    solid("M86 150H114L120 178H80Z", graphite, 5),
    solid(box(58, 174, 84, 9, 4), graphite, 3),
    solid(box(2, 24, 196, 134, 13), graphite, 6),
    fill(box(10, 32, 180, 112, 7), palette.deep),
    repeat(14, (i) => line(`M${22 + i * 12} 33v110`, palette.glow, 0.4, 0.2)),
    repeat(9, (i) => line(`M11 ${40 + i * 12}h178`, palette.glow, 0.4, 0.2)),
    line(trace, palette.glow, 7, 0.16),
    line(trace, palette.glow, 2.2),
    glow(158, 52, 17, palette.glow, 0.9),
    fill(oval(158, 52, 2.6), white),
    line(`M16 132${"c6 0 6-18 12-18s5 9 9 9s6 9 12 9".repeat(5)}`, fat, 1.6, 0.9),
    ...[artery, fat, palette.glow].map((colour, i) => ball(160 + i * 10, 151, 2.6, colour)),
  ];
};

export const vessel: Motif = ({ random, solid, tube, ball, shade, clip }) => {
  // Runs from x -6 to 206, past both ends of the clip box at 8 and 192, so the blood appears to
  // continue beyond the cut vessel.
  const lumen = "M-6 72C60 62 130 82 206 70V130C130 142 60 122 -6 132C-16 120 -16 84 -6 72Z";
  // Draws the cell at the origin because the transform applies from right to left: the disc is
  // flattened, then tilted, then moved into place. Flattening by 0.55 turns a radius of 10 into
  // 5.5 across the short axis.
  const redCell = (x: number, y: number) =>
    group(
      `translate(${x} ${y}) rotate(${random.between(0, 180)}) scale(1 ${random.between(0.55, 1)})`,
      ball(0, 0, 10, artery),
      fill(oval(0, 0, 5), shade(artery, 0.7), 0.55),
    );
  // Cells 5 to 10, at x 76 to 136, pass over the fatty plaque, so they are held at y 86 or 97 to
  // clear its crest near 113. The others scatter between 86 and 120 through the remainder formula.
  // The wall outline repeats the clip box and has to change with it.
  return [
    group(
      "rotate(-34 100 100)",
      tube("M70 80C84 46 108 34 128 12", muscle, 26),
      tube("M20 101C70 96 130 108 180 101", muscle, 84),
      clip(
        box(8, 70, 184, 63, 31),
        solid(lumen, "#6d0f26", 12),
        solid("M66 136C84 106 122 102 146 142Z", fat, 8),
        repeat(15, (i) => redCell(16 + i * 12, i > 4 && i < 11 ? 86 + (i % 2) * 11 : 86 + ((i * 17) % 35))),
        ball(48, 104, 7, bone),
      ),
      line(box(8, 70, 184, 63, 31), tissue, 3.4),
    ),
  ];
};
