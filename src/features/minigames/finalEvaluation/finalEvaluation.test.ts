/*
 * Pins down how untyped settings and saved records turn into limits, questions, grades and phases,
 * and how the design of a certificate is put together. The functions are called directly with
 * plain objects, so no component is rendered. toMatchObject compares just the fields named in a
 * case, toEqual the whole value.
 */
import { readCertificateDesign } from "./certificate/certificatePdf";
import { FIRST_ATTEMPT, finishFinalEvaluation, restoreEvaluation } from "./evaluation";
import { readQuestionSet } from "./questionSet";

test("limits may be texts, and anything that is not a positive number is the default", () => {
  expect(readQuestionSet({ maxAttempts: "5", passThreshold: "70" })).toMatchObject({
    maxAttempts: 5,
    passThreshold: 70,
  });
  expect(readQuestionSet({ maxAttempts: 0, passThreshold: "alta", quiz_array: {} })).toMatchObject({
    maxAttempts: 3,
    passThreshold: 80,
    questions: [],
  });
});

test("questions keep apart under one id, compare strictly, and are dropped when no option is right", () => {
  // The first question names its right option twice, and correctOption 0 wins over answer 1. The
  // null entry and the question expecting "C" have no right option and fall away. The last one
  // repeats "q" and comes out as "q-3", 3 being its index in this list; its answer "2" matches the
  // text but not the number 2.
  const { questions } = readQuestionSet({
    questions_array: [
      { id: "q", options: [{ text: "A" }, { text: "B" }], correctOption: 0, answer: 1 },
      null,
      { options: ["A", "B"], answer: "C" },
      { id: "q", options: [{ id: 2 }, "2"], answer: "2" },
    ],
  });
  expect(questions.map(({ id, options }) => [id, ...options.map(({ isCorrect }) => isCorrect)])).toEqual([
    ["q", true, false],
    ["q-3", false, true],
  ]);
});

// 159 of 200 is 79.5%, which is graded 80 and passes; 2 of 3 becomes 67 and stays under the
// default threshold of 80.
test.each([
  [4, 5, 80, true],
  [159, 200, 80, true],
  [2, 3, 67, false],
])("%i right of %i is a grade of %i", (right, all, grade, passed) => {
  // The same entry without an id fills all places, so the questions must be given distinct ids, or
  // the answers below would overwrite each other in the Map.
  const set = readQuestionSet({ quiz_array: Array(all).fill({ options: ["A"], answer: "A" }) });
  const answers = new Map(
    set.questions.map(({ id }, position) => [id, { selectedIndex: 0, value: "A", isCorrect: position < right }]),
  );
  const { gameData } = finishFinalEvaluation({ ...FIRST_ATTEMPT, answers }, set, new Date(0));
  expect(gameData).toMatchObject({ grade, passed, currentAttempt: 1, attemptHistory: [{ attempt: 1, grade, passed }] });
});

test.each([
  ["a failed attempt of this run", "run", { currentAttempt: 1 }, "intro", 2, 1],
  ["a failed attempt of no known run", null, { attempt: 2 }, "intro", 3, 1],
  ["the last attempt of this run", "run", { currentAttempt: 3 }, "failed_no_attempts", 3, 1],
  ["the last attempt of an earlier run", "earlier", { currentAttempt: 3 }, "intro", 1, 0],
  ["a pass of an earlier run", "earlier", { currentAttempt: 2, passed: true }, "certificate", 2, 1],
  ["damaged data", "run", { currentAttempt: "x", attemptHistory: [7], answers: 7 }, "intro", 1, 0],
])("reopening after %s", (_case, parentViewedProductID, data, phase, attempt, rows) => {
  // The case's own fields are spread last, so the damaged case replaces the history row with [7],
  // which is no record and leaves 0 rows.
  const customData = { attemptHistory: [{ attempt: 1, grade: 40 }], ...data };
  const restored = restoreEvaluation({ parentViewedProductID, customData }, "run", 3);
  expect([restored.phase, restored.attempt, restored.history.length]).toEqual([phase, attempt, rows]);
});

test("the chapter's own certificate settings win over the game's, one by one", () => {
  const found = {
    template: { key: "game.pdf", url: null },
    settings: { certificateTitle: "Del juego", certificate_fontColor: "#000", certificate_fields: [{ key: "name" }] },
  };
  // The chapter's "own.pdf" and "#f00" win, and the fields it doesn't set come from the game. Its
  // plain title "Examen" yields to the game's certificateTitle.
  expect(
    readCertificateDesign({ title: "Examen", certificateTemplate: "own.pdf", certificate_fontColor: "#f00" }, found),
  ).toEqual({
    title: "Del juego",
    template: "own.pdf",
    settings: { certificate_fontColor: "#f00", certificate_fields: [{ key: "name" }] },
  });
});
