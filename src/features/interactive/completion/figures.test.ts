import { accuracyOf, formatCompletionTime, starsFor } from "./figures";

describe("the completion screen", () => {
  test.each([
    [0, 0, 100, 3],
    [9, 10, 90, 3],
    [7, 10, 70, 2],
    [2, 3, 67, 1],
  ])("%i right of %i are %i in a hundred and %i stars", (right, all, accuracy, stars) => {
    expect([accuracyOf(right, all), starsFor(accuracyOf(right, all))]).toEqual([accuracy, stars]);
  });

  test("shows seconds only under an hour", () => {
    const texts = [-5, 59.9, 60, 3599, 3600, 90_061].map(formatCompletionTime);
    expect(texts).toEqual(["0s", "59s", "1m 0s", "59m 59s", "1h 0m", "1d 1h 1m"]);
  });
});
