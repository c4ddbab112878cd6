import { limitSourceText } from "./sourceText";
import type { ChunkListener, TalyxStreamResult } from "./textStream";
import { talyxStreamingPost } from "./transport";

export interface DialogueTurn {
  role: "user" | "assistant";
  content: string;
}

interface Question {
  prompt: string;
  history: DialogueTurn[];
  /** The text of the selected sources. */
  context?: string;
}

/** The result's merged payload carries the answer's `references`, `followups` and `videos`. */
export function sendChatMessage(
  { prompt, history, context = "" }: Question,
  onChunk: ChunkListener,
): Promise<TalyxStreamResult> {
  return talyxStreamingPost("medisearch", { prompt, history, context: limitSourceText(context) || undefined }, onChunk);
}
