import { useSyncExternalStore } from "react";
import { onForeground } from "@/platform/appState";

/** The UTC day as YYYY-MM-DD. The daily case, its opening and the streak all turn over at UTC midnight. */
export function getDateString(now: Date): string {
  return now.toISOString().slice(0, 10);
}

/**
 * Reads the clock at every render and at every return to the foreground, without a timer. A plain `new Date()` in a
 * component would be memoised with its first value.
 */
export function useClock<Reading extends string | number>(read: (now: Date) => Reading): Reading {
  return useSyncExternalStore(onForeground, () => read(new Date()));
}
