/*
 * Keeps the full case of a day on the device, along with the day on which a case was last shown. A
 * lookup prefers the stored copy and otherwise requests a case, stores it and then drops the
 * copies of other days. Within a lookup, a failed read leads to a request, a failed request gives
 * null, and a failed write still gives the case.
 */
import { type DailyCase, generateDailyChallenge, readDailyCase } from "@/backend/ai/dailyChallenge";
import { parseJson } from "@/lib/json";
import { warnAs } from "@/lib/log";
import { recordOf } from "@/lib/looseValues";
import { keyValueStore } from "@/platform/keyValueStore";

const CASE_KEY_PREFIX = "@ozmi_case_full_";

/** Holds the last UTC day whose case was shown, or offered by itself. */
const AUTO_SHOWN_KEY = "@ozmi_daily_challenge_auto_shown";

export const readShownDay = () => keyValueStore.getItem(AUTO_SHOWN_KEY);
export const storeShownDay = (day: string) => keyValueStore.setItem(AUTO_SHOWN_KEY, day);

/**
 * Without `keep` every stored case goes, as on a change of user; with it, that one key stays.
 */
async function removeCachedCases(keep?: string): Promise<void> {
  const keys = (await keyValueStore.getAllKeys()).filter((key) => key.startsWith(CASE_KEY_PREFIX) && key !== keep);
  if (keys.length > 0) await keyValueStore.multiRemove(keys);
}

/** Never rejects. */
export function clearFullCaseCache(): Promise<void> {
  return removeCachedCases()
    .then(() => keyValueStore.removeItem(AUTO_SHOWN_KEY))
    .catch(warnAs("[DailyChallenge] the stored cases could not be changed"));
}

/** The day's case, from the device if it is there. Once `abandoned`, it asks for and stores nothing more. */
export async function fetchDailyCase(
  day: string,
  interests: readonly unknown[],
  abandoned: () => boolean,
): Promise<DailyCase | null> {
  const key = CASE_KEY_PREFIX + day;
  const entry = recordOf(
    parseJson(await keyValueStore.getItem(key).catch(warnAs("[DailyChallenge] the stored case could not be read"))),
  );
  // The caller may have given up during the read, and stopping here saves the request.
  if (abandoned()) return null;
  const cached = entry.caseId ? readDailyCase(entry.caseData) : null;
  if (cached) return cached;

  const caseData = await generateDailyChallenge({ date: day, interests }).catch(
    warnAs("[DailyChallenge] the case is unusable"),
  );
  if (!caseData || abandoned()) return null;
  // Old copies go only after the new one is written, so a failed write removes nothing.
  await keyValueStore
    .setItem(key, JSON.stringify({ caseId: caseData.id, caseData }))
    .then(() => removeCachedCases(key))
    .catch(warnAs("[DailyChallenge] the stored cases could not be changed"));
  return caseData;
}
