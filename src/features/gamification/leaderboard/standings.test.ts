/*
 * Pins the wording of scores, initials and names and the sign of a position change: from 8 to 5 is
 * -3, and a missing or zero last position gives 0.
 */
import { displayName, formatScore, getInitials, positionChange } from "./standings";

test("standings are worded briefly", () => {
  const scores = [null, 999, 1000, 1150, 1250, 1_000_000].map(formatScore);
  expect(scores).toEqual(["0", "999", "1.0k", "1.1k", "1.3k", "1000.0k"]);
  expect([getInitials("ángel", null), getInitials("", undefined)]).toEqual(["Á", "??"]);
  expect(displayName({ first_name: "Ana María", last_name: "Prado Gil" })).toBe("Ana Prado");
  expect([8, 2, 0, null].map((last) => positionChange(5, last))).toEqual([-3, 3, 0, 0]);
});
