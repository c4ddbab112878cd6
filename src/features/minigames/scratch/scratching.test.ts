/*
 * Rubs the same line twice on a card of 312 by 400, whose cells of 2 make 156 × 200 = 31 200; the
 * second pass must clear nothing.
 */
import { createCoverage } from "./scratching";

test.each([
  ["a tap in the middle", [156, 200], [156, 200], 253],
  ["a tap on the edge", [0, 200], [0, 200], 136],
  ["one fast movement across", [0, 200], [312, 200], 2660],
  ["a movement beside the card", [-5, 0], [-5, 400], 0],
] as const)("%s clears its cells, once", (_, [fromX, fromY], [toX, toY], cells) => {
  const coverage = createCoverage(312, 400);
  const rub = () => coverage.clearAlong({ x: fromX, y: fromY }, { x: toX, y: toY });
  expect([rub(), rub()]).toEqual([cells, 0]);
  expect(coverage.share()).toBe(cells / 31_200);
});
