/*
 * Keeps one daily notification in step with the stored hour, minute and switch. The actions only
 * change the state; the effect notices the change and schedules or cancels, and does so again at
 * each return to the foreground. Switching on is the step that asks for permission, while
 * scheduling just reads it.
 */
import { useEffect } from "react";
import { Platform } from "react-native";
import { warn, warnAs } from "@/lib/log";
import { onForeground } from "@/platform/appState";
import { showAlert } from "@/platform/dialogs";
import {
  cancelScheduled,
  ensureNotificationPermission,
  hasNotificationPermission,
  scheduleDaily,
} from "@/platform/notifications";
import type { ChallengeStore } from "./challengeState";

/**
 * Fixed, so that a reminder scheduled in an earlier run of the app can still be cancelled or
 * replaced.
 */
const REMINDER_ID = "daily-challenge-reminder";
const REMINDER = {
  title: "Caso Clínico del Día",
  body: "Tu reto diario te espera. Abre Ozmi y responde el caso de hoy.",
  data: { screen: "DailyChallenge" },
  sound: true,
};

const cancelReminder = () =>
  cancelScheduled(REMINDER_ID).catch(warnAs("[DailyChallenge] the reminder could not be cancelled"));

/** The start's permission prompt can stay up while the settings change, so each step asks whether it is still `wanted`. */
async function scheduleDailyNotification(hour: number, minute: number, wanted: () => boolean): Promise<void> {
  try {
    if (!(await hasNotificationPermission()) || !wanted()) return;
    // The old reminder goes first, so that two times do not stand side by side. If the time
    // changes from 8:00 to 21:30 during this wait, the check below ends the 8:00 run and leaves
    // scheduling to the 21:30 run.
    await cancelReminder();
    if (wanted()) await scheduleDaily(REMINDER_ID, REMINDER, { hour, minute });
  } catch (error) {
    // Callers do not wait for the result, so a failure is logged here and goes no further.
    warn("Failed to schedule Daily Challenge notification", { hour, minute, platform: Platform.OS, error });
  }
}

/** Keeps the scheduled reminder in line with its settings, and gives the actions that change them. */
export function useReminder({ state, setState, loaded }: ChallengeStore) {
  const { notificationHour, notificationMinute, notificationsEnabled } = state;

  useEffect(() => {
    // Before loading ends, the state may still hold the defaults, and acting on them could set
    // 8:00 for someone who chose another time or switched the reminder off.
    if (!loaded) return;
    let wanted = true;
    const bringInLine = () => {
      if (notificationsEnabled) void scheduleDailyNotification(notificationHour, notificationMinute, () => wanted);
      else void cancelReminder();
    };
    bringInLine();
    // The user may have granted the permission in the system's settings meanwhile.
    const stop = onForeground(bringInLine);
    // Tells a run that is still waiting to stop before its next step, and ends listening with the
    // old settings.
    return () => {
      wanted = false;
      stop();
    };
  }, [loaded, notificationHour, notificationMinute, notificationsEnabled]);

  function setNotificationTime(hour: number, minute: number) {
    setState((current) => ({ ...current, notificationHour: hour, notificationMinute: minute }));
  }

  async function toggleNotifications() {
    // Switching off skips the permission request, and a request that fails counts as a refusal.
    if (notificationsEnabled || (await ensureNotificationPermission().catch(() => false))) {
      // Takes the opposite of the value that was on display at the tap, so two taps before a
      // render set the same value and do not cancel each other out.
      setState((current) => ({ ...current, notificationsEnabled: !notificationsEnabled }));
    } else {
      showAlert("Notificaciones desactivadas", "Activa las notificaciones del sistema para recibir el reto diario.");
    }
  }

  return { notificationHour, notificationMinute, notificationsEnabled, setNotificationTime, toggleNotifications };
}
