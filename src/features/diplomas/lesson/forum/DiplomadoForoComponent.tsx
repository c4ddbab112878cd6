/*
 * Loads the forum of a lesson and lets the user add comments and answers to it. The outer
 * component deals with loading and failure, and mounts Forum only once there are messages to start
 * from. From then on Forum owns the tree: a post is stored, put into the tree without another
 * read, and then finishes the lesson.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CommentThread } from "@/backend/comments/comments";
import { useRetryOnReturn } from "@/navigation/useOnReturn";
import { showUnexpectedFailure } from "@/ui/toast/toast";
import { useRequest } from "@/ui/useRequest";
import { BodyFailure, BodyLoading } from "../BodyStates";
import { finishLessons, type LessonBodyProps } from "../lessonBody";
import { ForumInput } from "./ForumInput";
import { ForumMessage } from "./ForumMessage";
import { createNewForumMessage, getForumMessages, type Message, withMessage } from "./forumMessages";

export function DiplomadoForoComponent(props: LessonBodyProps) {
  const thread = { productID: props.productData.id, productType: props.productData.__typename };
  const { outcome, retry } = useRequest(() => getForumMessages(thread), thread.productID);
  // Called before the early returns, since React needs the same hooks in the same order on each
  // render.
  useRetryOnReturn(outcome.status === "failed", retry);
  if (outcome.status === "loading") return <BodyLoading />;
  if (outcome.status === "failed") return <BodyFailure message="Error: Failed to fetch forum messages" />;
  return <Forum thread={thread} loaded={outcome.value} onPosted={() => finishLessons(props)} />;
}

type Props = { thread: CommentThread; loaded: Message[]; onPosted: () => void };

/**
 * `loaded` only seeds the state, so a later value would not replace the tree of a mounted Forum.
 */
function Forum({ thread, loaded, onPosted }: Props) {
  // The whole tree is held here, so that a new answer outlives the folding of a message above it.
  const [messages, setMessages] = useState(loaded);
  const draft = useState("");

  // Serves the input at the top, which gives no parent, and the messages, which give themselves.
  async function sendNewAnswer(text: string, parent?: Message): Promise<boolean> {
    const posted = await createNewForumMessage(text, thread, parent).catch(() => null);
    if (!posted) {
      showUnexpectedFailure();
      return false;
    }
    // The updater works on the newest tree, so two posts that end close together both stay.
    setMessages((held) => withMessage(held, posted, parent?.id));
    // An answer finishes the lesson just as a comment does.
    onPosted();
    return true;
  }

  return (
    <View style={styles.forum}>
      <ForumInput label="Comentario" draft={draft} onSend={sendNewAnswer} />
      {messages.map((message) => (
        <ForumMessage key={message.id} message={message} reOpened onAnswer={sendNewAnswer} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ forum: { gap: 22 } });
