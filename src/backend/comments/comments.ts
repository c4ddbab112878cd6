/*
 * Reads, writes and follows the comments of one product's thread. Reads share one query that
 * differs by direction, writes go straight to the backend, and live events reach the caller
 * through listeners. Nothing is cached here, so the caller merges events into its own list and
 * must read again after a reconnection.
 */
import { CONNECTION_STATE_CHANGE, ConnectionState } from "aws-amplify/api";
import { Hub } from "aws-amplify/utils";
import { warn } from "@/lib/log";
import { recordOf, textOf } from "@/lib/looseValues";
import {
  commentsByStatusCreatedAt,
  createProductComment,
  deleteProductComment,
  onCreateCommentByProductId,
  onDeleteCommentByProductId,
  onUpdateCommentByProductId,
  updateProductComment,
  upTotalReport,
} from "../generated/operations/comments";
import type { NewCommentFragment } from "../generated/types";
import { getClient } from "../graphql/client";
import { extractGraphQLError } from "../graphql/extractGraphQLError";
import { type PageToken, readAllPages, readPage } from "../graphql/paging";
import { createOnce } from "../graphql/repeatableWrites";
import { required } from "../graphql/required";

// Only signed-in users can read or write comments. Every request here rejects when it fails.

/** The item that a thread belongs to. */
export type CommentThread = { productID: string; productType: string };

const PUBLISHED = 1;
const PAGE_SIZE = 50;

/**
 * Takes the thread and direction first and gives back a function of the page token alone, which is
 * what both readPage and readAllPages call.
 */
const pagesOf =
  ({ productID, productType }: CommentThread, sortDirection: "ASC" | "DESC") =>
  async (nextToken: string | undefined) => {
    // The date is left out of the key, so the prefix matches published comments of any date, and
    // the sort direction orders them by it.
    const productTypeStatusCreatedAt = { beginsWith: { productType, status: PUBLISHED } };
    const variables = { productID, productTypeStatusCreatedAt, sortDirection, limit: PAGE_SIZE, nextToken };
    return (await getClient().graphql({ query: commentsByStatusCreatedAt, variables })).data.commentsByStatusCreatedAt;
  };

/** One page, newest first. */
export const listComments = (thread: CommentThread, token?: PageToken) => readPage(token, pagesOf(thread, "DESC"));

/** The whole thread, oldest first. */
export const listAllComments = (thread: CommentThread) => readAllPages(pagesOf(thread, "ASC"));

export async function createComment(
  fields: CommentThread & { content: string; userId: string; parentCommentID?: string },
) {
  // The status must be the one that pagesOf asks for, or the new comment would appear in no list.
  const input = { ...fields, status: PUBLISHED, totalReports: 0, type: "Comment" };
  // The id is known even when no data comes back. The comment is then sought by that id in the
  // newest page, of at most 50.
  const { id, data } = await createOnce(createProductComment, { input });
  if (data) return required(data.createComment);
  // An earlier try had stored it after all.
  return required((await listComments(fields)).data.find((comment) => comment.id === id));
}

export async function sendCommentEdit(id: string, content: string): Promise<void> {
  await getClient().graphql({ query: updateProductComment, variables: { input: { id, content } } });
}

export async function sendCommentDeletion(id: string): Promise<void> {
  await getClient().graphql({ query: deleteProductComment, variables: { input: { id } } });
}

/**
 * Sends the id alone; the new count is not worked out here.
 */
export async function sendCommentReport(id: string): Promise<void> {
  await getClient().graphql({ query: upTotalReport, variables: { id } });
}

type CommentListeners = {
  onCreate: (comment: NewCommentFragment) => void;
  onUpdate: (id: string, content: string | null) => void;
  onDelete: (id: string) => void;
  /** Events arrive again after a lost connection. What happened meanwhile is never delivered. */
  onReconnect: () => void;
};

/**
 * Reports a return only after a loss. The first Connected finds wasLost false and does nothing; a
 * disruption sets it; the next Connected calls onReconnect once and clears it, so a repeated
 * Connected stays quiet.
 */
function followConnection(onReconnect: () => void): () => void {
  let wasLost = false;
  return Hub.listen("api", ({ payload }) => {
    if (payload.event !== CONNECTION_STATE_CHANGE) return;
    const state = textOf(recordOf("data" in payload && payload.data).connectionState) ?? "";
    // Also in the state that names a lost network as the cause.
    if (state.startsWith(ConnectionState.ConnectionDisrupted)) wasLost = true;
    if (state !== ConnectionState.Connected || !wasLost) return;
    wasLost = false;
    onReconnect();
  });
}

/** Follows a thread live, the user's own changes included. Returns the unsubscriber. A failure ends it. */
export function setUpSubscriptions(
  variables: CommentThread,
  { onCreate, onUpdate, onDelete, onReconnect }: CommentListeners,
) {
  const { graphql } = getClient();
  // A failure is only logged. No listener hears of it, and nothing here subscribes again.
  const error = (failure: unknown) =>
    warn("[comments] a live subscription failed", { ...variables, error: extractGraphQLError(failure) });
  const subscriptions = [
    graphql({ query: onCreateCommentByProductId, variables }).subscribe({
      // An event can come without a record, and is then passed over.
      next: ({ data: { onCreateCommentByProductId: comment } }) => comment && onCreate(comment),
      error,
    }),
    graphql({ query: onUpdateCommentByProductId, variables }).subscribe({
      next: ({ data: { onUpdateCommentByProductId: comment } }) => comment && onUpdate(comment.id, comment.content),
      error,
    }),
    graphql({ query: onDeleteCommentByProductId, variables }).subscribe({
      next: ({ data: { onDeleteCommentByProductId: comment } }) => comment && onDelete(comment.id),
      error,
    }),
  ];
  const stopFollowing = followConnection(onReconnect);
  // Stops following the connection first, so that closing the subscriptions cannot set off
  // onReconnect.
  return () => {
    stopFollowing();
    for (const subscription of subscriptions) subscription.unsubscribe();
  };
}
