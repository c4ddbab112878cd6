/** A grade from 0 to 100. With nothing to answer it is 0. */
export function percentRight(right: number, total: number): number {
  return Math.round((100 * right) / Math.max(total, 1));
}
