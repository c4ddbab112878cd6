/*
 * Runs the question engine against a mocked backend and fake timers, and checks two of the pure
 * question rules directly. `start` loads a quiz, `reach` stands in for the player by reporting a
 * position, and `pass` moves the clock. The outcome is read from the engine's state, from
 * `togglePlay` and from what was handed to `keepAnswers`.
 */
import type { CaseResult } from "@/backend/progress/answers";
import * as backend from "@/backend/progress/userQuizzes";
import { sleep } from "@/lib/time";
import { createQuestionEngine } from "./questionEngine";
import { scoreOf, timedQuestions } from "./questionRules";

// The rest of the module stays real, because the engine builds its records with `newViewing`.
jest.mock("@/backend/progress/userQuizzes", () => ({
  ...jest.requireActual("@/backend/progress/userQuizzes"),
  getVideoCases: jest.fn(),
  getNewestUserQuiz: jest.fn(),
  keepAnswers: jest.fn(),
}));
const { getVideoCases, getNewestUserQuiz, keepAnswers } = jest.mocked(backend);

function videoCase(id: string, time: backend.VideoCase["time"], answers = ["sí", "no"]): backend.VideoCase {
  const items = answers.map((answer) => ({ answer }));
  return { id, time, duration: 10, question: id, rightAnswer: "sí", answers: { items } };
}
const result = (caseId: string, attempts = 0, correct = false) => ({ caseId, attempts, correct });
const pass = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  // Saving fails in these tests, so they also show that the engine carries on from the record it
  // holds in memory. This has to follow the reset, which would wipe it, and a bare mock would
  // return undefined, on which the engine's `.catch` would throw.
  keepAnswers.mockRejectedValue(new Error("offline"));
});

async function start(cases: backend.VideoCase[], stored?: CaseResult[]) {
  getVideoCases.mockResolvedValue(cases);
  getNewestUserQuiz.mockResolvedValue(stored ? { id: "old", createdAt: "2025", results: stored } : null);
  const togglePlay = jest.fn();
  const engine = createQuestionEngine({ togglePlay, toCenter: jest.fn() });
  const stop = engine.getProductQuiz("quiz");
  // Advancing by zero milliseconds lets the mocked reads settle, so the questions and the stored
  // record are in place before the first `reach`.
  await pass();
  // `currentQuestion` stays set after the sheet closes, so its id counts only while the sheet is
  // shown.
  const openId = () => (engine.get().bottomRightSidebar ? engine.get().currentQuestion?.id : null);
  const reach = (second: number, dragged = false) => {
    engine.follow(second * 1000, dragged);
    return openId();
  };
  return { ...engine, togglePlay, stop, openId, reach };
}

// "9.9" is cut to second 9, and a missing duration becomes 20. An empty, null or wordy time parses
// to NaN and drops the case, as does an empty list of options. The order is numeric: 0, 9, 100.
test("only cases that name a second and have options are asked, in order and with time to answer", () => {
  const cases = [
    videoCase("a", 100),
    videoCase("b", "9.9"),
    videoCase("c", ""),
    videoCase("d", null),
    videoCase("g", 3, []),
  ];
  expect(timedQuestions([...cases, videoCase("e", "pronto"), { ...videoCase("f", 0), duration: null }])).toMatchObject([
    { id: "f", time: 0, duration: 20 },
    { id: "b", time: 9 },
    { id: "a", time: 100, duration: 10 },
  ]);
});

// 2 of 3 is 66.7 and rounds to 67, 1 of 8 is 12.5 and rounds up to 13, and an empty record scores
// 0 instead of dividing by zero.
test.each([
  [0, 0, 0],
  [2, 3, 67],
  [1, 8, 13],
])("%s right of %s score %s", (right, total, score) => {
  expect(scoreOf(Array.from({ length: total }, (_, index) => result(`c${index}`, 1, index < right)))).toBe(score);
});

test("a question is announced for five seconds and opens once, but not under a drag or the resume question", async () => {
  const quiz = await start([videoCase("a", 42)]);
  // Positions are cut to whole seconds. For a question at 42, 36.9 counts as 36 and is too early,
  // 37 leaves 5 seconds, 41.5 counts as 41 and leaves 1, and 50 is past it. Jumping over second 42
  // does not mark the question as viewed, so it can still open below.
  const announced = [36.9, 37, 41.5, 50].map((second) => quiz.reach(second) ?? quiz.get().currentAlertTime);
  expect(announced).toEqual([null, 5, 1, null]);

  expect(quiz.reach(42, true)).toBeNull();
  quiz.setAsksToResume(true);
  expect(quiz.reach(42)).toBeNull();
  quiz.setAsksToResume(false);
  expect(quiz.reach(42.9)).toBe("a");
  // Ten seconds is the question's whole duration, so it closes unanswered: play resumes, nothing
  // is stored, and having been viewed it does not open again.
  await pass(10_000);
  expect(quiz.reach(42)).toBeNull();
  expect(quiz.togglePlay.mock.calls).toEqual([[false], [true]]);
  expect(keepAnswers).not.toHaveBeenCalled();
});

