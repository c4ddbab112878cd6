import { onIdentityEvent } from "../identity/identityEvents";

/** How long an index may take to follow a write. A read by id does not wait for it. */
const INDEX_DELAY_MS = 2000;

/**
 * What was confirmed just now, by a key of the caller's. Lists are read through an index, so they may still lack it:
 * whoever reads one lays this over the answer.
 */
export function createRecentWrites<Written>() {
  const writes = new Map<string, { written: Written; time: number }>();
  onIdentityEvent((event) => event === "signedOut" && writes.clear());

  function dropOld() {
    for (const [key, { time }] of writes) if (Date.now() - time > INDEX_DELAY_MS) writes.delete(key);
  }

  return {
    add(key: string, written: Written): void {
      dropOld();
      writes.set(key, { written, time: Date.now() });
    },
    get(key: string): Written | undefined {
      dropOld();
      return writes.get(key)?.written;
    },
    all(): Written[] {
      dropOld();
      return Array.from(writes.values(), ({ written }) => written);
    },
  };
}
