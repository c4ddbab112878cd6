/*
 * Checks that `readStep` clamps whole numbers to the list and turns other input into 1.
 */
import { readStep } from "./applicationSteps";

test.each([
  ["3", 3],
  ["0", 1],
  ["9", 5],
  ["2.5", 1],
  ["dos", 1],
  [undefined, 1],
])("the parameter %j names step %i", (parameter, step) => {
  expect(readStep(parameter)).toBe(step);
});
