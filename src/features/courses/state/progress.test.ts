/*
 * Checks how a user's stored progress is fitted to a course whose lessons or modules have since
 * changed, and what is worked out from it: completion, grades, the place to go on from and the
 * entries to store. A typical case builds a course from short strings, gets fresh entries with
 * `alignProgress(course, {})` and plays lessons into them with `finish`. The result is then
 * aligned with another course or handed to the function that the case is about.
 */
import { nextPlace, type Outline, safePlace } from "./course";
import { type LessonWork, withLessonWork } from "./lessonWork";
import {
  alignProgress,
  completedCourse,
  courseFinished,
  currentLessonIn,
  entriesToStore,
  getModularCourseGrade,
  moduleApproved,
  moduleFinished,
  type Progress,
  placeToContinue,
  withLessonPlayed,
} from "./progress";

/**
 * Each character is one lesson id, so "ab" gives the lessons `a` and `b`, in that order.
 */
const lessonsOf = (ids: string) => ({ items: [...ids].map((id) => ({ id })) });
const flat = (ids: string): Outline => ({ courseType: "single", lessons: lessonsOf(ids), modules: { items: [] } });
/**
 * Modules take the order of the keys, on which the expected module indexes depend. A key that
 * looks like an integer would break this, as JavaScript lists such keys first.
 */
const modular = (modules: Record<string, string>): Outline => ({
  courseType: "modular",
  lessons: lessonsOf(""),
  modules: { items: Object.entries(modules).map(([id, ids]) => ({ id, quiz: null, lessons: lessonsOf(ids) })) },
});
const at = (moduleIndex: number, lessonIndex: number) => ({ moduleIndex, lessonIndex });

/**
 * Each lesson is played into the result of the one before, so a module's own `finished` turns true
 * once its last lesson is in.
 */
const finish = (progress: Progress, ...lessonIds: string[]) =>
  lessonIds.reduce((entries, id) => withLessonPlayed(entries, id, "9.5", true), progress);
/** The ids of what is finished, with those of modules. */
const finishedIn = ({ lessons, modules }: Progress) =>
  [...(lessons ?? modules.flatMap((module) => module.lessons))]
    .flatMap(({ lessonId, finished }) => (finished ? lessonId : []))
    .concat((modules ?? []).flatMap((module) => (module.finished ? module.moduleId : [])))
    .join("");

// Columns: course before, lessons played, course after, ids still finished. Those ids follow the
// order of the later course, lessons first and then modules: with N moved to the front, `c` comes
// before `a`, and N closes "caN" because `c` was its only lesson. In "aM" the module stays
// finished although the new `x` is not.
test.each([
  ["a lesson added at the front", flat("ab"), "a", flat("xab"), "a"],
  ["a lesson taken out", flat("abc"), "ac", flat("bc"), "c"],
  ["lessons that changed places", flat("abc"), "a", flat("cba"), "a"],
  ["modules that changed places", modular({ M: "ab", N: "c" }), "ac", modular({ N: "c", New: "e", M: "ab" }), "caN"],
  ["a lesson that changed modules", modular({ M: "ab", N: "c" }), "b", modular({ M: "a", N: "bc" }), "b"],
  ["a lesson added to a finished module", modular({ M: "a" }), "a", modular({ M: "ax" }), "aM"],
])("what was finished survives %s", (_, before, played, after, expected) => {
  expect(finishedIn(alignProgress(after, finish(alignProgress(before, {}), ...played)))).toBe(expected);
});

test("an entry without an id goes by its place, and one with an id never does", () => {
  // The first entry has no id, so `a` takes it by place. `x` must not inherit "gone" at index 1,
  // or it would count as finished. `b` is found by its id, and its missing fields become "0" and
  // false.
  const stored = [{ finished: true, current_minute: "7" }, { lessonId: "gone", finished: true }, { lessonId: "b" }];
  expect(alignProgress(flat("axb"), { lessons: stored }).lessons).toEqual([
    { id: "0", lessonId: "a", current_minute: "7", finished: true },
    { id: "1", lessonId: "x", current_minute: "0", finished: false },
    { id: "2", lessonId: "b", current_minute: "0", finished: false },
  ]);
  // The same rule one level up: M takes the first entry by place, along with its lesson, while N
  // gets a fresh entry because the one at its index names another module.
  const modules = [
    { grade: "85", attempts: 1, lessons: [{ finished: true }] },
    { moduleId: "gone", grade: "90" },
  ];
  expect(alignProgress(modular({ M: "a", N: "b" }), { modules }).modules).toMatchObject([
    { moduleId: "M", grade: "85", attempts: 1, lessons: [{ finished: true }] },
    { moduleId: "N", grade: "null", attempts: 0, lessons: [{ finished: false }] },
  ]);
});

test("a lesson stands in one module only, also beside a module that this copy of the course lacks", () => {
  // The stored record has `b` in New, while the course used below has it in M.
  const stored = alignProgress(modular({ New: "b", M: "a" }), {}).modules ?? [];
  const progress = finish(alignProgress(modular({ M: "ab" }), { modules: stored }), "b");
  // `b` must leave New here. Otherwise a later `alignProgress`, which takes the first entry with a
  // matching id, could pick the old unfinished one.
  expect(entriesToStore(progress, { lessons: null, modules: stored }).modules).toMatchObject([
    { moduleId: "M", lessons: [{ lessonId: "a" }, { lessonId: "b", finished: true }] },
    { moduleId: "New", lessons: [] },
  ]);
});

test("watching again undoes nothing", () => {
  const done = finish(alignProgress(modular({ M: "ab" }), {}), "a", "b");
  // Only the position follows the replay, down to "2". `finished` is joined by "or" with the old
  // value, for the lesson and for its module.
  expect(withLessonPlayed(done, "a", "2", false).modules).toMatchObject([
    { finished: true, lessons: [{ current_minute: "2", finished: true }, {}] },
  ]);
});

