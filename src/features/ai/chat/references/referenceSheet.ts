/*
 * Packs references into route parameters, reads them back and works out the sheet's resting
 * heights. `readReferenceList` only ensures a list, so its entries need `readShownReference`
 * before their fields are used.
 */
import type { TalyxReference } from "@/backend/ai/references";
import { parseJson } from "@/lib/json";
import { listOf, readList, recordOf, textOf } from "@/lib/looseValues";
import { safeWebAddress } from "@/lib/safeAddress";

/**
 * 18 above, 32 for the buttons and 12 below, as the modal lays out its row.
 */
const TOP_ROW = 62;
const PAGE_TOP = 2;
const UNMEASURED = 0.3;
const LOWEST = 0.2;
const HIGHEST = 0.88;

export function referenceParams(references: TalyxReference[], index: number) {
  const shown = references.map(({ title, authors, journal, year, url, abstract }) => ({
    title,
    authors,
    journal,
    year,
    url,
    abstract,
  }));
  return { refs: JSON.stringify(shown), initialIndex: String(index) };
}

/** The AI service supplies the list, so an entry may be anything. */
export function readShownReference(entry: unknown) {
  const { title, authors, journal, year, url, abstract } = recordOf(entry);
  // Authors may be one text or a list; the list is read and joined only when `textOf` finds no
  // text.
  return {
    title: textOf(title) || "Referencia",
    authors: textOf(authors) ?? readList(authors, textOf).join(", "),
    journal: textOf(journal),
    year: textOf(year),
    url: safeWebAddress(url),
    abstract: textOf(abstract),
  };
}

export type ShownReference = ReturnType<typeof readShownReference>;

export const readReferenceList = (refs: string | undefined) => listOf(parseJson(refs));

export const pageBottomPadding = (bottomInset: number) => Math.max(bottomInset, 16) + 16;

/** The height that fits the page, and a taller one, as shares of the window. */
export function referenceDetents(contentHeight: number, windowHeight: number, bottomInset: number): number[] {
  const needed = (contentHeight + TOP_ROW + PAGE_TOP + pageBottomPadding(bottomInset)) / windowHeight;
  // The taller height is capped as well: a page that needs 0.7 rests at 0.7 and 0.88, and one at
  // the cap gets 0.88 twice.
  const smaller = contentHeight === 0 ? UNMEASURED : Math.min(HIGHEST, Math.max(LOWEST, needed));
  return [smaller, Math.min(HIGHEST, smaller + 0.3)];
}
