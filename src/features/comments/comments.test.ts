/*
 * Checks the two pure functions behind a comment thread: how changes merge with loaded comments,
 * and who may change a comment and for how long.
 */
import { applyChanges } from "./commentChanges";
import { canChangeComment, getCommentFormat } from "./formattedComment";

const createdAt = "2026-01-01T10:00:00.000Z";
const comment = (id: string) =>
  getCommentFormat({ id, content: id, userId: "ana@ozmi.example", createdAt, totalReports: 0, user: null });

test("a change counts once, whether it arrives before the page, after it or twice", () => {
  const thread = applyChanges(
    [comment("b"), comment("a")],
    [
      { type: "created", comment: comment("b") },
      { type: "created", comment: comment("c") },
      { type: "edited", id: "c", body: "c!" },
      { type: "created", comment: comment("c") },
      { type: "created", comment: comment("d") },
      { type: "removed", id: "a" },
      { type: "edited", id: "a", body: "a!" },
    ],
  );
  // The created "b" was already loaded and "c" arrives twice, yet each appears once. The edit of
  // "a" comes after its removal and does not bring it back.
  expect(thread.map(({ body }) => body)).toEqual(["d", "c!", "b"]);
});

// The limit is inclusive: 3,000,000 ms is exactly 50 minutes, and one more is too late.
test.each([
  ["ana@ozmi.example", 3_000_000, true],
  ["ana@ozmi.example", 3_000_001, false],
  ["luis@ozmi.example", 0, false],
])("%s may change Ana's comment after %i ms: %s", (viewer, age, allowed) => {
  expect(canChangeComment(comment("a"), viewer, Date.parse(createdAt) + age)).toBe(allowed);
});
