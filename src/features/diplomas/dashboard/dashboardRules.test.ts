/*
 * Checks the pure rules of the dashboard on small hand-built programs: which lessons are locked,
 * when a lesson counts as done, which lectures a module shows and where the dashboard opens. The
 * builders nest, with lessons inside lectures and lectures inside modules, and ids double as
 * titles so that expectations can name them.
 */
import {
  calculateLectureProgress,
  getInitialIndices,
  isLessonBlocked,
  lecturesOf,
  lessonCount,
  percentageOf,
} from "./dashboardRules";

// The resume point b has index 1. A foro at c has index 2 and is locked, while live and assignment
// lessons at the same place stay open. "added since" is not in the order, so its index of -1 is
// never past the resume point.
test.each([
  ["a", "video", false],
  ["b", "video", false],
  ["c", "foro", true],
  ["c", "live", false],
  ["c", "assignment", false],
  ["added since", "video", false],
])("with the resume point on b, lesson %s, a %s, is locked: %s", (id, type, blocked) => {
  expect(isLessonBlocked({ id, type }, ["a", "b", "c"], "b")).toBe(blocked);
  // Without a resume point that the order knows, there is nothing to measure from, and no lesson
  // is locked.
  for (const lost of [null, "removed"]) expect(isLessonBlocked({ id, type }, ["a", "b", "c"], lost)).toBe(false);
});

/**
 * Each record is a percentage with an optional finished flag, and a lesson built without records
 * has an empty list.
 */
const lesson = (id: string, ...records: [percentage: number | null, finished?: boolean][]) => ({
  id,
  title: id,
  type: "video",
  viewedProducts: { items: records.map(([percentage, finished = false]) => ({ percentage, finished })) },
});
const lecture = (id: string, ...lessons: ReturnType<typeof lesson>[]) => ({
  id,
  title: id,
  lessons: { items: lessons },
});
const moduleOf = (own: ReturnType<typeof lecture>, ...lectures: ReturnType<typeof lecture>[]) => ({
  ...own,
  subModules: { items: lectures },
});

test("a lesson is done when it is finished or at 90 %, whatever its other records say", () => {
  const lessons = [
    lesson("none"),
    lesson("89", [89]),
    lesson("90", [90]),
    lesson("80", [80, true]),
    lesson("rewatched", [null], [10, true]),
  ];
  // "rewatched" has a blank record and a finished one at 10, and still gives 100. Only "none" and
  // "89" are not done, hence 3 of the 5.
  expect(lessons.map(percentageOf)).toEqual([0, 89, 100, 100, 100]);
  expect(calculateLectureProgress(lecture("S", ...lessons))).toBe(3);
});

test("every lesson of a module is in view, wherever the module holds it", () => {
  const [own, inLecture] = [lesson("a"), lecture("S", lesson("b"))];
  const modules = [
    moduleOf(lecture("M", own)),
    moduleOf(lecture("M"), inLecture),
    moduleOf(lecture("M", own), inLecture),
  ];
  // A module with lessons but no lectures gives an empty list. It joins its own lectures, in first
  // place, only when it has both.
  expect(modules.map((module) => lecturesOf(module).map(({ id }) => id))).toEqual([[], ["S"], ["M", "S"]]);
  expect(modules.map(lessonCount)).toEqual([1, 1, 2]);
});

test.each([
  ["d", [1, 1]],
  ["e", [2, 0]],
  ["removed", [0, 0]],
  [null, [0, 0]],
])("the dashboard opens at lesson %s", (resume, [module, lectureIndex]) => {
  // Lesson d is in M1, whose second lecture is S3, hence 1 and 1. Lesson e is held by M2 itself,
  // which has no lectures, so the lecture falls back to 0.
  const modules = [
    moduleOf(lecture("M0"), lecture("S0", lesson("a")), lecture("S1", lesson("b"))),
    moduleOf(lecture("M1"), lecture("S2", lesson("c")), lecture("S3", lesson("d"))),
    moduleOf(lecture("M2", lesson("e"))),
  ];
  expect(getInitialIndices(modules, resume)).toEqual({ module, lecture: lectureIndex });
});
