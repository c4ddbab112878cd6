import { sendChatMessage } from "@/backend/ai/chat";
import { toTalyxUserMessage } from "@/backend/ai/errorWording";
import { textToSpeech } from "@/backend/ai/speech";
import { beforeSignOut } from "@/backend/identity/lastSaves";
import { createStore } from "@/lib/store";
import { fileExists } from "@/platform/files/fileSystem";
import { createAsker } from "../../notebooks/asker";
import { type Notebook, perNotebook } from "../../notebooks/notebook";
import { type ChatState, readSuggestions } from "../../storage/chatRecords";
import {
  buildChatThread,
  chatFromThread,
  EMPTY_CHAT,
  startExchange,
  withAnswer,
  withAnswerData,
  withBrokenAnswer,
  withThread,
} from "./chatRules";
import { chatSlot, threadsSlot } from "./chatSlots";
import { startLiveText } from "./liveText";

const CONTEXT_TURNS = 10;
/** The one file for the audio of answers that had not ended yet. */
const PARTIAL_SPEECH = "partial";

interface PendingAnswer {
  id: string;
  received: () => string;
}

function createChatSession(notebook: Notebook) {
  const { storage } = notebook;
  const chat = chatSlot.of(notebook);
  const threads = threadsSlot.of(notebook);
  const asker = createAsker(notebook);
  const pending = createStore<PendingAnswer | null>(null);
  const error = createStore<string | null>(null);

  const showError = (failure: unknown, fallback?: string) => error.set(toTalyxUserMessage(failure, fallback));
  const clearError = () => error.set(null);

  function breakOffAnswer() {
    const answer = pending.get();
    if (!answer) return;
    asker.moveOn();
    const received = answer.received();
    chat.update((current) => withBrokenAnswer(current, answer.id, received));
    pending.set(null);
  }

  /** The sign-out ends the notebook, which takes in nothing after that. */
  function keepReceived() {
    breakOffAnswer();
    return chat.flush();
  }

  function keepAsThread() {
    breakOffAnswer();
    const thread = buildChatThread(chat.get(), Date.now());
    if (thread) threads.update((saved) => withThread(saved, thread));
  }

  function replaceChat(next: ChatState) {
    chat.update(() => next);
    clearError();
  }

  const actions = {
    showError,
    clearError,
    /** Whether a question would be taken at this very moment, which a value from the last render cannot say. */
    canSend: () => !pending.get(),

    /** Ends with the answer, and never rejects. An answer goes on in its own notebook when the user moves to another. */
    async sendMessage(text: string, context = ""): Promise<void> {
      const question = text.trim();
      if (!question || pending.get() || notebook.isGone()) return;

      const exchange = startExchange(question, Date.now());
      const live = startLiveText(exchange[1]);
      const answer = { id: exchange[1].id, received: live.received };
      const history = chat.get().history.slice(-CONTEXT_TURNS);
      clearError();
      pending.set(answer);
      chat.update((current) => ({ ...current, messages: [...current.messages, ...exchange] }));

      const unfollow = beforeSignOut(keepReceived);
      await asker.receive(
        sendChatMessage({ prompt: question, history, context }, live.append),
        ({ text, mergedPayload }) => {
          const suggestions = readSuggestions(mergedPayload);
          chat.update((current) => withAnswer(current, { id: answer.id, question, text, suggestions }));
          pending.set(null);
        },
        (failure) => {
          breakOffAnswer();
          showError(failure, "No pudimos completar la respuesta de OzmiIA. Inténtalo de nuevo.");
        },
      );
      unfollow();
    },

    /** An answer read aloud, synthesised once. The audio of an answer that is still streaming is not kept as its own. */
    async ensureMessageTTS(messageId: string, content: string): Promise<{ uri: string; truncated: boolean }> {
      const text = content.trim();
      if (!text) throw new Error("No hay texto para sintetizar.");
      const { ttsUri, ttsTruncated = false } = chat.get().messageData[messageId] ?? {};
      if (ttsUri && fileExists(ttsUri)) return { uri: ttsUri, truncated: ttsTruncated };

      const isPartial = pending.get()?.id === messageId;
      const { audioBase64, mimeType, truncated } = await textToSpeech({ text });
      if (!audioBase64) throw new Error("OzmiIA no devolvio audio para este mensaje.");
      const uri = storage.saveTtsAudio(isPartial ? PARTIAL_SPEECH : messageId, audioBase64, mimeType);
      const speech = { ttsUri: uri, ttsMimeType: mimeType, ttsTruncated: truncated };
      if (!isPartial) chat.update((current) => withAnswerData(current, messageId, speech));
      return { uri, truncated };
    },

    /** Keeps the chat as a thread and starts an empty one. */
    clearChat(): void {
      keepAsThread();
      storage.deleteTtsAudio();
      replaceChat(EMPTY_CHAT);
      // At once, or another device would restore the cleared chat.
      void chat.flush();
    },

    /** Keeps the chat as a thread and continues a saved one. The chat may be that one already, and further on. */
    restoreThread(threadId: string): void {
      const thread = threads.get().find(({ id }) => id === threadId);
      if (!thread || threadId === chat.get().activeThreadId) return;
      keepAsThread();
      replaceChat(chatFromThread(thread));
    },

    deleteThread(threadId: string): void {
      threads.update((saved) => saved.filter(({ id }) => id !== threadId));
      if (chat.get().activeThreadId === threadId) chat.update((current) => ({ ...current, activeThreadId: null }));
    },
  };

  return { pending, error, actions };
}

export const chatSession = perNotebook(createChatSession);

export type ChatActions = ReturnType<typeof createChatSession>["actions"];
