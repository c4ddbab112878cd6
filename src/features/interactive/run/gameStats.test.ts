/*
 * Checks the counting of answers and chapter ends directly on the functions, without a player or a
 * server.
 */
import { countAnswer, countChapter, INITIAL_STATS } from "./gameStats";

describe("badges", () => {
  // Each character is one answer, right for "+" and wrong otherwise. No time is given, so the
  // speed badge cannot appear here.
  const after = (answers: string) =>
    [...answers].reduce((stats, answer) => countAnswer(stats, answer === "+"), INITIAL_STATS);

  test("a quick first right answer unlocks two, and announces the last", () => {
    expect(countAnswer(INITIAL_STATS, true, 3.2)).toMatchObject({
      unlockedBadges: ["clinical_speed", "first_steps"],
      newBadge: { id: "first_steps" },
    });
  });

  // Every answer clears newBadge, so a badge shows only if the last answer unlocked it. In the
  // fourth row the second streak of 5 earns a badge that is already held, so nothing is announced.
  test.each([
    ["-+", 100, 1, "first_steps"],
    ["+++++", 500, 5, "surgical_precision"],
    ["++++-+", 500, 4, undefined],
    ["+++++-+++++", 1000, 5, undefined],
    ["++++++++++", 1000, 10, "diagnostic_expert"],
  ])("the answers %s give %i points, a best streak of %i and announce %s", (answers, points, maxStreak, badge) => {
    const stats = after(answers);
    expect([stats.points, stats.maxStreak, stats.newBadge?.id]).toEqual([points, maxStreak, badge]);
  });

  test("the last chapter counts once, and so does its badge", () => {
    const end = { position: 4, totalTime: 9, isLast: true };
    expect(countChapter(countChapter(INITIAL_STATS, end), end)).toMatchObject({
      completedChapters: [4],
      unlockedBadges: ["dedicated_student"],
    });
  });
});
