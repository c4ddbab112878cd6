import { isRecord } from "@/lib/json";
import { listOf, readList, textOf } from "@/lib/looseValues";

export interface TalyxReference {
  title: string;
  /** As the service sent it: check it with `safeWebAddress` before opening it. */
  url: string | null;
  source: string | null;
  authors: string[];
  year: string | null;
  journal: string | null;
  abstract: string | null;
  /** The whole citation. */
  text: string;
  [other: string]: unknown;
}

export function normalizeReference(reference: unknown): TalyxReference | null {
  if (!isRecord(reference)) return null;
  const title = textOf(reference.title) ?? textOf(reference.text) ?? "Referencia";
  const url = textOf(reference.url) ?? textOf(reference.source);
  const authors = readList(listOf(reference.authors).filter(Boolean), textOf);
  const year = reference.year ? textOf(reference.year) : null;
  const journal = textOf(reference.journal);
  const text = textOf(reference.text) ?? [authors.join(", "), title, journal, year].filter(Boolean).join(". ");
  return { ...reference, title, url, source: url, authors, year, journal, abstract: textOf(reference.abstract), text };
}
