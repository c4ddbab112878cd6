/*
 * Draws organs of the belly, each as a function that takes a pen and returns SVG strings in
 * painting order, on a field of about 200 by 200 units. Vessels and ducts mostly come first so
 * that the organ covers their inner ends, and moving an entry changes what hides what. Two motifs
 * also take numbers from the pen's random, so the count and order of those draws affect what is
 * drawn later.
 */
import { COLOURS } from "../palettes";
import type { Motif } from "../pen";
import { fill, group, line, mirrored, oval, polar, repeat } from "../svg";

const { artery, vein, muscle, fat, tissue, mucosa, bile, bone } = COLOURS;

/**
 * The larger lobe is painted over the edge of the smaller one, and the bone-coloured tube then
 * follows that edge to hide the seam. The bile-coloured sac goes in before both, so its top
 * disappears under the larger lobe.
 */
export const liver: Motif = ({ solid, tube, branches, gloss }) => [
  tube("M98 30V168", vein, 18),
  tube("M118 100C118 130 120 150 118 174", artery, 9),
  tube("M70 126C82 116 92 122 92 136C92 152 86 164 80 178M100 104L92 134", bile, 6),
  solid("M76 108C88 122 74 146 62 156C52 164 38 156 42 142C46 128 62 108 76 108Z", bile, 9),
  solid(
    "M108 50C136 46 176 48 192 56C198 66 170 92 146 106C132 114 118 118 106 116Z",
    COLOURS.liver,
    15,
    branches(108, 84, -12, 24, 2.6, "#f0a08c"),
  ),
  solid(
    "M116 48C90 36 44 32 24 54C6 74 6 118 12 146C16 158 32 146 48 136C68 124 96 124 112 114C120 96 120 70 116 48Z",
    COLOURS.liver,
    20,
    branches(112, 92, 195, 30, 3, "#f0a08c", 5),
    branches(108, 96, 160, 30, 2.6, "#7f95f0", 4),
  ),
  tube("M116 47C121 72 120 98 111 122", bone, 3.4),
  gloss("M30 68C38 54 54 48 72 48"),
];

/**
 * The stones sit on a spiral: 137 degrees between neighbours and a distance that grows with the
 * root of `i` spread them evenly. Stone 0 is in the middle, stone 4 lies 5.8 × 2 = 11.6 out and
 * stone 8 about 16.4.
 */
export const gallbladder: Motif = ({ random, solid, tube, ball, branches, gloss, shade }) => [
  tube("M164 186C162 140 160 90 166 44M162 92C150 66 120 48 96 66", artery, 6),
  tube("M140 62C138 110 146 150 138 188M140 62C134 44 122 32 108 18M140 62C146 42 158 30 176 18", bile, 13),
  tube("M92 72C100 48 116 62 118 76C120 90 130 94 140 104", bile, 10),
  solid(
    "M96 58C112 66 108 88 104 106C100 136 90 178 56 182C24 184 10 152 24 124C38 98 66 88 76 70C80 60 88 55 96 58Z",
    bile,
    19,
    branches(96, 64, 122, 24, 1.8, "#d8404e", 5),
    fill(oval(58, 146, 27, 25), shade(bile, 1), 0.8),
    repeat(9, (i) => ball(...polar(58, 149, i * 137, 5.8 * Math.sqrt(i)), random.between(5, 7.5), fat)),
    line(oval(58, 146, 27, 25), "#c8f5c0", 2, 0.8),
  ),
  gloss("M40 116C48 106 58 100 66 92"),
];

/**
 * The five folds start 10 units apart at the top and draw together at the lower left. Each small
 * vessel starts 68 from (118, 104) and grows along its bearing plus 180, which is back towards the
 * middle.
 */
