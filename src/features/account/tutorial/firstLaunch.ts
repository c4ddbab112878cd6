import { warnAs } from "@/lib/log";
import { getPersistentItem, setPersistentItem } from "@/platform/secureStore";

const FINISHED_KEY = "isFirst";

let finishedInThisRun = false;

/** A store that cannot be read must not trap the user in the tutorial. */
export async function isFirstLaunch(): Promise<boolean> {
  if (finishedInThisRun) return false;
  return getPersistentItem(FINISHED_KEY).then(
    (value) => value === null,
    () => false,
  );
}

/** Nor must one that cannot be written: the tutorial shows again at the next start instead. */
export function finishTutorial(): void {
  finishedInThisRun = true;
  setPersistentItem(FINISHED_KEY, "true").catch(warnAs("[tutorial] its end could not be stored"));
}
