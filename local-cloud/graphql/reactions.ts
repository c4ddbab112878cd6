/*
 * Updates the records that depend on a changed one: progress counters for viewed products, comment
 * counts, and points for quiz answers. The mutation calls it after its write, with the states
 * before and after, and which of the two exist tells a create, an update and a delete apart.
 */
import { loadRecords } from "../../src/backend/schema/loadRecords";
import { named, type RecordModel } from "../../src/backend/schema/model";
import { creditDailyCase } from "./leaderboards";
import type { RecordStore, Row } from "./store";

/** A new record has no `before`, a deleted one no `after`. */
type Change = { before?: Row; after?: Row };

/** How the counters of `UserStats` name each kind of item. */
const COUNTED_KINDS = new Map<unknown, string>([
  ["Course", "Courses"],
  ["Surgery", "Surgeries"],
  ["Talk", "Talks"],
  ["Article", "Articles"],
  ["Quiz", "Quizzes"],
  ["Webinar", "Webinars"],
  ["Lesson", "Lessons"],
  ["Master", "Masters"],
]);

const COMMENTED_RECORDS = ["Lesson", "Quiz", "Case", "Surgery", "Article", "Talk", "Product", "Course"];

/** What the backend does by itself after a mutation. */
export function react(store: RecordStore, model: RecordModel, { before, after }: Change): void {
  if (model.name === "ViewedProduct" && after) countProgress(store, before, after);
  // An edited comment has both states and leaves the count alone. Otherwise only one state exists,
  // so the merge is simply that one.
  if (model.name === "Comment" && !(before && after)) countComment(store, { ...before, ...after }, after ? 1 : -1);
  if (model.name === "UserQuiz" && after && !before) creditDailyCase(store, String(after.id));
}

function add(store: RecordStore, name: string, key: string, field: string, amount: number): void {
  const model = named(loadRecords().records, name);
  const row = store.get(model, key);
  // A record that does not exist is passed over, and a count never drops below 0: 0 with -1 stays
  // 0.
  if (row) store.update(model, key, { [field]: Math.max(0, Number(row[field] ?? 0) + amount) });
}

function countProgress(store: RecordStore, before: Row | undefined, after: Row): void {
  const statsId = store.get("User", String(after.userId))?.userStatsID;
  if (!statsId) return;
  const count = (field: string) => add(store, "UserStats", statsId, field, 1);
  const kind = COUNTED_KINDS.get(after.productType);

  if (kind && !before) count(`viewed${kind}`);
  // Counts only the step from unfinished to finished, so later updates of a finished record add
  // nothing. A record created as finished counts as both viewed and finished.
  if (!after.finished || before?.finished) return;
  count("finishedTotalContent");
  // A kind outside the table still adds to the total above, but has no counter of its own.
  if (kind) count(`finished${kind}`);
}

function countComment(store: RecordStore, comment: Row, amount: number): void {
  const itemId = String(comment.productID);
  // The comment is not asked which kind of record it is on: the id is tried in each, and `add`
  // skips those that lack it.
  for (const name of COMMENTED_RECORDS) add(store, name, itemId, "number_of_comments", amount);
  // A quiz's screen shows the quiz's count, although the comments are on its cases.
  for (const { quizID } of store.all("QuizCase", { caseID: itemId })) {
    add(store, "Quiz", quizID, "number_of_comments", amount);
  }
}
