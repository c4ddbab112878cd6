import { shortCount } from "@/lib/shortCount";

/** Counts arrive as numbers or, from the search index, as text. */
export function toCount(value: unknown): number {
  const count = Number(value);
  return Number.isFinite(count) ? count : 0;
}

export function formatViews(value: unknown): string {
  return shortCount(toCount(value));
}

export function numberWithCommas(value: unknown): string {
  return String(toCount(value)).replace(/\B(?=(\d{3})+$)/g, ",");
}
