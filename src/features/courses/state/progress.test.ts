import { nextPlace, type Outline, safePlace } from "./course";
import {
  alignProgress,
  completedCourse,
  getModularCourseGrade,
  initialProgress,
  moduleApproved,
  withLessonPlayed,
} from "./progress";

const lessonsOf = (ids: string) => ({ items: [...ids].map((id) => ({ id })) });
const flat = (ids: string): Outline => ({ courseType: "single", lessons: lessonsOf(ids), modules: { items: [] } });
const modular = (modules: Record<string, string>): Outline => ({
  courseType: "modular",
  lessons: lessonsOf(""),
  modules: { items: Object.entries(modules).map(([id, ids]) => ({ id, quiz: null, lessons: lessonsOf(ids) })) },
});
const at = (moduleIndex: number, lessonIndex: number) => ({ moduleIndex, lessonIndex });

describe("stored progress over a course that has changed", () => {
  test("entries without ids belong to the lessons at their places, and take their ids", () => {
    const enrolled = initialProgress(flat("ab"));
    expect(enrolled.lessons?.[0]).toStrictEqual({ id: "0", current_minute: "0", finished: false });
    expect(alignProgress(flat("ab"), withLessonPlayed(enrolled, at(0, 1), "9.5", true)).lessons).toEqual([
      { id: "0", lessonId: "a", current_minute: "0", finished: false },
      { id: "1", lessonId: "b", current_minute: "9.5", finished: true },
    ]);
  });

  test("entries with ids follow their lessons through an insertion and a removal", () => {
    const lessons = [
      { lessonId: "gone", finished: true },
      { lessonId: "b", current_minute: "7", finished: true },
    ];
    expect(alignProgress(flat("xyb"), { lessons }).lessons).toMatchObject([
      { lessonId: "x", finished: false },
      { lessonId: "y", finished: false },
      { id: "2", lessonId: "b", current_minute: "7", finished: true },
    ]);
  });

  test("each module chooses how its lessons are matched, and gaps get defaults", () => {
    const modules = [
      { moduleId: "M", grade: "85", attempts: 1, finished: true, lessons: [{ lessonId: "b", finished: true }] },
      { moduleId: "N", grade: "", attempts: null, lessons: [{ finished: true }] },
    ];
    expect(alignProgress(modular({ N: "cd", New: "e", M: "ab" }), { modules }).modules).toMatchObject([
      { id: "0", grade: "null", attempts: 0, lessons: [{ lessonId: "c", finished: true }, { finished: false }] },
      { id: "1", moduleId: "New", grade: "null", finished: false, lessons: [{ lessonId: "e", current_minute: "0" }] },
      { id: "2", grade: "85", attempts: 1, finished: true, lessons: [{ finished: false }, { finished: true }] },
    ]);
  });
});

test("the last lesson finishes its module, and watching again undoes nothing", () => {
  const one = withLessonPlayed(initialProgress(modular({ M: "ab" })), at(0, 0), "15", true);
  expect(one.modules?.[0]?.finished).toBe(false);
  const again = withLessonPlayed(withLessonPlayed(one, at(0, 1), "15", true), at(0, 0), "2", false);
  expect(again.modules).toMatchObject([{ finished: true, lessons: [{ current_minute: "2", finished: true }, {}] }]);
});

test.each([
  [0, 0, false],
  [3, 4, false],
  [4, 5, true],
])("%i of %i finished completes a course: %s", (finished, total, expected) => {
  const lessons = Array.from({ length: total }, (_, index) => ({ finished: index < finished }));
  expect(completedCourse(alignProgress(flat("abcde".slice(0, total)), { lessons }))).toBe(expected);
});

test("a module passes from 80, or by having no quiz", () => {
  expect(["null", "79", "80"].map((grade) => moduleApproved({ quiz: {} }, { grade }))).toEqual([false, false, true]);
  expect(moduleApproved({ quiz: null }, { grade: "null" })).toBe(true);
});

test.each([
  [["85", "90", "null"], 87.5],
  [["81", "82", "84"], 82.33],
  [["null"], 100],
])("the grades %j certify %d", (grades, mean) => {
  expect(getModularCourseGrade(grades.map((grade) => ({ grade })))).toBe(mean);
});

test.each([
  ["1", "0", at(0, 1)],
  ["7", "9", at(1, 2)],
  ["-1", "1.5", at(0, 0)],
  ["x", undefined, at(0, 0)],
])("lesson %j of module %j is a place in the course", (lesson, module, place) => {
  expect(safePlace(modular({ M: "ab", N: "cde" }), lesson, module)).toEqual(place);
});

test("the next lesson may be in a later module, and the last has none", () => {
  const course = modular({ M: "ab", Empty: "", N: "c" });
  expect([at(0, 0), at(0, 1), at(2, 0)].map((place) => nextPlace(course, place))).toEqual([at(0, 1), at(2, 0), null]);
});
