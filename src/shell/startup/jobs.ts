import { useEffect } from "react";
import { runLastSaves } from "@/backend/identity/lastSaves";
import { keptKinds, type WorkKindName } from "@/backend/progress/keptChanges";
import { warnAs } from "@/lib/log";
import { runDeferred } from "@/lib/runDeferred";
import { enableAdvertiserTracking, initializeAdvertising, requestTrackingConsent } from "@/platform/advertising";
import { isPhysicalDevice } from "@/platform/device";
import { createDefaultChannel, ensureNotificationPermission, hasFollowedTap } from "@/platform/notifications";
import { downloadUpdate, isUpdateAvailable, isUpdateServiceEnabled, restartIntoUpdate } from "@/platform/updates";

type Job = (cancelled: () => boolean) => Promise<void>;

/** Runs a job after the first frame. None of these may disturb the user, so a failure just ends it. */
export function useStartupJob(job: Job): void {
  useEffect(() => {
    let cancelled = false;
    const timer = runDeferred(() => job(() => cancelled).catch(warnAs("[startup] a deferred job failed")));
    return () => {
      cancelled = true;
      timer.cancel();
    };
  }, [job]);
}

export const askForTrackingConsent: Job = async (cancelled) => {
  await initializeAdvertising();
  const granted = await requestTrackingConsent();
  if (granted && !cancelled()) await enableAdvertiserTracking();
};

export const registerForPushNotificationsAsync: Job = async (cancelled) => {
  if (isPhysicalDevice && !(await ensureNotificationPermission())) return;
  if (!cancelled()) await createDefaultChannel();
};

/** A later restart would take away what the user is in the middle of. */
const LATEST_RESTART_MS = 10_000;

/**
 * A downloaded update is also what the next launch runs. One that comes late waits for that, and so does one that would
 * take away what a notification has just opened.
 */
export const checkAndApplyOTAUpdate: Job = async (cancelled) => {
  const started = Date.now();
  if (!isUpdateServiceEnabled() || !(await isUpdateAvailable()) || cancelled()) return;
  await downloadUpdate();
  if (Date.now() - started > LATEST_RESTART_MS || hasFollowedTap()) return;
  await runLastSaves();
  if (!cancelled()) await restartIntoUpdate();
};

/** The modules that own a kind of unsent work. Each sends what it finds on the device as soon as it runs. */
const OWNERS: Record<WorkKindName, () => Promise<unknown>> = {
  progress: () => import("@/backend/progress/viewedProducts"),
  answers: () => import("@/backend/progress/userQuizzes"),
  lessons: () => import("@/features/courses/state/heldEnrolments"),
  chapters: () => import("@/backend/games/gameProgress"),
  runs: () => import("@/backend/games/gameProgress"),
  notes: () => import("@/features/notes/noteKeeper"),
};

/** Without this, work that an earlier run left unsent would wait until its feature is opened. */
export const sendKeptWork: Job = async () => {
  await Promise.all((await keptKinds()).map((kind) => OWNERS[kind]()));
};
