import type { DialogueTurn } from "@/backend/ai/chat";
import { uniqueById } from "@/lib/lists";
import {
  type AnswerData,
  type AnswerSuggestions,
  type ChatState,
  type ChatThread,
  type Conversation,
  MAX_STORED_MESSAGES,
  MAX_THREADS,
  MAX_TURNS,
  type TalyxChatMessage,
  UNTITLED_THREAD,
} from "../../storage/chatRecords";
import { idsOf, type SeenIds } from "../../storage/merging";

export const EMPTY_CHAT: ChatState = { messages: [], history: [], messageData: {}, activeThreadId: null };

const TITLE_LENGTH = 60;
const UNANSWERED = "No pude completar la respuesta en este momento. Inténtalo de nuevo.";

export function startExchange(
  question: string,
  now: number,
  idPrefix = "msg",
): [question: TalyxChatMessage, answer: TalyxChatMessage] {
  return [
    { id: `${idPrefix}_${now}`, role: "user", content: question, timestamp: now },
    { id: `${idPrefix}_${now + 1}`, role: "assistant", content: "", timestamp: now + 1 },
  ];
}

const hasSuggestions = ({ references, followups, videos }: AnswerData) =>
  Boolean(references?.length || followups?.length || videos?.length);

function withContent(chat: ChatState, id: string, content: string): ChatState {
  return { ...chat, messages: chat.messages.map((message) => (message.id === id ? { ...message, content } : message)) };
}

export function withAnswerData(chat: ChatState, id: string, data: AnswerData): ChatState {
  if (!chat.messages.some((message) => message.id === id)) return chat;
  return { ...chat, messageData: { ...chat.messageData, [id]: { ...chat.messageData[id], ...data } } };
}

interface Answer {
  id: string;
  question: string;
  text: string;
  suggestions: AnswerSuggestions;
}

export function withAnswer(chat: ChatState, { id, question, text, suggestions }: Answer): ChatState {
  if (!text && !hasSuggestions(suggestions)) return withBrokenAnswer(chat, id, "");
  const turns: DialogueTurn[] = [
    { role: "user", content: question },
    { role: "assistant", content: text },
  ];
  const answered = { ...withContent(chat, id, text), history: [...chat.history, ...turns].slice(-MAX_TURNS) };
  return hasSuggestions(suggestions) ? withAnswerData(answered, id, suggestions) : answered;
}

/**
 * An answer that was cut short keeps what arrived of it, and does not become context. It says so itself: half a clinical
 * answer can read like a whole one, and its error is gone after a restart and on other devices.
 */
export function withBrokenAnswer(chat: ChatState, id: string, received: string): ChatState {
  return withContent(chat, id, received ? `${received}\n\n${UNANSWERED}` : UNANSWERED);
}

/** A chat that was stored while an answer was on its way would show a blank answer for ever. */
export function withoutPendingAnswer(chat: ChatState): ChatState {
  const wasPending = ({ id, role, content }: TalyxChatMessage) =>
    role === "assistant" && !content && !hasSuggestions(chat.messageData[id] ?? {});
  return chat.messages.filter(wasPending).reduce((mended, { id }) => withBrokenAnswer(mended, id, ""), chat);
}

const isAnswered = ({ content }: TalyxChatMessage) => content !== "" && !content.endsWith(UNANSWERED);

/** One conversation that went on in two places. An answer that only one of them got takes the place of its failure. */
function joinChats(held: ChatState, stored: ChatState): ChatState {
  // A device forgets the older ones, which must not come back at every read.
  const all = [...held.messages, ...stored.messages.slice(-MAX_STORED_MESSAGES)];
  const messages = uniqueById([...all.filter(isAnswered), ...all]).sort((a, b) => a.timestamp - b.timestamp);
  const turns = [...held.history, ...stored.history];
  const wasTurn = (message?: DialogueTurn) =>
    turns.some(({ role, content }) => role === message?.role && content === message.content);
  // A question that failed may have been asked again.
  const isTurn = (message: DialogueTurn, at: number) =>
    wasTurn(message) && (message.role === "assistant" || wasTurn(messages[at + 1]));
  return {
    messages,
    history: messages
      .filter(isTurn)
      .map(({ role, content }) => ({ role, content }))
      .slice(-MAX_TURNS),
    messageData: { ...stored.messageData, ...held.messageData },
    activeThreadId: held.activeThreadId ?? stored.activeThreadId,
  };
}

const shareMessages = (chat: ChatState, ids: readonly string[]) => chat.messages.some(({ id }) => ids.includes(id));

/**
 * A chat with a copy that was read after it. Two that have a message in common are one conversation, and so is what was
 * asked before anything could be read. Otherwise a new chat or an old thread has taken the other's place here.
 */
export function mergeChats(held: ChatState, read: ChatState, seenIds: SeenIds): ChatState {
  if (held.messages.length === 0) return shareMessages(read, seenIds ?? []) ? held : read;
  return !seenIds || shareMessages(read, idsOf(held.messages)) ? joinChats(held, read) : held;
}

/** Of two conversations the cloud keeps its own when another device has gone on with it since this one last saw it. */
export function chooseChat(held: ChatState, stored: ChatState, seenIds: SeenIds): ChatState {
  const hasNews = stored.messages.some(({ id }) => !seenIds?.includes(id));
  return hasNews && !shareMessages(stored, idsOf(held.messages)) ? stored : held;
}

function deriveHistoryFromMessages(messages: TalyxChatMessage[]): DialogueTurn[] {
  return messages.filter(({ content }) => content.trim()).map(({ role, content }) => ({ role, content }));
}

function turnsOf({ messages, history }: Pick<Conversation, "messages" | "history">): DialogueTurn[] {
  return (history.length > 0 ? history : deriveHistoryFromMessages(messages)).slice(-MAX_TURNS);
}

/** Null when there is nothing to keep. */
export function buildChatThread(chat: ChatState, now: number): ChatThread | null {
  const messages = chat.messages.slice(-MAX_STORED_MESSAGES);
  const history = turnsOf({ messages, history: chat.history });
  if (messages.length === 0 && history.length === 0) return null;
  return {
    id: chat.activeThreadId ?? `thread_${now}`,
    title: messages.find(({ role }) => role === "user")?.content.slice(0, TITLE_LENGTH) || UNTITLED_THREAD,
    messageCount: messages.length,
    createdAt: messages[0]?.timestamp || now,
    savedAt: now,
    messages,
    history,
    messageData: chat.messageData,
  };
}

export function withThread(threads: ChatThread[], thread: ChatThread): ChatThread[] {
  return [thread, ...threads.filter(({ id }) => id !== thread.id)].slice(0, MAX_THREADS);
}

export function chatFromThread(thread: ChatThread): ChatState {
  const { id, messages, messageData } = thread;
  return { messages, history: turnsOf(thread), messageData, activeThreadId: id };
}

export interface SuggestionBundle extends AnswerSuggestions {
  messageId: string | null;
}

/** What the newest answer that suggests anything suggests. */
export function findLatestSuggestions({ messages, messageData }: Conversation): SuggestionBundle {
  const answer = messages
    .filter(({ id, role }) => role === "assistant" && hasSuggestions(messageData[id] ?? {}))
    .at(-1);
  const { videos = [], references = [], followups = [] } = (answer && messageData[answer.id]) ?? {};
  return { messageId: answer?.id ?? null, videos, references, followups };
}
