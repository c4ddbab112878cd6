/*
 * Publishes the active notebook's chat through the context, joining its two stored slots with the
 * pending answer and error of its session. Without a notebook the actions do nothing or refuse,
 * and both session values read as null.
 */
import { type PropsWithChildren, useEffect } from "react";
import { ignore } from "@/lib/errors";
import { useStore } from "@/lib/store";
import { useNotebooks } from "../../notebooks/NotebookContext";
import { useSlot } from "../../notebooks/useSlot";
import { findLatestSuggestions } from "./chatRules";
import { type ChatActions, chatSession } from "./chatSession";
import { chatSlot, threadsSlot } from "./chatSlots";
import { TalyxChatContext } from "./TalyxChatContext";

const WITHOUT_NOTEBOOK: ChatActions = {
  canSend: () => false,
  sendMessage: async () => {},
  // Rejects because a caller is promised a `uri`, which an inert action cannot supply.
  ensureMessageTTS: () => Promise.reject(new Error("No hay texto para sintetizar.")),
  clearChat: ignore,
  restoreThread: ignore,
  deleteThread: ignore,
  showError: ignore,
  clearError: ignore,
};

export function TalyxChatProvider({ children }: PropsWithChildren) {
  const { notebook } = useNotebooks();
  const session = notebook ? chatSession(notebook) : undefined;
  const actions = session?.actions ?? WITHOUT_NOTEBOOK;
  const chat = useSlot(chatSlot);
  const savedThreads = useSlot(threadsSlot);
  const isStreaming = useStore(session?.pending, null) !== null;
  const error = useStore(session?.error, null);

  // Clears the error when the actions change, as on a move to another notebook, so that an old
  // failure is not shown on return.
  useEffect(() => actions.clearError(), [actions]);

  const latestSuggestionBundle = findLatestSuggestions(chat);
  return (
    <TalyxChatContext value={{ ...chat, ...actions, savedThreads, isStreaming, error, latestSuggestionBundle }}>
      {children}
    </TalyxChatContext>
  );
}