export const stomach: Motif = ({ solid, tube, branches, gloss, shade }) => [
  tube("M92 12C92 36 96 50 112 66", mucosa, 19),
  tube("M66 128C40 116 22 132 24 156C26 176 40 184 58 186", mucosa, 21),
  solid(
    "M104 52C112 28 150 24 168 48C188 74 186 124 160 152C136 178 92 178 68 154C60 146 54 142 48 138C44 128 48 116 58 114C74 118 86 126 100 116C116 102 112 76 104 52Z",
    tissue,
    22,
    repeat(5, (i) =>
      line(
        `M${120 + i * 10} ${56 - i}C${132 + i * 13} ${104 + i * 4} ${112 + i * 12} ${134 + i * 9} ${76 + i * 2} ${130 + i * 6}`,
        shade(tissue, 0.7),
        1.8,
        0.3,
      ),
    ),
    ...[-35, -5, 25, 55, 85, 112].map((degrees) =>
      branches(...polar(118, 104, degrees, 68), degrees + 180, 13, 1.7, "#c81e3e"),
    ),
  ),
  tube("M174 60C190 92 182 134 160 155C138 176 98 178 74 161", artery, 3),
  gloss("M122 50C128 42 138 40 146 42"),
];

export const bowel: Motif = ({ tube, ball }) => {
  const colon = [
    [34, 138],
    [31, 122],
    [30, 106],
    [30, 90],
    [30, 74],
    [32, 58],
    [38, 43],
    [53, 38],
    [68, 42],
    [83, 46],
    [99, 47],
    [115, 45],
    [130, 40],
    [145, 34],
    [160, 32],
    [169, 45],
    [171, 61],
    [171, 77],
    [171, 93],
    [170, 109],
    [168, 125],
    [162, 140],
    [150, 151],
    [135, 154],
    [120, 153],
  ] as const;
  // Each small loop starts where the one before it ended. The balls go down in reverse, so the
  // first point of `colon` ends up on top. In the line each pair prints as "34,138", and the pairs
  // after the first become straight segments.
  return [
    tube("M34 148C30 166 42 168 42 180", muscle, 7),
    ...[
      "M104 62C130 56 150 66 142 78C132 90 100 66 76 70",
      "M76 70C52 70 52 92 72 92C92 92 104 84 120 94",
      "M120 94C140 90 154 104 142 114C130 122 112 104 94 110",
      "M94 110C76 104 54 104 60 118C66 130 100 122 118 128",
      "M118 128C136 130 128 142 108 138C88 134 76 146 46 136",
    ].map((loop) => tube(loop, mucosa, 16)),
    tube("M122 153C104 154 100 166 100 186", "#ee7b86", 20),
    ...colon.toReversed().map(([x, y]) => ball(x, y, 15, "#ee7b86")),
    line(`M${colon.join(" ")}`, "#ffe1d6", 1.8, 0.55),
  ];
};

export const kidney: Motif = ({ solid, tube, gloss, shade }) => {
  // Serves for the body and for its paler inside, which is shrunk around roughly (83, 100) and so
  // leaves a rim.
  const outline =
    "M96 16C58 12 30 52 30 102C30 152 58 188 94 184C122 180 130 152 116 132C106 116 106 88 118 72C132 50 124 20 96 16Z";
  // The bearings lie evenly either side of 180, so the right side, where the vessels enter, stays
  // free.
  const lobes = [82, 116, 148, 180, 212, 244, 278];
  return [
    tube("M104 88C130 82 148 86 172 78M172 24V150", artery, 13),
    tube("M104 104C128 100 140 106 154 104M154 36V164", vein, 15),
    solid(outline, "#c8434e", 16, group("translate(15 17) scale(.82 .83)", fill(outline, "#f28f8c", 0.75))),
    ...lobes.map((degrees) => {
      // Takes a bearing relative to the lobe, then narrows and stretches the result to suit the
      // tall outline. For the lobe at 180, `at(0, 27)` gives x = 90 - 27 × 0.78 ≈ 69 and y = 100,
      // where that lobe's pale tube ends.
      const at = (turn: number, distance: number) => {
        const [x, y] = polar(0, 0, degrees + turn, distance);
        return `${90 + x * 0.78} ${100 + y * 1.12}`;
      };
      return (
        solid(`M${at(0, 27)}L${at(-12, 54)}Q${at(0, 63)} ${at(12, 54)}Z`, "#a82844", 3) +
        repeat(3, (i) => line(`M${at(0, 31)}L${at(i * 7 - 7, 54)}`, shade(tissue, 0), 0.6, 0.5))
      );
    }),
    tube(
      lobes
        .map((degrees) => `M100 106Q88 102 ${90 + polar(0, 0, degrees, 21)[0]} ${100 + polar(0, 0, degrees, 31)[1]}`)
        .join(""),
      "#fde6b8",
      7,
    ),
    tube("M94 103C122 110 134 134 134 190", "#fde6b8", 11),
    gloss("M44 62C50 44 62 30 76 25", 2),
  ];
};

