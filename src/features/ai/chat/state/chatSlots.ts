import { defineSlot } from "../../notebooks/slot";
import { type ChatState, type ChatThread, readChatState } from "../../storage/chatRecords";
import { EMPTY_CHAT, withoutPendingAnswer } from "./chatRules";

export const chatSlot = defineSlot<ChatState>({
  empty: EMPTY_CHAT,
  load: async (storage) => withoutPendingAnswer(await storage.loadChatState()),
  save: (storage, chat) => storage.saveChatState(chat),
  cloud: {
    slot: "chat",
    delayMs: 3000,
    isNeeded: (chat) => chat.messages.length === 0,
    restore(chat, stored) {
      const restored = readChatState(stored);
      return restored.messages.length > 0 ? withoutPendingAnswer(restored) : chat;
    },
  },
});

/** Threads stay on the device. */
export const threadsSlot = defineSlot<ChatThread[]>({
  empty: [],
  load: (storage) => storage.loadChatThreads(),
  save: (storage, threads) => storage.saveChatThreads(threads),
});
