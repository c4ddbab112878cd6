import { useDeferredValue } from "react";
import { createStore, type ReadableStore, useStore } from "@/lib/store";
import type { TalyxChatMessage } from "../../storage/chatRecords";

const liveTexts = new WeakMap<TalyxChatMessage, ReadableStore<string>>();

/**
 * Gathers a message's text while it streams, apart from the list that the message stands in: a piece then touches
 * neither the list nor its storage, and redraws one row at most once a frame. At the end, replace the message.
 */
export function startLiveText(message: TalyxChatMessage) {
  const shown = createStore("");
  let received = "";
  let isScheduled = false;
  liveTexts.set(message, shown);

  return {
    received: () => received,
    append(piece: string) {
      received += piece;
      if (isScheduled) return;
      isScheduled = true;
      requestAnimationFrame(() => {
        isScheduled = false;
        shown.set(received);
      });
    },
  };
}

/** A message's text, which grows while the message streams. For the row that draws it. */
export function useMessageContent(message: TalyxChatMessage): string {
  const live = liveTexts.get(message);
  const text = useDeferredValue(useStore(live, ""));
  return live ? text : message.content;
}
