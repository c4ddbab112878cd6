/*
 * Gives stored chats their shape and rebuilds them from values of unknown form. The readers nest:
 * turns, messages and answer data make a conversation, which the current chat and a saved thread
 * each wrap with their own members. An entry that cannot be used becomes null for the list reader,
 * while lesser gaps are filled with defaults, so one damaged entry does not cost the whole chat.
 */
import type { DialogueTurn } from "@/backend/ai/chat";
import { normalizeReference, type TalyxReference } from "@/backend/ai/references";
import type { SuggestedVideo } from "@/backend/ai/suggestedVideos";
import { isRecord } from "@/lib/json";
import { numberOf, readList, recordOf, textOf } from "@/lib/looseValues";

export interface TalyxChatMessage extends DialogueTurn {
  id: string;
  timestamp: number;
}

export interface AnswerSuggestions {
  references: TalyxReference[];
  followups: string[];
  videos: SuggestedVideo[];
}

export interface AnswerData extends Partial<AnswerSuggestions> {
  /** The answer read aloud. The file may be gone, or lie on another device. */
  ttsUri?: string;
  ttsMimeType?: string;
  ttsTruncated?: boolean;
}

export interface Conversation {
  messages: TalyxChatMessage[];
  /** The turns that the service gets as context. Failed exchanges are not among them. */
  history: DialogueTurn[];
  /** By the answer's message id. */
  messageData: Record<string, AnswerData>;
}

export interface ChatState extends Conversation {
  /** The saved thread that this chat continues. */
  activeThreadId: string | null;
}

export interface ChatThread extends Conversation {
  id: string;
  title: string;
  messageCount: number;
  createdAt: number;
  savedAt: number;
}

export const MAX_STORED_MESSAGES = 50;
export const MAX_TURNS = 20;
export const MAX_THREADS = 20;

export const UNTITLED_THREAD = "Conversación";

/**
 * The role decides: anything but the two known ones gives null, whereas missing content only
 * becomes blank and the turn stays.
 */
function readTurn(value: unknown): DialogueTurn | null {
  const { role, content } = recordOf(value);
  return role === "user" || role === "assistant" ? { role, content: textOf(content) ?? "" } : null;
}

/**
 * The stored members are spread first so that the checked ones override them and the rest survive.
 * A message without an id is named by its position, so position 3 gives "msg_3", and one without a
 * time gets 0.
 */
export function readMessage(value: unknown, position: number): TalyxChatMessage | null {
  const stored = recordOf(value);
  const turn = readTurn(stored);
  const id = textOf(stored.id) ?? `msg_${position}`;
  return turn && { ...stored, ...turn, id, timestamp: numberOf(stored.timestamp) ?? 0 };
}

/**
 * A video needs a source that is text and an id that is not blank; its other members pass through
 * unchecked.
 */
function readVideo(value: unknown): SuggestedVideo | null {
  const video = recordOf(value);
  const ozmiID = textOf(video.ozmiID);
  return typeof video.source === "string" && ozmiID ? { ...video, source: video.source, ozmiID } : null;
}

export function readSuggestions(value: unknown): AnswerSuggestions {
  const { references, followups, videos } = recordOf(value);
  return {
    references: readList(references, normalizeReference),
    followups: readList(followups, textOf),
    videos: readList(videos, readVideo),
  };
}

/** Leaves out every other member, among them the inline audio that earlier versions kept. */
function readAnswerData(value: unknown): AnswerData {
  const { ttsUri, ttsMimeType, ttsTruncated } = recordOf(value);
  // Without an address this is false, and spreading false adds nothing, so the type and the
  // truncation mark are dropped along with it.
  const speech = typeof ttsUri === "string" && {
    ttsUri,
    ttsMimeType: textOf(ttsMimeType) ?? undefined,
    ttsTruncated: Boolean(ttsTruncated),
  };
  return { ...readSuggestions(value), ...speech };
}

function readConversation(value: unknown): Conversation {
  const { messages, history, messageData } = recordOf(value);
  const said = readList(messages, readMessage);
  // That of forgotten answers would travel with every question, and there would be ever more of it.
  const data = recordOf(messageData);
  // Walks the messages that were read, not the stored data: with messages a and b and data for b
  // and c, only b's remains. The record check keeps a message without data from getting an empty
  // entry.
  const entries = said.flatMap(({ id }) => (isRecord(data[id]) ? [[id, readAnswerData(data[id])] as const] : []));
  return { messages: said, history: readList(history, readTurn), messageData: Object.fromEntries(entries) };
}

export function readChatState(value: unknown): ChatState {
  return { ...readConversation(value), activeThreadId: textOf(recordOf(value).activeThreadId) || null };
}

export function readThread(value: unknown): ChatThread | null {
  const stored = recordOf(value);
  const id = textOf(stored.id);
  // A thread cannot be told from others without its id, so it is given up before its conversation
  // is read.
  if (!id) return null;
  const conversation = readConversation(stored);
  return {
    id,
    title: textOf(stored.title) || UNTITLED_THREAD,
    messageCount: numberOf(stored.messageCount) ?? conversation.messages.length,
    createdAt: numberOf(stored.createdAt) ?? 0,
    savedAt: numberOf(stored.savedAt) ?? 0,
    ...conversation,
  };
}
