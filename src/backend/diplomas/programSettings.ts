import { parseNestedJson } from "@/lib/json";
import { recordOf, textOf } from "@/lib/looseValues";
import { type StorageReference, type StoredImage, withImageUrl } from "../storage/addresses";

/** What the editors of a program write about it. The long texts are markdown. */
export interface ProgramSettings {
  presentation: StoredImage | null;
  bodyImg: StoredImage | null;
  summary: string | null;
  structureTitle: string | null;
  structure: string | null;
  authorTitle: string | null;
  /** A list, or a text that spells one out. */
  sellingPoints: unknown;
  faqs: StorageReference | null;
  reviewAplicationRequired: boolean;
  requiredDocuments: string | null;
}

function readReference(value: unknown): StorageReference | null {
  const key = textOf(recordOf(value).key);
  return key ? { key } : null;
}

/** Anything unreadable counts as no settings. */
export function readProgramSettings(stored: string | null): ProgramSettings {
  const settings = recordOf(parseNestedJson(stored));
  return {
    presentation: withImageUrl(readReference(settings.presentation)),
    bodyImg: withImageUrl(readReference(settings.bodyImg)),
    summary: textOf(settings.summary),
    structureTitle: textOf(settings.structureTitle),
    structure: textOf(settings.structure),
    authorTitle: textOf(settings.authorTitle),
    // Both misspelt keys are in stored programs.
    sellingPoints: settings.sellingPoints || settings.sellingPonts,
    reviewAplicationRequired: Boolean(settings.reviewAplicationRequired),
    faqs: readReference(settings.faqs),
    requiredDocuments: textOf(settings.requiredDocuments),
  };
}
