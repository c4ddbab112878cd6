/*
 * Pins down the reading of loose settings, the matching of values, and a round's progress through
 * withDrop and movedOn.
 */
import { movedOn, readConnect, sameAsText, startConnect, withDrop } from "./connect";

test("reads every field name, and numbers a nameless option by its stored position", () => {
  const { questions, options } = readConnect({
    questions_array: [{ text: "A", correctAnswer: "", answer: "x" }, { title: "B", value: 2 }, null],
    options_array: ["Uno", { id: 0, value: "v", label: "Dos", color: "bg-sky-500" }, { text: "Tres" }],
  });
  // The empty correctAnswer counts as present, so "x" is passed over. The null entry still gives a
  // question, which keeps later positions in step.
  expect(questions).toEqual([{ text: "A", answer: "" }, { text: "B", answer: 2 }, { text: "" }]);
  expect(options).toEqual([
    { value: "Uno", text: "Uno", color: "#FFFFFF" },
    { value: 0, text: "Dos", color: "#0EA5E9" },
    { value: 2, text: "Tres", color: "#FFFFFF" },
  ]);
  // An empty connectOptions_array still wins over a filled options_array.
  expect(readConnect({ connectOptions_array: [], options_array: ["Uno"] }).options).toEqual([]);
});

// The last two rows hold because values that aren't scalar are turned away before String() sees
// them: it would make undefined equal to "undefined", and it throws on an object whose toString is
// 1.
test.each([
  [2, "2", true],
  ["a", "A", false],
  ["undefined", undefined, false],
  [{ toString: 1 }, {}, false],
])("%j matches %j: %s", (value, answer, expected) => {
  expect(sameAsText(value, answer)).toBe(expected);
});

test("a question remembers its first answer and its tries, and counts once", () => {
  const chip = (value: unknown) => ({ value, text: "", color: "" });
  // The wrong chip has the value 0, so this also shows that a falsy first answer is kept.
  const first = withDrop(withDrop(startConnect(2, false), chip(0), false), chip(1), true);
  expect(first).toMatchObject({ rightCount: 1, answerStats: { 0: { firstAnswer: 0, tries: 2 } } });
  const second = movedOn(first, 2);
  expect(second).toMatchObject({ position: 1, drop: null, finished: false });
  expect(movedOn(second, 2)).toMatchObject({ position: 1, rightCount: 1, finished: true });
});
