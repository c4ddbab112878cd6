import { ignore } from "@/lib/errors";
import { withTimeLimit } from "@/lib/time";
import { onBackground } from "@/platform/appState";

/** A weak network must not keep anybody signed in. */
const LONGEST_WAIT_MS = 4000;

const saves = new Set<() => Promise<unknown>>();

/** Lets `save` run at a sign-out, while the user's tokens are still there. Returns the unsubscriber. */
export function beforeSignOut(save: () => Promise<unknown>): () => void {
  saves.add(save);
  return () => void saves.delete(save);
}

/** Never rejects. It ends at once when the app is put away, since the system may end that before anybody is signed out. */
export async function runLastSaves(): Promise<void> {
  let stop: () => void = ignore;
  const putAway = new Promise<void>((resolve) => {
    stop = onBackground(resolve);
  });
  const saved = Promise.allSettled([...saves].map((save) => save()));
  await withTimeLimit(Promise.race([saved, putAway]), LONGEST_WAIT_MS).catch(ignore);
  stop();
}
