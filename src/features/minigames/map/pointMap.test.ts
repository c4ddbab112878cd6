/*
 * Checks how loose settings become map points: percentages are parsed and clamped, gaps are
 * filled, and a value that is no list brings up the demonstration. Each case goes through readMap,
 * since the helpers behind it are not exported.
 */
import { readMap } from "./pointMap";

const pointsOf = (...mapItems_array: unknown[]) => readMap({ mapItems_array }, "").points;

test.each([
  [" 47 % ", 47],
  ["12.5", 12.5],
  [130, 100],
  ["-5%", 0],
  [undefined, 50],
  ["centro", 50],
  [{}, 50],
])("places a point whose x is %p at %p", (x, placed) => {
  expect(pointsOf({ x })[0]?.x).toBe(placed);
});

test("names points by position, and keeps two with one id apart", () => {
  // The third entry repeats id 7 and gets a suffix, while its label still follows its place in the
  // list.
  expect(pointsOf(null, { id: 7, name: "Aorta", metric: "3 cm", text: "Ascendente" }, { id: 7 })).toMatchObject([
    { id: "map-0", label: "Punto 1" },
    { id: 7, label: "Aorta", stats: "3 cm", description: "Ascendente" },
    { id: "7-2", label: "Punto 3" },
  ]);
});

test("shows the demonstration when there is no list of points", () => {
  const map = readMap({ mapItems_array: "ninguno", title: "" }, "");
  expect(map.points.map(({ id }) => id)).toEqual(["fallback-1", "fallback-2", "fallback-3"]);
  expect(map).toMatchObject({ title: "Mapa interactivo", description: expect.stringContaining("obesidad en México") });
});
