/*
 * Checks the rules for lessons and assignments as tables: which key a lesson's PDF is read from,
 * how handed-in work is named and limited in size, and when an unfinished lesson has nothing left
 * to do. The rules are called directly with small records, and the clock is passed in, so nothing
 * depends on the day of the run.
 */
import { assignmentFileName, validateFileSize } from "./assignment/assignmentRules";
import { buildCandidateKeys, hasNothingLeft } from "./lessonRules";

/**
 * Each place for a file is empty, so a row sets only what it tests.
 */
const bare = { id: "L", s3_content: null, reference: null, infographic: null, settings: null };
/**
 * Three rivals: the empty pdf key must be skipped, and material.pdf must win over the plain url,
 * because keys inside objects are tried before bare strings.
 */
const settings = JSON.stringify({ url: "plain.pdf", material: { key: "material.pdf" }, pdf: { key: "" } });

// The third row is JSON encoded twice, and the last is broken JSON, which must fall back to the
// default path and not throw.
test.each([
  [{ reference: { key: "own.pdf" }, settings }, "own.pdf"],
  [{ settings }, "material.pdf"],
  [{ settings: JSON.stringify(JSON.stringify({ file: "twice.pdf" })) }, "twice.pdf"],
  [{ settings: "{" }, "lesson/L/content.pdf"],
])("the PDF of a lesson with %j", (fields, key) => {
  expect(buildCandidateKeys({ ...bare, ...fields })).toEqual([key]);
});

// Only what follows the last dot counts. Without a dot lastIndexOf gives -1, so the slice starts
// at 0 and the whole name serves as extension.
test.each([
  ["informe.final.pdf", "pdf"],
  ["informe", "informe"],
  ["x./otro\\y", "_otro_y"],
])("the work %s is stored under its extension", (name, extension) => {
  expect(assignmentFileName("L", name)).toBe(`lessons/L/assignment.${extension}`);
});

test("work may weigh up to 10 MB, and its size must be known", () => {
  // 10 * 1024 * 1024 is 10,485,760, which still passes; one byte more does not.
  expect([10_485_760, 10_485_761, undefined].map(validateFileSize)).toEqual([true, false, false]);
});

/**
 * The clock below stands at midnight UTC on 2 May 2030: `past` ended the day before, `running`
 * lasts until the 3rd, and `future` begins on the 4th.
 */
const past = { startDate: "2030-05-01T10:00:00Z", endDate: "2030-05-01T12:00:00Z" };
const running = { ...past, endDate: "2030-05-03T12:00:00Z" };
const future = { startDate: "2030-05-04T10:00:00Z", endDate: "2030-05-04T12:00:00Z" };
const meeting = { url: "https://aula.example", platform: null };
/**
 * Each argument is one question's list of options, so `questions([], [{}])` has two questions, of
 * which only the second can be answered.
 */
const questions = (...options: object[][]) => ({
  cases: { items: options.map((items) => ({ case: { answers: { items } } })) },
});

// Null means that the lesson lacks its video, quiz or session. The outline rows leave the field
// out, which means unknown and must not count as missing.
test.each([
  ["a missed session", { type: "live", liveSession: meeting }, past, true],
  ["a session to come", { type: "live", liveSession: null }, future, false],
  ["a session that is on", { type: "live", liveSession: meeting }, running, false],
  ["one that is on without an address", { type: "live", liveSession: null }, running, true],
  ["a session without a date", { type: "live", liveSession: meeting }, undefined, true],
  ["a missed deadline", { type: "assignment" }, past, true],
  ["work that is still due", { type: "assignment" }, running, false],
  ["work without a deadline", { type: "assignment" }, undefined, false],
  ["a video", { type: "video", video: { id: "v" } }, undefined, false],
  ["a video lesson without its video", { type: "qia", video: null }, undefined, true],
  ["a quiz", { type: "quiz", quiz: questions([], [{}]) }, undefined, false],
  ["a quiz without questions", { type: "quiz", quiz: questions() }, undefined, true],
  ["a quiz whose questions lack options", { type: "quiz", quiz: questions([]) }, undefined, true],
  ["a quiz lesson without its quiz", { type: "quiz", quiz: null }, undefined, true],
  ["a reading", { type: "text" }, undefined, false],
  ["a lesson without a type", { type: null }, undefined, true],
  ["a video in the program's outline", { type: "video" }, undefined, false],
  ["a quiz in the program's outline", { type: "quiz" }, undefined, false],
])("%s has nothing left to do: %#", (_, lesson, dates, expected) => {
  // The rows carry only the fields that matter to them, hence the cast.
  const record = lesson as Parameters<typeof hasNothingLeft>[0];
  expect(
    hasNothingLeft(
      record,
      dates && { ...dates, deadline: null, productID: null, status: null, lesson: null },
      new Date("2030-05-02"),
    ),
  ).toBe(expected);
});