test("answers build on one record, and only a wrong one ends the streak", async () => {
  const quiz = await start(["a", "b", "c", "d"].map((id, index) => videoCase(id, index)));
  const streaks = [];
  // The position in this list is also the second at which the question opens. 0 picks "sí", 1
  // picks "no", and null lets the time run out, which leaves the streak at 2.
  for (const [second, answer] of [0, 0, null, 1].entries()) {
    quiz.reach(second);
    if (answer !== null) quiz.checkAnswer(answer);
    await pass(10_000);
    streaks.push(quiz.get().streak);
  }
  expect(streaks).toEqual([1, 2, 2, 0]);
  // The first answer creates the record and the later ones must extend it, so a single id runs
  // through all the saves.
  expect(new Set(keepAnswers.mock.calls.map(([, record]) => record.id)).size).toBe(1);
  expect(quiz.get().userQuiz?.results).toEqual([
    result("a", 1, true),
    result("b", 1, true),
    result("c"),
    result("d", 1),
  ]);
});

test("a last-second answer does not close the next question, and is stored though the record lacks its entry", async () => {
  const quiz = await start([videoCase("added", 1), videoCase("b", 2)], [result("b")]);
  quiz.reach(1);
  // The answer comes 9.5 seconds into a 10-second question, so the countdown closes it half a
  // second later, before the 3-second verdict timer is due. Left running, that timer would fire
  // 2.5 seconds into question "b" and close it.
  await pass(9500);
  quiz.checkAnswer(0);
  await pass(500);
  expect(quiz.reach(2)).toBe("b");
  await pass(9000);
  expect(quiz.openId()).toBe("b");
  expect(quiz.get().userQuiz).toMatchObject({ id: "old", results: [result("b"), result("added", 1, true)] });
});

test("an answer that cannot be stored still closes after three seconds", async () => {
  const quiz = await start([videoCase("a", 1)]);
  quiz.reach(1);
  quiz.checkAnswer(0);
  await pass(2999);
  expect(quiz.openId()).toBe("a");
  await pass(1);
  expect(quiz.get()).toMatchObject({ bottomRightSidebar: false, answered: false });
});

// A stored record does not say which option was chosen. With two options the only wrong one is
// index 0, so the random pick is predictable. In the last row the right answer is the sole option,
// which leaves no wrong one to mark, hence null.
test.each([
  [true, ["no", "sí"], 1],
  [false, ["no", "sí"], 0],
  [false, ["sí"], null],
])("a stored answer (right: %s) among %j is reviewed for five seconds", async (correct, answers, selectedIndex) => {
  const quiz = await start([videoCase("a", 0, answers)], [result("a", 1, correct)]);
  quiz.reach(0);
  // The question is already answered, so this press must change neither the streak nor the record.
  quiz.checkAnswer(0);
  expect(quiz.get()).toMatchObject({ answered: true, rightAnswer: correct, selectedIndex, streak: 0 });
  await pass(5000);
  expect(quiz.openId()).toBeNull();
  expect(keepAnswers).not.toHaveBeenCalled();
});

test("a restart asks again at once, and the answer goes into the new record", async () => {
  const quiz = await start([videoCase("a", 0)], [result("a", 1)]);
  quiz.reach(0);
  await pass(5000);
  quiz.createNewUserQuiz();
  expect(quiz.reach(0)).toBe("a");
  quiz.checkAnswer(0);
  // The restart saves a blank record at once and the answer saves it again. Both go out as "new",
  // and the comparison below shows that the second keeps the first one's id.
  const [[, blank], [, answered]] = keepAnswers.mock.calls as [
    Parameters<typeof backend.keepAnswers>,
    Parameters<typeof backend.keepAnswers>,
  ];
  expect(keepAnswers.mock.calls).toEqual([
    ["quiz", blank, "new"],
    ["quiz", answered, "new"],
  ]);
  expect(answered).toEqual({ ...blank, results: [result("a", 1, true)] });
});

test("moving to another quiz stops the timers and drops what arrives late for the last one", async () => {
  const quiz = await start([videoCase("a", 1)]);
  quiz.reach(1);
  quiz.checkAnswer(0);
  quiz.stop();
  expect(jest.getTimerCount()).toBe(0);

  // The quiz "slow" is let go of at once, while its cases take another second to arrive. They land
  // in a viewing that is no longer the current one and must not reach the state. The streak of 1
  // comes from the first quiz and carries over.
  getVideoCases.mockReturnValueOnce(sleep(1000).then(() => [videoCase("late", 1)]));
  quiz.getProductQuiz("slow")();
  quiz.getProductQuiz(null);
  await pass(1000);
  expect(quiz.get()).toMatchObject({ questions: [], userQuiz: null, loadingQuestions: false, streak: 1 });
});
