/** "999", "1.0k", "12.3k". There is no larger unit. */
export function shortCount(count: number | null | undefined): string {
  return count && count >= 1000 ? `${(count / 1000).toFixed(1)}k` : String(count ?? 0);
}
