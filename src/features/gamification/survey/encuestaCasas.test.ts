/*
 * Checks winningHouse with single letters in place of house names.
 */
import { winningHouse } from "./encuestaCasas";

test("the house with most answers wins, and chance settles only a tie", () => {
  // Each list is counted with chance at both ends of its range. Equal winners show that chance had
  // no say, as with three V against two C; different ones show a tie.
  const winners = (answers: string) => [0, 0.99].map((chance) => winningHouse([...answers], () => chance));
  expect(winners("CCVVV")).toEqual(["V", "V"]);
  expect(winners("SCCTT")).toEqual(["C", "T"]);
});
