/*
 * Pins down how loose percentages and indicator entries in two languages are read, including the
 * boxes that must be brought back into reach.
 */
import { percentToNumber, readHiddenObjects } from "./indicators";

test.each([
  ["12%", 12],
  [" 30 % ", 30],
  [7, 7],
  ["", 0],
  [null, 0],
  ["30px", 50],
  [undefined, 50],
  [{ valueOf: 1, toString: 1 }, 50],
])("%j is %d percent", (value, expected) => {
  // The fallback is 50, so a result of 0 shows that empty text and null count as zero, not as
  // missing.
  expect(percentToNumber(value, 50)).toBe(expected);
});

test("indicators are read in English and Spanish, and every one can be found", () => {
  // The second entry claims the id that the first gets by position, and lies below the frame.
  const hotspots_array = [
    { posicion: { left: "10%", top: "20%" }, info: { descripcion: "D", detalles: ["a", "", { text: "b" }] } },
    { id: "indicator-0", nombre: "N", title: "T", x: 0, left: 40, top: 130, width: 0, position: { height: 30 } },
  ];
  expect(readHiddenObjects({ hotspots_array }).indicators).toMatchObject([
    { id: "indicator-0", title: "Elemento 1", description: "D", details: ["a", "b"], x: 10, y: 20, width: 12 },
    { id: "indicator-0-1", title: "N", x: 0, y: 96, width: 12, height: 30 },
  ]);
});
