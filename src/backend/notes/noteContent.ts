import { z } from "zod";
import type { S3Object } from "../generated/records";
import { downloadJson, uploadObject } from "../storage/objects";

// A field of the wrong shape reads as empty, so that it does not take the rest of the note with it.
const text = z.string().catch("");
const picture = z.object({ url: text, name: text }).optional().catch(undefined);

/** The body of a note, as its file holds it. `images` has the pictures of the saved flash cards, by card id. */
export const noteContentSchema = z.object({
  title: text,
  body: text,
  keyIdeas: z.array(z.object({ value: text }).catch({ value: "" })).catch([]),
  summary: text,
  images: z.record(z.string(), z.object({ frontImg: picture, backImg: picture }).catch({})).catch({}),
});

export type NoteContent = z.infer<typeof noteContentSchema>;

/** Null when the file is missing or holds no note. A failed download rejects. */
export async function readNoteContent(key: string): Promise<NoteContent | null> {
  return noteContentSchema.safeParse(await downloadJson(key)).data ?? null;
}

export function writeNoteContent(key: string, content: NoteContent): Promise<S3Object> {
  return uploadObject(key, JSON.stringify(content), { contentType: "application/json", cacheControl: "no-cache" });
}
