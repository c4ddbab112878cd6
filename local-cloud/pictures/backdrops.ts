/*
 * Builds the layers behind a subject as one string of SVG, each painted over those before it: a
 * flat base, three wide glows, one pattern picked at random, then specks and small glows.
 * Positions come from the pen's random in the order of the calls, so adding, dropping or moving a
 * draw changes whatever is drawn after it.
 */
import type { Pen } from "./pen";
import { box, fill, line, oval, polar, repeat, star } from "./svg";

/** Patterns are drawn around the origin, where the subject stands, and reach past every edge of the picture. */
const PATTERNS: ((pen: Pen) => string)[] = [
  ({ palette, random }) =>
    repeat(7, (i) =>
      line(
        oval(0, 0, 96 + i * i * 3 + i * 9),
        palette.glow,
        i === 1 ? 2.4 : 0.5,
        0.42 - i * 0.05,
        i === 1 ? `${random.whole(30, 90)} 26 4 26` : "none",
      ),
    ) +
    line(
      repeat(90, (i) => `M${polar(0, 0, i * 4, 100)}L${polar(0, 0, i * 4, i % 5 ? 102 : 105)}`),
      palette.glow,
      0.5,
      0.5,
    ),
  ({ palette, random }) =>
    repeat(15 * 13, (cell) => {
      const row = Math.floor(cell / 15);
      // Odd rows shift by half a cell so that the hexagons interlock. Cell 17 is row 1, column 2:
      // x = (2 - 7 + 0.5) × 34.6 = -155.7 and y = (1 - 5) × 30 = -120.
      const [x, y] = [((cell % 15) - 7 + (row % 2) / 2) * 34.6, (row - 5) * 30];
      // Fades with distance and reaches zero at 250; without the floor, the corner cell 285 away
      // would get a negative opacity.
      const strength = Math.max(0, 1 - Math.hypot(x, y) / 250);
      const hexagon = star(x, y, 3, 19, 19);
      return (
        line(hexagon, palette.glow, 0.5, strength * 0.36) +
        (random.chance(0.16) ? fill(hexagon, palette.glow, strength * 0.16) : "")
      );
    }),
  ({ palette, random }) => {
    // Drawn once, outside the loop, so that all 24 curves bend together as one ribbon.
    const [lift, sway] = [random.between(-90, 90), random.between(60, 150)];
    return repeat(24, (i) =>
      line(
        `M-260 ${lift + i * 7 - 50}C-80 ${i * 3 - sway} 60 ${sway + i * 5} 260 ${i * 11 - lift - 130}`,
        i % 2 ? palette.glow : palette.spark,
        0.55,
        0.42,
      ),
    );
  },
  ({ palette, random }) =>
    repeat(34, () => {
      // Starting at least 85 out keeps the first dot of each chain away from the subject.
      const from = polar(0, 0, random.between(0, 360), random.between(85, 210));
      const to = polar(...from, random.between(0, 360), random.between(20, 48));
      const next = polar(...to, random.between(0, 360), 26);
      return (
        line(`M${from}L${to}L${next}`, palette.glow, 0.5, 0.3) +
        fill(oval(...from, 1.9) + oval(...to, 1.2) + oval(...next, 0.9), palette.glow, 0.55)
      );
    }),
  ({ palette, fade }) =>
    fade(oval(0, 0, 104), palette.glow, palette.spark, 0.5, 0.04) +
    line(oval(0, 0, 114), palette.glow, 0.6, 0.4) +
    line(oval(0, 0, 140), palette.glow, 1, 0.35, "0 6"),
  ({ palette }) =>
    line(
      repeat(27, (i) => `M${i * 18 - 234} -240v480M-240 ${i * 18 - 234}h480`),
      palette.glow,
      0.4,
      0.14,
    ) +
    [6, 1.2]
      .map((width) =>
        line(
          `M-262 40${"h22q6-10 12 0h8l4 8l7-56l8 72l5-24h10q9-18 18 0h12".repeat(5)}`,
          palette.glow,
          width,
          0.7 / width,
        ),
      )
      .join(""),
];

export function backdrop(pen: Pen) {
  const { palette, random, glow } = pen;
  // With 1 the wash glow sits at x = -30 and the spark glow at 130; -1 swaps the sides.
  const side = random.pick([-1, 1]);
  return [
    fill(box(-400, -400, 800, 800), palette.deep),
    glow(-side * 30, -30, 290, palette.wash, 1),
    glow(side * 130, random.between(-150, 130), 190, palette.spark, 0.55),
    glow(0, -6, 140, palette.glow, 0.42),
    random.pick(PATTERNS)(pen),
    repeat(22, () =>
      fill(
        oval(random.between(-220, 220), random.between(-150, 190), random.between(0.4, 1.5)),
        "#ffffff",
        random.between(0.15, 0.6),
      ),
    ),
    repeat(5, () =>
      glow(random.between(-200, 200), random.between(-140, 180), random.between(8, 22), palette.glow, 0.3),
    ),
  ].join("");
}
