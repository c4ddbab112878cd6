/*
 * Answers the two voice calls after a short pause with a fixed question and a fixed recording,
 * whatever was said or written; a variant, or an empty recording, leaves the result out.
 */
import { z } from "zod";
import { sleep } from "../../src/lib/time";
import { aiPath } from "./protocol";
import { audioOf, READ_ALOUD } from "./speech";

const WORKING_MS = 600;
const LONGEST_SPOKEN_TEXT = 1000;
const HEARD_QUESTION = "¿Cuáles son los síntomas de la apendicitis aguda?";

// The recording's type is not checked: a browser sends WebM under a phone's label.
export const transcribe = aiPath(z.object({ audioBase64: z.string() }), async ({ audioBase64 }, { variant }) => {
  await sleep(WORKING_MS);
  return Response.json({ text: variant === "empty" || audioBase64 === "" ? "" : HEARD_QUESTION });
});

export const textToSpeech = aiPath(z.object({ text: z.string().min(1) }), async ({ text }, { variant }) => {
  await sleep(WORKING_MS);
  // JSON drops an undefined value, so under "no-audio" the reply has no `audio` key at all.
  const audio = variant === "no-audio" ? undefined : audioOf(READ_ALOUD).toString("base64");
  // A text of 1000 characters gives false, and one of 1001 gives true.
  return Response.json({ audio, mimeType: "audio/mpeg", truncated: text.length > LONGEST_SPOKEN_TEXT });
});
