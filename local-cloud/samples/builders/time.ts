import { DAY_MS } from "../../../src/lib/time";

/** An ISO time; days may be fractional, and negative for the future. */
export const daysAgo = (now: Date, days: number) => new Date(now.getTime() - days * DAY_MS).toISOString();
