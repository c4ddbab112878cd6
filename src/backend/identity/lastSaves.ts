import { ignore } from "@/lib/errors";
import { withTimeLimit } from "@/lib/time";

/** A weak network must not keep anybody signed in. */
const LONGEST_WAIT_MS = 4000;

const saves = new Set<() => Promise<unknown>>();

/** Lets `save` run at a sign-out, while the user's tokens are still there. Returns the unsubscriber. */
export function beforeSignOut(save: () => Promise<unknown>): () => void {
  saves.add(save);
  return () => void saves.delete(save);
}

/** Never rejects. */
export async function runLastSaves(): Promise<void> {
  await withTimeLimit(Promise.allSettled([...saves].map((save) => save())), LONGEST_WAIT_MS).catch(ignore);
}
