/*
 * Checks that the merge rules for unsent work end in the right record whatever order the changes
 * arrive in, and even if each arrives twice. Every test hands a stored record, a few changes and
 * one merge function to `anyWay`, which returns the test body. That body replays all orders of the
 * doubled changes and compares only the fields named in the expectation. The builders in between
 * fill in the fields the types require, so that each test shows just what matters to it.
 */
import { withChapterWork, withRunWork } from "@/backend/games/gameWork";
import { withAnswers } from "@/backend/progress/userQuizzes";
import { withProgress } from "@/backend/progress/viewedProducts";
import { withLessonWork } from "@/features/courses/state/lessonWork";
import { alignProgress, bestAttempt, withModuleAttempt } from "@/features/courses/state/progress";
import { withAttempt } from "@/features/diplomas/lesson/quiz/quizRules";
import { mergeNotes } from "@/features/notes/noteRules";

/** Sends each change twice, in every order. Each way has to end in a record that `holds`. */
function anyWay<Stored, Change>(
  stored: Stored,
  changes: readonly Change[],
  merge: (stored: Stored, change: Change) => Stored | null,
  holds: object,
) {
  // Builds the permutations recursively: each element takes the first place once, followed by
  // every order of the others. The empty list has to give one empty order, because with none the
  // flatMap above it would yield nothing. `toSpliced` copies, so the siblings still see the full
  // list.
  const orders = (left: readonly Change[]): Change[][] =>
    left.length === 0
      ? [[]]
      : left.flatMap((next, index) => orders(left.toSpliced(index, 1)).map((rest) => [next, ...rest]));
  // Returns the test body instead of running it, so the merges run inside `test`.
  return () => {
    // Doubled changes count as separate elements: two changes give 4! = 24 orders, three give 6! =
    // 720. Keep the lists short.
    for (const order of orders([...changes, ...changes])) {
      // A merge answers null when it has nothing to store, and the record then stays as it was.
      // Every order starts from the same `stored` object, so a merge that altered its argument
      // would spoil the orders after it.
      const end = order.reduce((record, change) => merge(record, change) ?? record, stored);
      // Fields left out of `holds` are not compared, but an array in it must match in length and
      // order unless a matcher stands in its place.
      expect(end).toMatchObject(holds);
    }
  };
}

const watched: Parameters<typeof withProgress>[0] = { id: "p", current_minute: 60, percentage: 50, finished: null };

const items = (...ids: string[]) => ({ items: ids.map((id) => ({ id })) });
const course = { id: "c", courseType: "single", lessons: items("a", "b"), modules: { items: [] } };
/**
 * Each change knows a single lesson, so the merged enrolment has to be put together from both.
 */
const played = (lessonId: string, finished: boolean) => ({
  email: "",
  course,
  lessons: [{ lessonId, seconds: 9, finished, seen: ["0"] }],
});
/**
 * The stored lesson "added" is not among the course's lessons a and b. It stands for an entry that
 * neither change mentions and that must survive.
 */
const enrolment: Parameters<typeof withLessonWork>[0] = {
  ...{
    id: "e",
    current_lesson: "0",
    current_minute: "0",
    current_module: null,
    certification: null,
    modules: null,
    updatedAt: "",
  },
  lessons: [{ id: "0", lessonId: "added", current_minute: "7", finished: true }],
};

const run = {
  ...{ id: "r", userId: "", productID: "g", productType: "InteractiveGame", finished: null, percentage: null },
  ...{
    grade: null,
    currentLessonID: null,
    customData: null,
    parentViewedProductID: null,
    createdAt: "",
    updatedAt: "",
  },
};
/**
 * One percentage drives three fields: 100 gives finished true and currentLessonID "100", while 33
 * gives false and "33". The expected currentLessonID therefore tells which change won.
 */
const play = (completedChapters: number[], points: number, percentage: number) => ({
  ...{ id: "r", userId: "", productID: "g" },
  progress: {
    ...{ completedChapters, points, percentage, finished: percentage === 100, currentLessonID: String(percentage) },
    ...{ streak: 0, maxStreak: 0, totalTime: 0, totalCorrectAnswers: 0, totalTotalAnswers: 0, unlockedBadges: [] },
  },
});
/**
 * The pass is held twice, as `finished` and inside the JSON text of `customData`, and both have to
 * agree after merging.
 */
const chapter = (id: string, currentAttempt: number, passed: boolean) => ({
  ...{ id, userId: "", chapterId: "x", percentage: 100, finished: passed, parentViewedProductID: "r" },
  customData: JSON.stringify({ currentAttempt, passed }),
});

const answer = (caseId: string, correct: boolean) => ({ caseId, correct, attempts: 1 });
const answered = (...results: object[]) => ({
  ...{ id: "u", createdAt: "", quizID: "q", userId: "", viewing: "newest" as const },
  results: results as ReturnType<typeof answer>[],
});

/**
 * Aligning a modular course with empty progress gives the blank module list that the exam test
 * starts from.
 */
