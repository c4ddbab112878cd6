import { warnAs } from "@/lib/log";
import { DAY_MS } from "@/lib/time";
import { keyValueStore } from "@/platform/keyValueStore";
import { requestStoreReview } from "@/platform/storeReview";

const DAYS_BETWEEN_PROMPTS = 28;

/** Whether `days` have begun since the date stored under `key`, or none is stored. If so, the date moves to now. */
async function checkLastFlag(key: string, days: number): Promise<boolean> {
  const stored = await keyValueStore.getItem(key);
  const now = new Date();
  const due = !stored || Math.ceil(Math.abs(now.getTime() - Date.parse(stored)) / DAY_MS) >= days;
  // Some engines append the zone's name, which others cannot read back.
  if (due)
    keyValueStore
      .setItem(key, now.toString().replace(/ \(.*\)$/, ""))
      .catch(warnAs("[review] the date could not be stored"));
  return due;
}

/** Never rejects. */
export function requestStoreReviewIfDue(): Promise<void> {
  return checkLastFlag("lastStoreReview", DAYS_BETWEEN_PROMPTS)
    .then((due) => (due ? requestStoreReview() : undefined))
    .catch(warnAs("[review] could not be asked for"));
}
