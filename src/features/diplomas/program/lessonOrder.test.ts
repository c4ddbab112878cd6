import { laterOf } from "@/lib/lists";
import { getCurrentLessonData, lessonOrder, lessonToTake } from "./lessonOrder";

const lessons = (...ids: string[]) => ({ items: ids.map((id) => ({ id })) });
const modules = [
  { id: "A", lessons: lessons("L1", "L2"), subModules: { items: [{ lessons: lessons("L3") }] } },
  { id: "B", lessons: lessons(), subModules: { items: [{ lessons: lessons("L4") }] } },
];

test.each([
  ["L1", [undefined, "L1", "L2", "A"]],
  [{ id: "L3" }, ["L2", "L3", "L4", "A"]],
  ["L4", ["L3", "L4", undefined, "B"]],
  ["elsewhere", [undefined, undefined, undefined, undefined]],
  [null, [undefined, undefined, undefined, undefined]],
])("the neighbours and top-level module of %j", (lesson, expected) => {
  const { previousLesson, currentLesson, nextLesson, newCurrentModule } = getCurrentLessonData(lesson, modules);
  expect([previousLesson?.id, currentLesson?.id, nextLesson?.id, newCurrentModule?.id]).toEqual(expected);
});

test.each([
  ["L1", "L3", "L3"],
  ["L3", "L1", "L3"],
  [null, "L1", "L1"],
  ["removed", "L1", "L1"],
  ["L3", "elsewhere", "L3"],
  [null, "elsewhere", null],
])("of the lessons %s and %s, the later is %s", (one, other, later) => {
  expect(laterOf(lessonOrder(modules), one, other)).toBe(later);
});

test.each([
  ["L2", [], "L2"],
  ["L2", ["L1"], "L2"],
  ["L2", ["L2"], "L3"],
  ["L2", ["L2", "L3"], "L4"],
  ["L2", ["L2", "L3", "L4"], "L4"],
  [null, ["L1"], null],
  ["removed", ["L1"], "removed"],
])("a user who stands on %s with %j over goes on at %s", (standsOn, over, next) => {
  expect(lessonToTake(lessonOrder(modules), standsOn, (id) => over.includes(id))).toBe(next);
});