const modules = alignProgress(
  { ...course, courseType: "modular", modules: { items: [{ id: "M", quiz: {}, lessons: items("a") }] } },
  {},
).modules;
const note = { title: "T", body: "Base", summary: "Viejo", keyIdeas: [{ value: "a" }, { value: "b" }], images: {} };

describe("two devices' work, sent in any order and each twice", () => {
  // The change with 10 percent must not undo the finish, even when it comes last. The minute stays
  // at the stored 60, although the changes carry 90 and 12.
  test(
    "leaves what is finished finished",
    anyWay(
      watched,
      [
        { id: "p", finished: true, percentage: 80, current_minute: 90, seen: [0] },
        { id: "p", percentage: 10, current_minute: 12, seen: [0] },
      ],
      (stored, change) => withProgress(stored, change, true),
      { finished: true, current_minute: 60 },
    ),
  );

  // The lessons come out in course order, a then b, with "added" after them although it was stored
  // first.
  test(
    "leaves each lesson as far as either got, also one that neither knows",
    anyWay(
      enrolment,
      [played("a", true), played("b", false)],
      (stored, change) => withLessonWork(stored, change, true),
      {
        lessons: [
          { lessonId: "a", finished: true, current_minute: "9" },
          { lessonId: "b", finished: false, current_minute: "9" },
          { lessonId: "added", finished: true, current_minute: "7" },
        ],
      },
    ),
  );

  // Grade and attempts are settled apart: the pass of 100 stays while the count rises to 2. Adding
  // the counts up would give 1 + 1 + 2 + 2 = 6.
  test(
    "leaves a passed exam passed, and uses up no attempt twice",
    anyWay(
      modules ?? [],
      [
        { grade: "100", attempts: 1 },
        { grade: "20", attempts: 2 },
      ],
      (stored, attempt) => withModuleAttempt(stored, "M", attempt),
      [{ grade: "100", attempts: 2 }],
    ),
  );

  // With no pass among them, the higher attempt number decides, so 40 from attempt 2 replaces the
  // better 60 from attempt 1.
  test(
    "leaves the later of two failed exams",
    anyWay(
      { grade: "0", attempts: 0 },
      [
        { grade: "60", attempts: 1 },
        { grade: "40", attempts: 2 },
      ],
      bestAttempt,
      { grade: "40", attempts: 2 },
    ),
  );

  // Both attempts are for place 0, so one entry must remain, here the one with the higher grade. A
  // repeated attempt that was appended would make the array too long.
  test(
    "leaves one quiz attempt in each place",
    anyWay(
      [] as { grade: string; questions: null }[],
      [
        { grade: "50.00", questions: null },
        { grade: "66.67", questions: null },
      ],
      (stored, attempt) => withAttempt(stored, attempt, 0) as typeof stored | null,
      [{ grade: "66.67" }],
    ),
  );

  // Points are not summed: 900 and 100 stay 900. The matched text also fixes the key order in the
  // JSON, with points directly after completedChapters.
  test(
    "unites a game's chapters and keeps its points",
    anyWay(run, [play([0, 1, 2], 900, 100), play([0], 100, 33)], withRunWork, {
      ...{ finished: true, percentage: 100, currentLessonID: "100" },
      customData: expect.stringContaining('"completedChapters":[0,1,2],"points":900'),
    }),
  );

  // Nothing is stored at first, so whichever change comes first has to create the record. The
  // three differ in id but share a chapter and a parent, and the failed third attempt must not
  // undo the pass of the second.
  test(
    "makes one record of a chapter, and keeps its pass",
    anyWay(
      null as ReturnType<typeof withChapterWork>,
      [chapter("one", 1, false), chapter("other", 2, true), chapter("third", 3, false)],
      withChapterWork,
      { finished: true, customData: expect.stringContaining('"passed":true') },
    ),
  );

  // The stored answer to "a" is correct and must outlast the later wrong one. b and c can arrive
  // in either order, which is why the order of the results is left open.
  test(
    "keeps every answer, and the first to each question",
    anyWay(
      { id: "u", createdAt: "", results: [answer("a", true)] },
      [answered(answer("a", false), answer("b", true)), answered(answer("c", false))],
      withAnswers,
      { results: expect.arrayContaining([answer("a", true), answer("b", true), answer("c", false)]) },
    ),
  );

  // A three-way merge in which `note` stays the common base throughout. The first change dropped
  // idea "a" and the summary, and the second still carries both untouched, so the deletions win.
  // Both added paragraphs are kept once, in either order.
  test(
    "loses no text of a note, doubles none, and brings back nothing deleted",
    anyWay(
      note,
      [
        { ...note, body: "Base\n\nUno", summary: "", keyIdeas: [{ value: "b" }] },
        { ...note, title: "Nuevo", body: "Base\n\nDos", keyIdeas: [...note.keyIdeas, { value: "c" }] },
      ],
      (stored, typed) => mergeNotes(note, stored, typed),
      {
        ...{ title: "Nuevo", summary: "", keyIdeas: [{ value: "b" }, { value: "c" }] },
        body: expect.stringMatching(/^Base\n\n(Uno\n\nDos|Dos\n\nUno)$/),
      },
    ),
  );
});
