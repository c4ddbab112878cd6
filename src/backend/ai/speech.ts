/*
 * Converts speech to text and text to speech with one JSON request each, passing audio as base64
 * and leaving failed requests to the caller.
 */
import { textOf } from "@/lib/looseValues";
import type { EncodedFile } from "./extraction";
import { talyxJsonPost } from "./transport";

export async function transcribeAudio({ base64, fileName, mimeType }: EncodedFile): Promise<{ text: string }> {
  const answer = await talyxJsonPost("transcribe", { audioBase64: base64, audioMimeType: mimeType, fileName });
  return { text: textOf(answer.text) ?? "" };
}

export async function textToSpeech({ text, voice }: { text: string; voice?: string }) {
  const answer = await talyxJsonPost("tts", { text, voice });
  // `audioBase64` can be null, so check it before playing.
  return {
    audioBase64: textOf(answer.audio),
    mimeType: textOf(answer.mimeType) ?? "audio/mpeg",
    /** The service read only the start of the text. */
    truncated: Boolean(answer.truncated),
  };
}
