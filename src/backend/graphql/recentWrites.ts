import { sleep } from "@/lib/time";
import { onIdentityEvent } from "../identity/identityEvents";

/** How long an index may take to follow a write. A read by id is seldom behind. */
const INDEX_DELAY_MS = 2000;
const PAUSE_MS = 250;

/**
 * What was confirmed just now, by a key of the caller's. Lists are read through an index, so they may still lack it:
 * whoever reads one lays this over the answer, or reads it with `readCaughtUp`.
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

/**
 * Reads until the answer shows what was just written. Since `shows` asks recent writes, which are soon forgotten, this
 * ends in any case. It is for what cannot be laid over an answer because other records belong to it.
 */
export async function readCaughtUp<Answer>(
  read: () => Promise<Answer>,
  shows: (answer: Answer) => boolean,
): Promise<Answer> {
  let answer = await read();
  while (!shows(answer)) {
    await sleep(PAUSE_MS);
    answer = await read();
  }
  return answer;
}
