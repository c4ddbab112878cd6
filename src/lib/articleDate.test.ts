/*
 * Runs version 1 dates through articleDateLine: 05-01-2026 reads day first, but 4/13/2026 swaps
 * because no month is 13.
 */
import { articleDateLine } from "./articleDate";

// The 18:00 UTC row is read in local time, so it needs a zone less than six hours ahead.
test.each([
  ["2026/1/5", "05 de Enero de 2026"],
  ["05-01-2026", "05 de Enero de 2026"],
  ["05/01/26", "05 de Enero de 2026"],
  ["4/13/2026", "13 de Abril de 2026"],
  ["Lunes, 5 de enero de 2026", "05 de Enero de 2026"],
  ["Aug 5, 2026", "05 de Agosto de 2026"],
  ["2026-01-05T18:00:00.000Z", "05 de Enero de 2026"],
  ["32/01/2026", ""],
  ["5 de brumario de 2026", ""],
  ["Próximamente", ""],
  [null, ""],
])("the date %p gives the line %p", (date, line) => {
  expect(articleDateLine({ version: 1, date })).toBe(line);
});
