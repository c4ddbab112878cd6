/*
 * Has the AI service draw an infographic from a note, and separates the image data from its type.
 * An answer without an image is no error here: `imageBase64` is then null.
 */
import { textOf } from "@/lib/looseValues";
import { normalizeNoteContent } from "./sourceText";
import { LONG_TIMEOUT_MS, talyxJsonPost } from "./transport";

export interface InfographicRequest {
  noteContent: string;
  template?: string;
  colorScheme?: string;
  aspectRatio?: string;
}

export interface GeneratedInfographic {
  infographicId: string;
  imageBase64: string | null;
  mimeType: string;
  description: string;
  template: string;
}

/**
 * The lookahead refuses a head with no data after it.
 */
const DATA_URL_HEAD = /^data:(image\/[^;]+);base64,(?!$)/;

export async function generateInfographic({
  noteContent,
  template = "sections",
  colorScheme = "green",
  aspectRatio = "1:1",
}: InfographicRequest): Promise<GeneratedInfographic> {
  const answer = await talyxJsonPost(
    "infographic",
    { noteContent: normalizeNoteContent(noteContent), template, colorScheme, aspectRatio },
    { timeoutMs: LONG_TIMEOUT_MS, preferBackgroundTransport: true },
  );
  // The first member that is neither null nor undefined is taken, even if it turns out not to be
  // text.
  const image = textOf(answer.image ?? answer.imageData ?? answer.imageBase64 ?? answer.img);
  // "data:image/webp;base64,AAAA" gives the data "AAAA" and the type "image/webp". Bare base64 has
  // no head, so it is kept whole and the type comes from the answer or is "image/png".
  const [head = "", headType] = image?.match(DATA_URL_HEAD) ?? [];
  return {
    infographicId: textOf(answer.infographicId) ?? `infographic_${Date.now()}`,
    imageBase64: image?.slice(head.length) ?? null,
    mimeType: headType ?? textOf(answer.mimeType ?? answer.mime_type) ?? "image/png",
    description: textOf(answer.description) ?? "",
    template: textOf(answer.template) ?? template,
  };
}
