/*
 * Checks which tab routes show the app header, and the exact minutes at which the greeting
 * changes.
 */
import { getGreeting, wantsHeader } from "./headerRules";

test.each([
  ["/", ["(tabs)"], true],
  ["/categories", ["(tabs)", "categories"], true],
  ["/categories/filter", ["(tabs)", "categories", "filter"], false],
  ["/ai", ["(tabs)", "ai"], false],
])("the app header on %s", (path, segments, wanted) => {
  expect(wantsHeader(path, segments)).toBe(wanted);
});

test("the greeting changes at noon and at seven", () => {
  // Month 0 is January. Only the hour matters to the greeting, so the date is arbitrary.
  const at = (hour: number, minute: number) => getGreeting(new Date(2026, 0, 1, hour, minute));
  expect([at(11, 59), at(12, 0), at(18, 59), at(19, 0)]).toEqual([
    "Buenos dias",
    "Buenas tardes",
    "Buenas tardes",
    "Buenas noches",
  ]);
});