// The threshold is 80 percent, inclusive: 3 of 4 gives 300 against 320 and fails, 4 of 5 gives 400
// against 400 and passes. Modular courses count modules instead, leaving out empty ones, and with
// nothing to count the course is not completed.
test.each([
  ["no lessons", flat(""), "", false],
  ["3 of 4 lessons", flat("abcd"), "abc", false],
  ["4 of 5 lessons", flat("abcde"), "abcd", true],
  ["each module that has lessons", modular({ M: "a", Empty: "", N: "b" }), "ab", true],
  ["one lesson of a module", modular({ M: "ab" }), "a", false],
  ["empty modules only", modular({ Empty: "" }), "", false],
])("a course is completed by %s: %#", (_, course, played, expected) => {
  expect(completedCourse(finish(alignProgress(course, {}), ...played))).toBe(expected);
});

test("the quiz is open in an empty module, and in one whose unfinished lesson was taken out", () => {
  const progress = finish(alignProgress(modular({ Empty: "", M: "ab", N: "cd" }), {}), "a", "c");
  // M loses `b`, so its stored flag is still false while all its remaining lessons are finished.
  // `moduleFinished` looks at both, and is true of a module with no lessons.
  const entries = alignProgress(modular({ Empty: "", M: "a", N: "cd" }), progress);
  expect(entries.modules?.map(moduleFinished)).toEqual([true, true, false]);
  // The empty one may get lessons yet.
  expect(entries.modules?.[0]?.finished).toBe(false);
});

test("whoever has taken the evaluation keeps it when the course gains lessons", () => {
  const progress = alignProgress(flat("ab"), {});
  // Neither lesson is finished, so only the certification makes the difference. An empty object is
  // enough, since its presence alone is tested.
  expect([courseFinished({ progress, certification: null }), courseFinished({ progress, certification: {} })]).toEqual([
    false,
    true,
  ]);
});

// The record names `d` as lesson 1 of module 1. If the course still has `d`, its present place
// wins, even in another position. If not, the stored indexes are brought within the course: lesson
// 1 of N becomes its only lesson, 0.
test.each([
  ["is where it was", modular({ M: "ab", N: "cd" }), at(1, 1)],
  ["has moved", modular({ New: "x", N: "dc", M: "ab" }), at(1, 0)],
  ["has gone", modular({ M: "ab", N: "c" }), at(1, 0)],
  ["has gone with its module", modular({ M: "ab" }), at(0, 1)],
])("the user goes on with the last lesson when it %s", (_, course, place) => {
  const progress = alignProgress(modular({ M: "ab", N: "cd" }), {});
  expect(placeToContinue(course, { ...progress, ...currentLessonIn(progress, "d") })).toEqual(place);
});

test("work that waited leaves the user at a lesson that another device has gone on to, and that came later", () => {
  const progress = alignProgress(flat("axb"), {});
  const record = {
    id: "e",
    current_minute: "7",
    current_module: null,
    certification: null,
    modules: null,
    updatedAt: "",
  };
  // The record stands at `x`, which the waiting work's course "ab" doesn't contain. Index 1 there
  // would be `b`, so the merge must not read the stored index against that shorter list.
  const stored = { ...record, lessons: progress.lessons ?? [], ...currentLessonIn(progress, "x") };
  const played = { lessonId: "a", seconds: 9, finished: true, seen: ["0"] };
  const work = { email: "", course: { id: "c", ...flat("ab") }, lessons: [played], cameFrom: "a" } as LessonWork;
  const merged = withLessonWork(stored, work, true);
  expect(placeToContinue(flat("axb"), merged ?? {})).toEqual(at(0, 1));
  expect(merged).toMatchObject({ current_minute: "7", lessons: [{ finished: true }, {}, {}] });
});

test("a module passes from 80, or by having no quiz", () => {
  // "null" parses to NaN, which fails the comparison with 80 just as 79 does.
  expect(["null", "79", "80"].map((grade) => moduleApproved({ quiz: {} }, { grade }))).toEqual([false, false, true]);
  expect(moduleApproved({ quiz: null }, { grade: "null" })).toBe(true);
});

// Grades below 80 are left out of the mean, so 90 and 40 give 90. 247 / 3 is rounded to 82.33, and
// with no passed grade the result is 100.
test.each([
  [["85", "90", "null"], 87.5],
  [["81", "82", "84"], 82.33],
  [["90", "40"], 90],
  [["null"], 100],
])("the grades %j certify %d", (grades, mean) => {
  expect(getModularCourseGrade(grades.map((grade) => ({ grade })))).toBe(mean);
});

// Indexes arrive as text. A lesson past the end becomes the last one, and unusable values become
// 0. An empty module gives way to one with lessons, after it or, for the last module, before it.
test.each([
  ["1", "0", at(0, 1)],
  ["7", "1", at(1, 2)],
  ["-1", "1.5", at(0, 0)],
  ["x", undefined, at(0, 0)],
  ["1", "2", at(3, 0)],
  ["1", "4", at(3, 0)],
])("lesson %j of module %j leads to a lesson of the course", (lesson, module, place) => {
  expect(safePlace(modular({ M: "ab", N: "cde", Empty: "", O: "f", Last: "" }), lesson, module)).toEqual(place);
});

test("the next lesson may be in a later module, and the last has none", () => {
  const course = modular({ M: "ab", Empty: "", N: "c" });
  // From the last lesson of M, the step skips the empty module at index 1 and lands on index 2.
  expect([at(0, 0), at(0, 1), at(2, 0)].map((place) => nextPlace(course, place))).toEqual([at(0, 1), at(2, 0), null]);
});
