/*
 * Streams a recorded podcast as a series of JSON events, one to a line. A generator yields the
 * status, the script and then the segments with their audio, ending in either a "done" or an
 * "error" event; the path only turns these into lines.
 */
import { randomUUID } from "node:crypto";
import { z } from "zod";
import { sleep } from "../../../src/lib/time";
import { aiPath, lineStream } from "../protocol";
import { audioOf, PODCAST } from "../speech";

const WRITING_MS = 1200;
const SEGMENT_MS = 400;

async function* podcastEvents(variant: string | undefined) {
  const segments = variant === "single-segment" ? PODCAST.slice(0, 1) : PODCAST;
  const script = segments.map(({ speaker, text }) => `${speaker}: ${text}`).join("\n\n");
  // An index into the segments: 2 lets the first two go out and fails in place of the third.
  const failsAt = variant === "error-at-start" ? 0 : variant === "error-after-two" ? 2 : undefined;

  yield { type: "status", stage: "generating-script" };
  await sleep(WRITING_MS);
  yield { type: "script", script, total: segments.length, useElevenLabs: false };
  for (const [index, segment] of segments.entries()) {
    await sleep(SEGMENT_MS);
    if (index === failsAt) {
      yield { type: "error", error: "No fue posible grabar las voces del podcast." };
      return;
    }
    const isSilent = variant === "no-audio" || (variant === "one-silent" && index === 1);
    // Undefined drops the audio key from the JSON, while the segment keeps its text.
    const audio = isSilent ? undefined : audioOf(segment).toString("base64");
    yield { type: "segment", index, total: segments.length, speaker: segment.speaker, text: segment.text, audio };
  }
  yield { type: "done", podcastId: `podcast_${randomUUID()}`, transcript: script };
}

/** The voices are recorded, so every podcast is the same one, whatever the sources. */
export const podcast = aiPath(z.object({ noteContent: z.string().min(1) }), (_, { variant }) => {
  async function* lines() {
    // JSON.stringify escapes the line breaks within the script, so a real one always ends an
    // event.
    for await (const event of podcastEvents(variant)) yield `${JSON.stringify(event)}\n`;
  }
  return lineStream(lines(), "application/x-ndjson");
});
