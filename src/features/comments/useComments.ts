/*
 * Joins three sources into one thread: pages read from the backend, live events, and replies to
 * the user's own requests. Pages stay in usePagedList, while everything that happens later is
 * appended to a log, and applyChanges merges the two on each render. The log and the subscription
 * both belong to a key built from viewer, type and item, so a change in one of these starts them
 * anew.
 */
import { useEffect, useEffectEvent, useState } from "react";
import {
  createComment,
  listComments,
  sendCommentDeletion,
  sendCommentEdit,
  sendCommentReport,
  setUpSubscriptions,
} from "@/backend/comments/comments";
import { showConfirm } from "@/platform/dialogs";
import { useUser } from "@/session/UserContext";
import { usePagedList } from "@/ui/paging/usePagedList";
import { applyChanges, type CommentChange } from "./commentChanges";
import { getCommentFormat } from "./formattedComment";

export type Comments = ReturnType<typeof useComments>;

type ActiveComment = { id: string; type: "editing" } | null;

/** An item's comments, kept current while the caller is mounted. A list that fails is offered again. */
export function useComments(productID: string, productType: string) {
  const currentUserId = useUser().email ?? "";
  const thread = { productID, productType };
  // An empty viewer, type or item makes the key null, and the effect below then opens no
  // subscription.
  const key = currentUserId && productID && productType ? [currentUserId, productType, productID].join(" ") : null;

  const pages = usePagedList(key, async (token) => {
    const { data, nextToken } = await listComments(thread, token);
    return { data: data.map(getCommentFormat), nextToken };
  });
  const [log, setLog] = useState<{ key: string | null; changes: CommentChange[] }>({ key, changes: [] });
  // Setting state during render makes React render again before it paints, so changes from the
  // previous thread are not shown over the new one.
  if (log.key !== key) setLog({ key, changes: [] });
  const [activeComment, setActiveComment] = useState<ActiveComment>(null);

  // A reply may arrive after the key has changed. This closure still holds the key it was made
  // with, so the comparison drops the late change instead of adding it to another thread.
  const record = (change: CommentChange) =>
    setLog((current) => (current.key === key ? { key, changes: [...current.changes, change] } : current));

  // As an effect event, this reads the current thread and reload function without being a
  // dependency. Rendering again therefore does not subscribe again.
  const follow = useEffectEvent(() =>
    setUpSubscriptions(thread, {
      onCreate: (comment) => record({ type: "created", comment: getCommentFormat(comment) }),
      onUpdate: (id, content) => record({ type: "edited", id, body: content ?? "" }),
      onDelete: (id) => record({ type: "removed", id }),
      onReconnect: pages.reload,
    }),
  );
  // What setUpSubscriptions returns becomes the effect's cleanup, which React runs when the key
  // changes and on unmount.
  useEffect(() => (key === null ? undefined : follow()), [key]);

  /** Resolves to whether the request went through. */
  const send = (request: Promise<CommentChange>) =>
    request.then(
      (change) => {
        record(change);
        // A removal leaves the editor alone, so deleting or reporting one comment does not close
        // an edit open on another.
        if (change.type !== "removed") setActiveComment(null);
        return true;
      },
      () => false,
    );

  // Gives the confirm dialog a function to run, so nothing is sent before the user agrees. A
  // report is logged as a removal too, which takes the comment out of this viewer's list.
  const removeThrough = (request: (id: string) => Promise<void>, id: string) => () =>
    send(request(id).then(() => ({ type: "removed", id })));

  return {
    comments: applyChanges(pages.items, log.changes),
    loading: pages.loading,
    failed: pages.failed,
    hasMore: pages.hasMore,
    loadingMore: pages.loadingMore,
    handleOnBottom: pages.retry,
    currentUserId,
    activeComment,
    setActiveComment,

    // Without a viewer this resolves to false and sends nothing, so the form puts the text back.
    addComment: async (content: string) =>
      currentUserId !== "" &&
      send(
        createComment({ ...thread, content, userId: currentUserId }).then((comment) => ({
          type: "created",
          comment: getCommentFormat(comment),
        })),
      ),
    updateComment: (body: string, id: string) =>
      send(sendCommentEdit(id, body).then(() => ({ type: "edited", id, body }))),
    deleteComment: (id: string) =>
      showConfirm("Borrar comentario", "¿Borrar tu comentario definitivamente?", {
        text: "Borrar",
        style: "destructive",
        onPress: removeThrough(sendCommentDeletion, id),
      }),
    reportComment: (id: string) =>
      showConfirm("Reportar Comentario", "Reportar implica que Ozmi verifique el comentario.", {
        text: "Reportar",
        onPress: removeThrough(sendCommentReport, id),
      }),
  };
}
