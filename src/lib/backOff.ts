const FIRST_WAIT_MS = 1000;
const LONGEST_WAIT_MS = 60_000;

/** Spaces out the further tries of something that keeps failing: each waits twice as long as the one before. */
export function createBackOff() {
  let wait = FIRST_WAIT_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    /** Takes the place of a try that is still waiting. */
    later(attempt: () => void): void {
      clearTimeout(timer);
      timer = setTimeout(attempt, wait);
      wait = Math.min(wait * 2, LONGEST_WAIT_MS);
    },
    /** Drops the waiting try, and starts again from the shortest wait. */
    reset(): void {
      clearTimeout(timer);
      wait = FIRST_WAIT_MS;
    },
  };
}
