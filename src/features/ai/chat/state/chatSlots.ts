import { uniqueById } from "@/lib/lists";
import { defineSlot } from "../../notebooks/slot";
import { type ChatState, type ChatThread, readChatState } from "../../storage/chatRecords";
import { chooseChat, EMPTY_CHAT, mergeChats, withoutPendingAnswer } from "./chatRules";

export const chatSlot = defineSlot<ChatState>({
  empty: EMPTY_CHAT,
  load: async (storage) => withoutPendingAnswer(await storage.loadChatState()),
  save: (storage, chat) => storage.saveChatState(chat),
  merge: mergeChats,
  cloud: {
    slot: "chat",
    delayMs: 3000,
    // Threads stay on the device, and the one that another device names may have gone on differently here.
    read: (json) => ({ ...withoutPendingAnswer(readChatState(json)), activeThreadId: null }),
    items: ({ messages }) => messages,
    choose: chooseChat,
  },
});

/** Threads stay on the device. */
export const threadsSlot = defineSlot<ChatThread[]>({
  empty: [],
  load: (storage) => storage.loadChatThreads(),
  save: (storage, threads) => storage.saveChatThreads(threads),
  merge: (held, read) => uniqueById([...held, ...read]),
});
