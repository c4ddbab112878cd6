const DAY_MS = 24 * 60 * 60 * 1000;

/** An ISO time; days may be fractional, and negative for the future. */
export const daysAgo = (now: Date, days: number) => new Date(now.getTime() - days * DAY_MS).toISOString();
