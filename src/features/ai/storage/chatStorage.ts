/*
 * Keeps one notebook's current chat, its saved threads and its spoken answers, all through the
 * space passed in. The current chat is split over four entries, written in one call and read back
 * in one, and the readers in chatRecords check what returns.
 */
import { parseJson } from "@/lib/json";
import { readList } from "@/lib/looseValues";
import { audioExtension } from "@/lib/mediaExtensions";
import { removeEntry, writeBase64 } from "@/platform/files/fileSystem";
import {
  type ChatState,
  type ChatThread,
  MAX_STORED_MESSAGES,
  MAX_THREADS,
  MAX_TURNS,
  readChatState,
  readThread,
} from "./chatRecords";
import type { NotebookSpace } from "./notebookSpace";

export function chatStorage(space: NotebookSpace) {
  return {
    // Messages and turns are cut from the front: of 60 messages the first ten go. Their answer
    // data is still written, and is dropped at the next load.
    saveChatState: ({ messages, history, messageData, activeThreadId }: ChatState) =>
      space.writeTexts([
        ["CHAT_MESSAGES", JSON.stringify(messages.slice(-MAX_STORED_MESSAGES))],
        ["CHAT_HISTORY", JSON.stringify(history.slice(-MAX_TURNS))],
        ["CHAT_MESSAGE_DATA", JSON.stringify(messageData)],
        ["CHAT_ACTIVE_THREAD", activeThreadId ?? ""],
      ]),

    async loadChatState(): Promise<ChatState> {
      const [activeThreadId, ...texts] = await space.readTexts([
        "CHAT_ACTIVE_THREAD",
        "CHAT_MESSAGES",
        "CHAT_HISTORY",
        "CHAT_MESSAGE_DATA",
      ]);
      // The active thread is stored as plain text, so it is taken off before parsing. The other
      // three must keep the order in which they were requested.
      const [messages, history, messageData] = texts.map(parseJson);
      return readChatState({ messages, history, messageData, activeThreadId });
    },

    // Cuts from the end, so the threads worth keeping must come first.
    saveChatThreads: (threads: ChatThread[]) => space.writeJson("CHAT_THREADS", threads.slice(0, MAX_THREADS)),
    loadChatThreads: async () => readList(await space.readJson("CHAT_THREADS"), readThread),

    /** Gives the file's address. */
    saveTtsAudio(messageId: string, base64: string, mimeType = "audio/mpeg"): string {
      const path = space.prepareFile("tts", [messageId, audioExtension(mimeType)]);
      writeBase64(path, base64);
      return path;
    },
    deleteTtsAudio: () => removeEntry(space.folderPath("tts")),
  };
}
