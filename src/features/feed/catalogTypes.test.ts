/*
 * Pins the guard to own keys: the inherited "constructor" is refused.
 */
import { isCatalogType } from "./catalogTypes";

test("a link cannot name a list that does not exist", () => {
  expect(["talks", "constructor", undefined].filter(isCatalogType)).toEqual(["talks"]);
});
