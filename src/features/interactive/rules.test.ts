/*
 * Pins down the pure rules of the interactive games: chapter order, the choice of certificate
 * template, points and badges, the completion figures and the geometry of the home deck. The
 * functions are called directly on small hand-made data, with no rendering and no network.
 * Expected values are written out as numbers and ids, so a changed threshold or order shows up as
 * a failed row.
 */
import type { GameLesson, GameModule } from "@/backend/games/gameCatalogue";
import type { UnknownRecord } from "@/lib/json";
import { buildInteractiveChapters } from "./chapters/buildChapters";
import { findCertificateTemplate } from "./chapters/certificateTemplate";
import { accuracyOf, formatCompletionTime, starsFor } from "./completion/figures";
import { deckGeometry, placeCard, releaseSide } from "./homeDeck/deckGeometry";
import { countAnswer, countChapter, INITIAL_STATS } from "./run/gameStats";

/**
 * Fills in the required fields so that a test names only what matters to it. `more` is spread last
 * and therefore overrides any default, including `title` and `position`.
 */
function lesson(id: string, type: string, more?: Partial<GameLesson>): GameLesson {
  return { id, type, title: id, position: 0, settings: {}, video: null, ...more };
}

/**
 * Modules and sub-modules share this shape, so the same helper builds both.
 */
function section(id: string, more?: Partial<GameModule>): GameModule {
  return { id, title: id, position: 0, settings: {}, lessons: [], subModules: [], ...more };
}

describe("the chapter list", () => {
  const video = lesson("video", "GameVideo", { position: 1, video: { id: "v1" }, settings: { url: "old" } });
  const file = lesson("file", "GameFile", { position: 2, settings: { pdf: { key: "a.pdf" } } });
  // Modules and lessons are deliberately listed against their positions: "late" before "early",
  // and the file (2) before the video (1). The expected order can then only come from sorting.
  const chapters = buildInteractiveChapters({
    modules: [
      section("late", { position: 2, lessons: [lesson("slide", "GamePresentation")] }),
      section("early", {
        position: 1,
        lessons: [file, video],
        subModules: [section("inner", { lessons: [lesson("unplayed", "GameQuiz")] })],
      }),
    ],
  });

  // The slide leads although its module comes last, and that module still gets a cover at the end.
  // The quiz in the sub-module does not appear.
  test("has the slides first, then each module behind its cover, and no sub-modules", () => {
    expect(chapters.map(({ id }) => id)).toEqual(["slide", "module-cover-early", "video", "file", "module-cover-late"]);
  });

  // The slice takes the early module's cover, its video and its file, in that order. The video's
  // old `url` must give way to one built from the id `v1`. `toMatchObject` ignores fields that are
  // not listed.
  test("lists a module's files on its cover, and gives a video its stream", () => {
    expect(chapters.slice(1, 4)).toMatchObject([
      { settings: { resources: [{ id: "file", type: "pdf", pdf: { key: "a.pdf" } }] } },
      { settings: { url: expect.stringMatching(/\/public\/v1\/v1\.m3u8$/) } },
      { video: "agap" },
    ]);
  });
});

describe("the certificate template", () => {
  // The two helpers spell the template's key differently, so the rows also show that both
  // spellings are read.
  const bare = (key: string) => ({ certificate_template: { key } });
  const placed = (key: string) => ({ certificateTemplate: { key }, certificate_fields: [{ key: "name" }] });

  // Fields outrank order: a template with `certificate_fields` beats an earlier one without, and
  // order decides only between equals. A template given as a string instead of an object is not
  // accepted.
  test.each<[string, UnknownRecord, UnknownRecord, string | undefined]>([
    ["the first of two without fields", bare("game"), bare("lesson"), "game"],
    ["a later one that has fields", bare("game"), placed("lesson"), "lesson"],
    ["the first of two with fields", placed("game"), placed("lesson"), "game"],
    ["never a plain text", { certificate_template: "a.pdf" }, {}, undefined],
  ])("is %s", (_case, settings, inSubModule, key) => {
    // The second candidate sits in a lesson of a sub-module, so the search has to go deeper than
    // the chapter list does.
    const subModules = [section("inner", { lessons: [lesson("l", "GameQuiz", { settings: inSubModule })] })];
    const found = findCertificateTemplate({ id: "g", title: "", settings, modules: [section("m", { subModules })] });
    expect(found?.template.key).toBe(key);
  });
});

