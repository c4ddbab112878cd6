import { useEffect } from "react";
import { warnAs } from "@/lib/log";
import { runDeferred } from "@/lib/runDeferred";
import { enableAdvertiserTracking, initializeAdvertising, requestTrackingConsent } from "@/platform/advertising";
import { isPhysicalDevice } from "@/platform/device";
import { createDefaultChannel, ensureNotificationPermission } from "@/platform/notifications";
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

export const checkAndApplyOTAUpdate: Job = async (cancelled) => {
  if (!isUpdateServiceEnabled() || !(await isUpdateAvailable()) || cancelled()) return;
  await downloadUpdate();
  if (!cancelled()) await restartIntoUpdate();
};
