/** Counts arrive as numbers or, from the search index, as text. */
export function toCount(value: unknown): number {
  const count = Number(value);
  return Number.isFinite(count) ? count : 0;
}

export function formatViews(value: unknown): string {
  const views = toCount(value);
  return views >= 1000 ? `${(views / 1000).toFixed(1)}k` : String(views);
}

export function numberWithCommas(value: unknown): string {
  return String(toCount(value)).replace(/\B(?=(\d{3})+$)/g, ",");
}
