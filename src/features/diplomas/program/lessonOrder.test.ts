import { getCurrentLessonData } from "./lessonOrder";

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
