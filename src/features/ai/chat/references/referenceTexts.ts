/*
 * Derives a reference's source icon and its short author and publication texts.
 */
import type { TalyxReference } from "@/backend/ai/references";
import type { IconName } from "../../Icon";

export function getSourceIcon({ journal }: Pick<TalyxReference, "journal">): IconName {
  if (!journal) return "book-open-page-variant-outline";
  return /guideline|gu[ií]a/.test(journal.toLowerCase()) ? "shield-check-outline" : "newspaper-variant-outline";
}

export function formatFirstAuthor({ authors: [first, second] }: Pick<TalyxReference, "authors">): string | null {
  if (!first) return null;
  return second ? `${first} et al.` : first;
}

export function formatPublication({ journal, year }: Pick<TalyxReference, "journal" | "year">): string {
  // An empty part takes its separator with it: a year alone gives "2024", and neither part gives
  // an empty string.
  return [journal, year].filter(Boolean).join(" · ");
}
