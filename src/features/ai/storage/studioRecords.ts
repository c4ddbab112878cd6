/*
 * Describes stored podcasts, flashcard sets and infographics, and reads them from values of
 * unknown shape. For these three, a value without an id gives null, known members get a checked
 * value or a default, and other members pass through by the spread. Segments differ: they are
 * rebuilt from their known members and are kept even without an id.
 */
import { type GeneratedFlashcard, normalizeFlashcard } from "@/backend/ai/flashcards";
import { itemId } from "@/backend/notebooks/contentSlots";
import { listOf, numberOf, recordOf, textOf } from "@/lib/looseValues";

// Audio and pictures are files. A record holds a file's address on this device and the key of its uploaded copy.

export interface PodcastSegment {
  id: string;
  speaker: string;
  text: string;
  /**
   * Can be out of date after loading: a file found on the device replaces it, but without one the
   * stored address stays.
   */
  audioUri: string | null;
  /**
   * An ending of ".wav" decides the extension of the downloaded file. Null means that there is
   * nothing to fetch.
   */
  audioS3Key: string | null;
}

export interface PodcastRecord {
  id: string;
  title: string;
  script: string;
  transcript: string;
  /** The length that was asked for: "short", "medium" or "long". */
  duration: string;
  /**
   * For a podcast without segments or an address, this tells the loader to look for its one file.
   */
  hasAudio: boolean;
  segments: PodcastSegment[];
  /** The one file of a podcast without segments. */
  audioUri?: string | null;
  createdAt: number;
}

export interface FlashcardSet {
  id: string;
  flashcards: GeneratedFlashcard[];
  /**
   * A stored count wins; the number of cards is used when none was stored.
   */
  count: number;
  difficulty: string;
  createdAt: number;
}

export interface InfographicRecord {
  id: string;
  title: string;
  description: string;
  imageUri: string | null;
  imageS3Key: string | null;
  /**
   * Decides the extension under which the picture is saved and looked for, so it must agree with
   * the type given when saving.
   */
  mimeType: string;
  createdAt: number;
}

/** Leaves out every other member, and so any inline audio. */
export function readSegment(value: unknown): PodcastSegment {
  const stored = recordOf(value);
  return {
    id: textOf(stored.id) ?? "",
    speaker: textOf(stored.speaker) ?? "",
    text: textOf(stored.text) ?? "",
    audioUri: textOf(stored.audioUri),
    audioS3Key: textOf(stored.audioS3Key),
  };
}

export function readPodcast(value: unknown): PodcastRecord | null {
  const stored = recordOf(value);
  const id = itemId(stored);
  if (!id) return null;
  return {
    ...stored,
    id,
    title: textOf(stored.title) ?? "",
    script: textOf(stored.script) ?? "",
    transcript: textOf(stored.transcript) ?? "",
    duration: textOf(stored.duration) ?? "short",
    hasAudio: Boolean(stored.hasAudio),
    segments: listOf(stored.segments).map(readSegment),
    audioUri: textOf(stored.audioUri) ?? undefined,
    createdAt: numberOf(stored.createdAt) ?? 0,
  };
}

export function readFlashcardSet(value: unknown): FlashcardSet | null {
  const stored = recordOf(value);
  const id = itemId(stored);
  if (!id) return null;
  const flashcards = listOf(stored.flashcards).map(normalizeFlashcard);
  return {
    ...stored,
    id,
    flashcards,
    count: numberOf(stored.count) ?? flashcards.length,
    difficulty: textOf(stored.difficulty) ?? "intermediate",
    createdAt: numberOf(stored.createdAt) ?? 0,
  };
}

export function readInfographic(value: unknown): InfographicRecord | null {
  const stored = recordOf(value);
  const id = itemId(stored);
  if (!id) return null;
  return {
    ...stored,
    id,
    title: textOf(stored.title) ?? "",
    description: textOf(stored.description) ?? "",
    imageUri: textOf(stored.imageUri),
    imageS3Key: textOf(stored.imageS3Key),
    mimeType: textOf(stored.mimeType) ?? "",
    createdAt: numberOf(stored.createdAt) ?? 0,
  };
}