/**
 * The lumpy surface is 130 scattered balls, at three random draws each. The branches start at y =
 * 122 - 0.27x, from 103 at x = 70 to 85 at x = 136, so they climb with the gland. The wide tissue
 * tube comes last and passes in front of the gland's left end.
 */
export const pancreas: Motif = ({ random, solid, tube, ball, branches }) => [
  tube("M100 28V176", vein, 13),
  tube("M116 24V178M116 56C132 44 140 62 154 50S170 54 178 48", artery, 8),
  solid(
    "M176 34C196 36 204 72 194 98C188 110 174 104 174 90C174 76 162 68 162 54C162 42 168 34 176 34Z",
    "#96468f",
    10,
  ),
  solid(
    "M48 84C66 68 96 80 122 72C146 64 166 56 180 66C186 82 160 96 136 104C116 110 98 108 90 118C96 134 84 148 62 146C36 142 30 104 48 84Z",
    fat,
    12,
    repeat(130, () => ball(random.between(34, 184), random.between(62, 146), random.between(5, 8), fat)),
    ...[70, 92, 114, 136].map((x) => branches(x, 122 - x * 0.27, -60, 8, 1.2, "#fff8e6", 2)),
    tube("M40 122C70 110 80 96 110 92S150 82 170 72", bone, 3.4),
  ),
  tube("M62 24C62 56 58 90 42 118", bile, 6),
  tube("M74 58C40 48 20 74 20 110C20 150 44 168 80 164C104 162 122 150 138 154", tissue, 22),
];

/**
 * Only the left side is written out inside `mirrored`, so an edit there shows on both sides. The
 * body comes after the tubes to cover their inner ends, and the dark cavity after the body,
 * narrowing to a channel 5 wide.
 */
export const uterus: Motif = ({ solid, tube, ball, branches, gloss }) => [
  mirrored(
    tube("M74 80L42 96", mucosa, 4),
    tube("M72 62C50 44 20 42 13 66C10 78 14 86 20 90", tissue, 9),
    tube(
      repeat(5, (i) => `M19 88L${polar(19, 88, 10 + i * 30, 13)}`),
      muscle,
      3.6,
    ),
    solid(oval(44, 99, 16, 11), "#fbe0cf", 6, ball(39, 97, 3.4, fat), ball(49, 101, 2.6, fat)),
  ),
  solid("M84 136H116C120 156 116 174 112 186H88C84 174 80 156 84 136Z", mucosa, 9),
  solid(
    "M100 42C126 42 142 54 140 74C138 98 120 112 118 134C118 156 82 156 82 134C80 112 62 98 60 74C58 54 74 42 100 42Z",
    "#f0708a",
    16,
    mirrored(branches(76, 118, -85, 16, 1.5, "#b81c44")),
  ),
  solid("M78 64Q100 72 122 64C116 84 104 96 102.5 146H97.500C96 96 84 84 78 64Z", "#a81f48", 5),
  gloss("M74 55C80 50 88 48 96 48", 2.2),
];
