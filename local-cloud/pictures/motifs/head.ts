/*
 * Draws the brain, an eye and a nerve cell, with a pen supplying the colours, strokes and
 * randomness. Fragments are listed from back to front, and the order is used to hide roots and
 * rough ends under later shapes. The brain and the eye take random values while drawing, so their
 * folds and fibres depend on the pen's random source.
 */
import { COLOURS } from "../palettes";
import type { Motif } from "../pen";
import { fill, group, line, oval, polar, repeat } from "../svg";

const { tissue, mucosa, white, fat } = COLOURS;

export const brain: Motif = ({ random, solid, tube, shade }) => {
  // Quarter circles laid at random on a bent grid join into winding folds.
  const folds = () => {
    // Takes fractional positions, so edge midpoints and cell centres bend along with the corners.
    // The result depends only on its arguments, so two neighbouring cells get the same point for
    // their shared edge and their strokes meet.
    const at = (column: number, row: number) =>
      `${column * 19 - 20 + 4 * Math.sin(row * 1.3)} ${row * 19 + 4 * Math.sin(column * 1.1)}`;
    // Walks 13 columns by 10 rows as one running index: cell 15 is column 2, row 1. Before
    // bending, the grid spans x -20 to 227 and y 0 to 190.
    const path = repeat(13 * 10, (cell) => {
      const [column, row] = [cell % 13, Math.floor(cell / 13)];
      // With 0 the top edge joins the left and the bottom joins the right; with 1 the two pairs
      // swap sides. Either way all four edge midpoints are used once, so no fold stops at a border
      // between cells.
      const turn = random.chance(0.5) ? 0 : 1;
      const middle = at(column + 0.5, row + 0.5);
      return `M${at(column + 0.5, row)}Q${middle} ${at(column + turn, row + 0.5)}M${at(column + 0.5, row + 1)}Q${middle} ${at(column + 1 - turn, row + 0.5)}`;
    });
    // Five faint strokes of the same path, from 2 to 9.6 wide, add up to a soft shadow that is
    // darkest in the middle, and the thin line then marks the crease itself.
    return group(
      "rotate(-24 100 90)",
      repeat(5, (i) => line(path, shade(tissue, 0.9), 2 + i * 1.9, 0.1)),
      line(path, "#8f2846", 1.5),
    );
  };
  // Calling folds separately for the two pink solids gives them different patterns, so the front
  // lobe stands out from the large one behind it.
  return [
    tube("M112 124C118 146 126 162 130 184", mucosa, 17),
    solid(
      "M116 128C130 112 176 112 180 130C180 152 160 162 142 160C126 158 114 144 116 128Z",
      "#e5707f",
      10,
      repeat(8, (i) => line(`M112 ${122 + i * 4}Q150 ${134 + i * 5} 184 ${116 + i * 5}`, shade(tissue, 1), 1, 0.6)),
    ),
    solid(
      "M10 88C8 54 44 26 92 24C140 20 182 50 191 94C196 118 182 132 160 130C130 130 80 122 44 118C24 118 11 106 10 88Z",
      "#fba0a6",
      17,
      folds(),
    ),
    solid(
      "M52 118C56 98 84 94 108 88C130 82 152 86 158 104C160 122 140 132 118 136C98 142 84 148 68 144C56 141 50 130 52 118Z",
      "#fba0a6",
      9,
      folds(),
    ),
  ];
};

/**
 * The veins start at radius 86, just outside the white of 84, and turn by 180 degrees to grow
 * inwards. The pupil has to follow the fibres, because its radius of 17 covers the glow and meets
 * their inner ends at 18.
 */
export const eye: Motif = ({ palette, random, solid, ball, branches, glow, gloss, light }) => [
  solid(
    oval(100, 100, 84),
    "#f6f1f2",
    24,
    repeat(11, (i) => branches(...polar(100, 100, i * 33, 86), i * 33 + 180, 13, 1.3, "#e0485a")),
  ),
  fill(oval(100, 100, 47), palette.deep, 0.35),
  fill(oval(100, 100, 45), palette.deep),
  ball(100, 100, 42, palette.wash),
  glow(100, 104, 46, palette.glow, 1),
  repeat(130, (i) => {
    // The pair from polar is written into the path as "x,y", which SVG accepts. Steps of 2.77
    // degrees take 130 fibres once round the iris, and the outer limit of 42 keeps them within the
    // iris disc.
    const fibre = `M${polar(100, 100, i * 2.77, 18)}L${polar(100, 100, i * 2.77 + random.between(-4, 4), random.between(28, 42))}`;
    return line(fibre, random.pick([light(palette.glow, 0.5), palette.deep, palette.spark]), 0.7, 0.6);
  }),
  glow(100, 100, 30, fat, 0.9),
  fill(oval(100, 100, 17), "#04060c"),
  fill(oval(86, 84, 8, 6.5), white, 0.9),
  fill(oval(114, 116, 3), white, 0.5),
  gloss("M40 68C48 52 60 41 76 35"),
];

/**
 * Branches start at the centre of each cell body, and the first body is painted later to cover
 * their roots. The three wide sheaths lie over the thin axon with gaps between them, where it
 * shows through.
 */
export const neuron: Motif = ({ palette, solid, tube, ball, branches, glow }) => [
  ...[100, 150, 195, 240, 285, 335].map((degrees) => branches(70, 70, degrees, 29, 7, "#b79bff", 5)),
  ...[0, 45, 95].map((degrees) => branches(160, 160, degrees, 14, 3, "#b79bff", 3)),
  tube("M76 76C104 92 106 124 130 136S152 152 160 160", "#b79bff", 5),
  ...["M97 95L105 107", "M113 121L123 131", "M137 140L147 147"].map((sheath) => tube(sheath, fat, 12)),
  solid(
    "M70 44C78 56 86 58 96 58C90 70 90 78 94 90C80 88 72 92 64 98C60 86 54 82 44 80C52 70 52 62 50 52C60 54 66 52 70 44Z",
    "#b79bff",
    8,
  ),
  glow(70, 71, 28, palette.glow, 0.9),
  ball(70, 71, 9, white),
  glow(166, 166, 22, palette.glow, 0.8),
];
