import { type CommentThread, createComment, listAllComments } from "@/backend/comments/comments";
import { getUserEmail } from "@/backend/identity/currentUser";
import { present } from "@/lib/lists";

/** A lesson's comments come with two levels of answers, so a deeper one would never be read back. */
export const DEEPEST_LEVEL = 2;

export interface Message {
  id: string;
  message: string;
  /** Empty when the account is gone. */
  author: string;
  date: string;
  children: Message[];
  /** 0 for a message of the lesson, and one more for each answer. */
  level: number;
}

interface StoredComment {
  id: string;
  content: string | null;
  createdAt: string;
  user: { first_name: string | null; last_name: string | null } | null;
  replies?: { items: readonly StoredComment[] };
}

function formatForumMessage({ id, content, createdAt, user, replies }: StoredComment, level: number): Message {
  return {
    id,
    message: content ?? "",
    author: present([user?.first_name, user?.last_name]).join(" "),
    date: createdAt,
    children: formatForumMessages(replies?.items ?? [], level + 1),
    level,
  };
}

/** Oldest first. The backend gives the answers to a message in no order. */
const formatForumMessages = (comments: readonly StoredComment[], level: number) =>
  [...comments]
    .sort((a, b) => Date.parse(a.createdAt) - Date.parse(b.createdAt))
    .map((comment) => formatForumMessage(comment, level));

/** The lesson's messages with their answers. A failure rejects. */
export async function getForumMessages(thread: CommentThread): Promise<Message[]> {
  return formatForumMessages(await listAllComments(thread), 0);
}

/** An answer belongs to the message that it answers, not to the lesson. A failure rejects. */
export async function createNewForumMessage(content: string, thread: CommentThread, parent?: Message) {
  const place = parent ? { productID: parent.id, productType: "Comment", parentCommentID: parent.id } : thread;
  const comment = await createComment({ ...place, content, userId: await getUserEmail() });
  return formatForumMessage(comment, parent ? parent.level + 1 : 0);
}

/** Puts a message last among the answers to `parentId`, or last of all without one. */
export function withMessage(messages: readonly Message[], added: Message, parentId?: string): Message[] {
  if (!parentId) return [...messages, added];
  return messages.map((message) => ({
    ...message,
    children: withMessage(message.children, added, message.id === parentId ? undefined : parentId),
  }));
}
