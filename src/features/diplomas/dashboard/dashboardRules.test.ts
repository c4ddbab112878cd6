import { calculateLectureProgress, getInitialIndices, hasSimpleLayout, isLessonBlocked } from "./dashboardRules";

const resume = { id: "L", position: 1, subModuleId: "S1", subModulePosition: 1, moduleId: "M1", modulePosition: 1 };

test.each([
  ["an earlier module", "video", [0, 5, 5], false],
  ["an earlier lecture", "video", [1, 0, 5], false],
  ["the resume lesson", "video", [1, 1, 1], false],
  ["the lesson after it", "video", [1, 1, 2], true],
  ["a later lecture", "quiz", [1, 2, 0], true],
  ["a later module", "foro", [2, 0, 0], true],
  ["a later live session", "live", [2, 0, 0], false],
  ["a later assignment", "assignment", [2, 0, 0], false],
  ["the resume lesson of a module without lectures", "text", [1, undefined, 1], false],
  ["the lesson after it in such a module", "text", [1, undefined, 2], true],
] as const)("the lock on %s", (_, type, [module, lecture, lesson], blocked) => {
  expect(isLessonBlocked(type, { module, lecture, lesson }, resume)).toBe(blocked);
  expect(isLessonBlocked(type, { module, lecture, lesson }, false)).toBe(false);
});

const lecture = (id: string, ...percentages: number[]) => ({
  id,
  title: id,
  lessons: {
    items: percentages.map((percentage) => ({
      id,
      title: id,
      type: "video",
      viewedProducts: { items: [{ percentage }] },
    })),
  },
});
const moduleOf = (own: ReturnType<typeof lecture>, ...lectures: string[]) => ({
  ...own,
  subModules: { items: lectures.map((id) => lecture(id)) },
});

test("a lesson counts as completed from 90 %", () => {
  expect(calculateLectureProgress(lecture("S", 0, 89, 90, 100))).toBe(2);
});

test("only a module with lessons and no lectures asks for the simple layout", () => {
  const modules = [moduleOf(lecture("M", 0)), moduleOf(lecture("M", 0), "S"), moduleOf(lecture("M"))];
  expect(modules.map(hasSimpleLayout)).toEqual([true, false, false]);
});

test.each([
  [resume, [1, 1]],
  [{ ...resume, subModuleId: "gone" }, [1, 0]],
  [{ ...resume, moduleId: "gone" }, [0, 0]],
  [false as const, [0, 0]],
])("the dashboard opens at the resume point %#", (point, [module, lectureIndex]) => {
  const modules = [moduleOf(lecture("M0"), "S0", "S1"), moduleOf(lecture("M1"), "S0", "S1")];
  expect(getInitialIndices(modules, point)).toEqual({ module, lecture: lectureIndex });
});
