/*
 * Has the AI service make flashcards from a note and brings its answer into one shape. Cards may
 * arrive with different field names, and `normalizeFlashcard` fills both pairs, front with back
 * and question with answer, from whichever is there.
 */
import { listOf, numberOf, recordOf, textOf } from "@/lib/looseValues";
import { normalizeNoteContent } from "./sourceText";
import { LONG_TIMEOUT_MS, talyxJsonPost } from "./transport";

export interface GeneratedFlashcard {
  id: string;
  front: string;
  back: string;
  question: string;
  answer: string;
  [other: string]: unknown;
}

export interface FlashcardsRequest {
  noteContent: string;
  count?: number;
  difficulty?: string;
}

export interface GeneratedFlashcards {
  setId: string;
  flashcards: GeneratedFlashcard[];
  count: number;
  difficulty: string;
}

/**
 * Fields it doesn't know are kept. The position serves only as a spare id, so the first card
 * without one becomes "flashcard_0".
 */
export function normalizeFlashcard(value: unknown, position: number): GeneratedFlashcard {
  const card = recordOf(value);
  // A card { question: "Q", answer: "A" } gets the front "Q" and the back "A". One with only a
  // front and a back gets its question and answer from them below.
  const front = textOf(card.front) ?? textOf(card.frontText) ?? textOf(card.question) ?? "";
  const back = textOf(card.back) ?? textOf(card.backText) ?? textOf(card.answer) ?? "";
  return {
    ...card,
    id: textOf(card.id) ?? `flashcard_${position}`,
    front,
    back,
    question: textOf(card.question) ?? front,
    answer: textOf(card.answer) ?? back,
  };
}

export async function generateFlashcards({
  noteContent,
  count = 10,
  difficulty = "intermediate",
}: FlashcardsRequest): Promise<GeneratedFlashcards> {
  const answer = await talyxJsonPost(
    "flashcards",
    { noteContent: normalizeNoteContent(noteContent), count, difficulty },
    { timeoutMs: LONG_TIMEOUT_MS, preferBackgroundTransport: true },
  );
  const flashcards = listOf(answer.flashcards).map(normalizeFlashcard);
  // What the service leaves out is filled in: an id from the clock, the number of cards received
  // and the requested difficulty.
  return {
    setId: textOf(answer.setId) || `flashcards_${Date.now()}`,
    flashcards,
    count: numberOf(answer.count) ?? flashcards.length,
    difficulty: textOf(answer.difficulty) ?? difficulty,
  };
}
