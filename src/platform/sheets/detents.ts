import { Platform } from "react-native";

/** Android lays a sheet out once, at its highest detent: at a lower one its foot is off screen. */
export const SHEETS_RESIZE = Platform.OS !== "android";

/** The detent nearest to where a drag ended, or null when the sheet was pulled far enough down to close. */
export function settleDetent(detents: readonly number[], fraction: number): number | null {
  if (fraction < Math.min(...detents) * 0.7) return null;
  const distances = detents.map((detent) => Math.abs(detent - fraction));
  return distances.indexOf(Math.min(...distances));
}
