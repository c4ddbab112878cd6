import { deckGeometry, placeCard, releaseSide } from "./deckGeometry";

describe("the home deck", () => {
  const geometry = deckGeometry(436);
  const { threshold } = geometry;
  const shown = (drag: number) => [0, 1, 2, 3, 4].filter((rel) => placeCard(rel, drag, geometry).opacity > 0).length;

  test("raises the stack with the drag, so that the next card is in place when the top one may go", () => {
    expect([shown(0), shown(0.49 * threshold), shown(-0.51 * threshold), shown(900)]).toEqual([3, 3, 4, 4]);
    expect(placeCard(1, 0, geometry)).toMatchObject({ y: 20, scale: 0.95 });
    expect(placeCard(1, -threshold, geometry)).toMatchObject({ y: 0, scale: 1 });
    expect(placeCard(0, -900, geometry)).toMatchObject({ x: -900, turn: -9 });
  });

  test.each([
    ["a slow, short drag springs back", 100, 700, 0],
    ["a long drag flies its way", -105, 0, -1],
    ["a flick flies to where the card is, not where it is heading", 20, -900, 1],
  ])("%s", (_case, translation, velocity, side) => {
    expect(releaseSide(translation, velocity, threshold)).toBe(side);
  });
});
