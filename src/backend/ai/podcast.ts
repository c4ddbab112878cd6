/*
 * Requests a podcast and builds it from the events that stream back. Status, script and segment
 * events are passed on to `onProgress` as they come, while the same callback gathers them in local
 * variables; the final object is put together once the stream has ended. A rejected request goes
 * straight to the caller, but an error event is kept aside until it is known whether any segment
 * arrived.
 */
import type { UnknownRecord } from "@/lib/json";
import { numberOf, recordOf, textOf } from "@/lib/looseValues";
import { traceFailure } from "../trace";
import { TalyxServiceError } from "./serviceError";
import { normalizeNoteContent } from "./sourceText";
import { talyxNdjsonPost } from "./transport";

export interface GeneratedSegment {
  id: string;
  speaker: string;
  text: string;
  audioBase64: string | null;
}

export type PodcastProgressNotice =
  | { type: "status"; stage: string }
  | { type: "script"; script: string; total: number }
  | { type: "segment"; index: number; total: number; segment: GeneratedSegment };

export interface PodcastRequest {
  noteContent: string;
  style?: string;
  duration?: string;
  useElevenLabs?: boolean;
  onProgress?: (notice: PodcastProgressNotice) => void;
}

export interface GeneratedPodcast {
  podcastId: string;
  script: string;
  transcript: string;
  hasAudio: boolean;
  useElevenLabs: boolean;
  /** One for each place that the script announced; those that never arrived are empty. */
  segments: GeneratedSegment[];
}

/**
 * Called without an event it makes the empty segment for a place that was never filled. Index 0 is
 * "Speaker 1".
 */
function readSegment(podcastId: string, index: number, event: UnknownRecord = {}): GeneratedSegment {
  return {
    id: `${podcastId}_${index}`,
    speaker: textOf(event.speaker) ?? `Speaker ${index + 1}`,
    text: textOf(event.text) ?? "",
    audioBase64: textOf(event.audio),
  };
}

/** An error that follows at least one segment still gives a podcast. */
export async function generatePodcast({
  noteContent,
  style = "conversational",
  duration = "short",
  useElevenLabs = true,
  onProgress,
}: PodcastRequest): Promise<GeneratedPodcast> {
  // The id is provisional: the "done" event may bring the service's own.
  const podcast = { podcastId: `podcast_${Date.now()}`, script: "", transcript: "", useElevenLabs };
  // Filled by the event's index and not by arrival, so segments may come in any order and a
  // repeated index replaces the earlier one. Places not yet filled are holes.
  const placed: (GeneratedSegment | undefined)[] = [];
  let total = 0;
  let failure: TalyxServiceError | undefined;

  const body = { noteContent: normalizeNoteContent(noteContent), style, duration, useElevenLabs };
  await talyxNdjsonPost("podcast", body, (value) => {
    const event = recordOf(value);
    switch (event.type) {
      case "status":
        onProgress?.({ type: "status", stage: textOf(event.stage) ?? "" });
        break;
      case "script":
        podcast.script = textOf(event.script) ?? "";
        total = numberOf(event.total) ?? 0;
        // The service may answer with another choice than the one requested, and its choice is
        // what the result reports.
        if (typeof event.useElevenLabs === "boolean") podcast.useElevenLabs = event.useElevenLabs;
        onProgress?.({ type: "script", script: podcast.script, total });
        break;
      case "segment": {
        const index = numberOf(event.index) ?? 0;
        const segment = readSegment(podcast.podcastId, index, event);
        placed[index] = segment;
        onProgress?.({ type: "segment", index, total, segment });
        break;
      }
      case "done":
        podcast.podcastId = textOf(event.podcastId) ?? podcast.podcastId;
        podcast.transcript = textOf(event.transcript) ?? "";
        break;
      case "error":
        // Kept and not thrown, so that the segments already placed are not lost.
        failure = new TalyxServiceError(textOf(event.error) ?? "Error desconocido del podcast.");
    }
  });
  // Traced even when a podcast is still returned, as the caller would not hear of the error
  // otherwise.
  if (failure) traceFailure({ service: "ai", operation: "podcast", sent: body }, failure);
  if (failure && placed.length === 0) throw failure;

  // `Array.from` visits holes, which `map` would skip. With a total of 3 and segments at 0 and 2,
  // place 1 gets an empty segment. Taking the larger length also keeps segments beyond the
  // announced total, or those of a stream that sent no script.
  const segments = Array.from(
    { length: Math.max(placed.length, total) },
    (_, index) => placed[index] ?? readSegment(podcast.podcastId, index),
  );
  const hasAudio = segments.some((segment) => segment.audioBase64);
  // The script stands in when no transcript came or it was empty.
  return { ...podcast, transcript: podcast.transcript || podcast.script, hasAudio, segments };
}
