import { uniqueById } from "@/lib/lists";
import { defineSlot } from "../../notebooks/slot";
import { type ChatState, type ChatThread, readChatState } from "../../storage/chatRecords";
import { EMPTY_CHAT, joinChats, withoutPendingAnswer } from "./chatRules";

export const chatSlot = defineSlot<ChatState>({
  empty: EMPTY_CHAT,
  load: async (storage) => withoutPendingAnswer(await storage.loadChatState()),
  save: (storage, chat) => storage.saveChatState(chat),
  merge: joinChats,
  cloud: {
    slot: "chat",
    delayMs: 3000,
    isEmpty: (chat) => chat.messages.length === 0,
    read: (json) => withoutPendingAnswer(readChatState(json)),
  },
});

/** Threads stay on the device. */
export const threadsSlot = defineSlot<ChatThread[]>({
  empty: [],
  load: (storage) => storage.loadChatThreads(),
  save: (storage, threads) => storage.saveChatThreads(threads),
  merge: (held, read) => uniqueById([...held, ...read]),
});
