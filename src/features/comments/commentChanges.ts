import type { FormattedComment } from "./formattedComment";

/** Something that happened to a thread while it was open, known from a reply or from a live event. */
export type CommentChange =
  | { type: "created"; comment: FormattedComment }
  | { type: "edited"; id: string; body: string }
  | { type: "removed"; id: string };

/**
 * The thread as it stands, newest first. Changes are kept beside the loaded pages rather than written into them, so
 * it does not matter which arrives first, nor that the user's own changes arrive twice.
 */
export function applyChanges(
  loaded: readonly FormattedComment[],
  changes: readonly CommentChange[],
): FormattedComment[] {
  const created = changes.flatMap((change) => (change.type === "created" ? change.comment : []));
  const loadedById = new Map(loaded.map((comment) => [comment.id, comment]));
  const fresh = new Map(created.filter(({ id }) => !loadedById.has(id)).map((comment) => [comment.id, comment]));
  const thread = new Map([...[...fresh].reverse(), ...loadedById]);

  for (const change of changes) {
    if (change.type === "removed") thread.delete(change.id);
    if (change.type !== "edited") continue;
    const comment = thread.get(change.id);
    if (comment) thread.set(change.id, { ...comment, body: change.body });
  }
  return [...thread.values()];
}