describe("badges", () => {
  // Plays a string of answers from the initial stats, where "+" is right and anything else wrong.
  // No answer time is passed, so the speed badge stays out of these runs.
  const after = (answers: string) =>
    [...answers].reduce((stats, answer) => countAnswer(stats, answer === "+"), INITIAL_STATS);

  // One answer can unlock several badges, but `newBadge` has room for one, and the last one
  // unlocked takes it.
  test("a quick first right answer unlocks two, and announces the last", () => {
    expect(countAnswer(INITIAL_STATS, true, 3.2)).toMatchObject({
      unlockedBadges: ["clinical_speed", "first_steps"],
      newBadge: { id: "first_steps" },
    });
  });

  // A right answer gives 100 points and a wrong one takes none away. `newBadge` speaks for the
  // last answer only: in "++++-+" the first badge came long before, so nothing is announced. In
  // the fourth row the second run of five earns nothing new, and ten right answers in all do not
  // replace a streak of ten.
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

  // Counting the same position again, as a replay might, must leave both lists without duplicates.
  test("the last chapter counts once, and so does its badge", () => {
    const end = { position: 4, totalTime: 9, isLast: true };
    expect(countChapter(countChapter(INITIAL_STATS, end), end)).toMatchObject({
      completedChapters: [4],
      unlockedBadges: ["dedicated_student"],
    });
  });
});

describe("the completion screen", () => {
  // No questions at all counts as 100, not as a division by zero. 2 of 3 is 66.67, rounded to 67
  // before the stars are chosen, and that still earns one star, while 70 earns two.
  test.each([
    [0, 0, 100, 3],
    [9, 10, 90, 3],
    [7, 10, 70, 2],
    [2, 3, 67, 1],
  ])("%i right of %i are %i in a hundred and %i stars", (right, all, accuracy, stars) => {
    expect([accuracyOf(right, all), starsFor(accuracyOf(right, all))]).toEqual([accuracy, stars]);
  });

  // Negative time becomes 0 and fractions are cut off, so 59.9 is 59s. 90,061 is one day, one
  // hour, one minute and one second, and that last second is dropped.
  test("shows seconds only under an hour", () => {
    const texts = [-5, 59.9, 60, 3599, 3600, 90_061].map(formatCompletionTime);
    expect(texts).toEqual(["0s", "59s", "1m 0s", "59m 59s", "1h 0m", "1d 1h 1m"]);
  });
});

describe("the home deck", () => {
  const geometry = deckGeometry(436);
  const { threshold } = geometry;
  // Counts the visible cards among the top five, where `rel` 0 is the card on top.
  const shown = (drag: number) => [0, 1, 2, 3, 4].filter((rel) => placeCard(rel, drag, geometry).opacity > 0).length;

  // Three cards show at rest, and a fourth appears about halfway to the threshold, whichever way
  // the drag goes. At the threshold the second card has moved from y 20 and scale 0.95 to 0 and 1,
  // the top card's place, so there is no jump when it takes over.
  test("raises the stack with the drag, so that the next card is in place when the top one may go", () => {
    expect([shown(0), shown(0.49 * threshold), shown(-0.51 * threshold), shown(900)]).toEqual([3, 3, 4, 4]);
    expect(placeCard(1, 0, geometry)).toMatchObject({ y: 20, scale: 0.95 });
    expect(placeCard(1, -threshold, geometry)).toMatchObject({ y: 0, scale: 1 });
    expect(placeCard(0, -900, geometry)).toMatchObject({ x: -900, turn: -9 });
  });

  // The result is -1 for left, 1 for right and 0 for staying. The drags of 100 and -105 lie on
  // either side of the threshold for this width. In the last row the speed of 900 is enough to
  // release the card, but its offset of +20 picks the side, against the direction of the flick.
  test.each([
    ["a slow, short drag springs back", 100, 700, 0],
    ["a long drag flies its way", -105, 0, -1],
    ["a flick flies to where the card is, not where it is heading", 20, -900, 1],
  ])("%s", (_case, translation, velocity, side) => {
    expect(releaseSide(translation, velocity, threshold)).toBe(side);
  });
});
