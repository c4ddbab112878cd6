import { createContext, use } from "react";
import type { ChatState, ChatThread } from "../../storage/chatRecords";
import type { SuggestionBundle } from "./chatRules";
import type { ChatActions } from "./chatSession";

/** The active notebook's chat. A streaming answer's `content` stays empty until it ends: see `useMessageContent`. */
export interface TalyxChat extends ChatState, ChatActions {
  isStreaming: boolean;
  error: string | null;
  /** Most recently saved first. */
  savedThreads: ChatThread[];
  latestSuggestionBundle: SuggestionBundle;
}

export const TalyxChatContext = createContext<TalyxChat | null>(null);

export function useTalyxChat(): TalyxChat {
  const chat = use(TalyxChatContext);
  if (!chat) throw new Error("useTalyxChat needs a TalyxChatProvider above it");
  return chat;
}
