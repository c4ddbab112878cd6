import * as Notifications from "expo-notifications";
import { isServiceConfigured } from "./optionalServices";

export type NotificationContent = { title: string; body: string; data?: Record<string, unknown>; sound?: boolean };

const CHANNEL = "default";

export function showNotificationsInForeground(): void {
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: false,
      shouldSetBadge: false,
    }),
  });
}

function allowsPosting(permission: Notifications.NotificationPermissionsStatus): boolean {
  return permission.granted || permission.ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;
}

/** Whether notifications may be posted, after asking the user if they may not yet. */
export async function ensureNotificationPermission(): Promise<boolean> {
  return (
    allowsPosting(await Notifications.getPermissionsAsync()) ||
    allowsPosting(await Notifications.requestPermissionsAsync())
  );
}

/** Channels exist on Android only; elsewhere this does nothing. */
export async function createDefaultChannel(): Promise<void> {
  await Notifications.setNotificationChannelAsync(CHANNEL, {
    name: CHANNEL,
    importance: Notifications.AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
    lightColor: "#FF231F7C",
  });
}

/** The system's own token (APNs or FCM), or null in a build without push. */
export async function getDevicePushToken(): Promise<string | null> {
  if (!isServiceConfigured("push")) return null;
  const token: unknown = (await Notifications.getDevicePushTokenAsync()).data;
  return typeof token === "string" && token !== "" ? token : null;
}

export async function postNotification(content: NotificationContent): Promise<void> {
  await Notifications.scheduleNotificationAsync({ content, trigger: null });
}

/** Repeats every day at a local time, in place of any notification scheduled under the same id. */
export async function scheduleDaily(
  id: string,
  content: NotificationContent,
  time: { hour: number; minute: number },
): Promise<void> {
  await Notifications.scheduleNotificationAsync({
    identifier: id,
    content,
    trigger: { type: Notifications.SchedulableTriggerInputTypes.DAILY, channelId: CHANNEL, ...time },
  });
}

export function cancelScheduled(id: string): Promise<void> {
  return Notifications.cancelScheduledNotificationAsync(id);
}

let lastTap: string | undefined;

/** Hands over the data of each tapped notification once, the one that launched the app included. */
export function onNotificationTap(listener: (data: unknown) => void): () => void {
  const deliver = ({ notification }: Notifications.NotificationResponse) => {
    // A daily reminder keeps its identifier, so only the date tells today's from yesterday's.
    const tap = `${notification.request.identifier}@${notification.date}`;
    if (tap === lastTap) return;
    lastTap = tap;
    // Otherwise a restart into an update would find it and open it again.
    Notifications.clearLastNotificationResponse();
    listener(notification.request.content.data);
  };

  const subscription = Notifications.addNotificationResponseReceivedListener(deliver);
  const launchTap = Notifications.getLastNotificationResponse();
  if (launchTap) deliver(launchTap);
  return () => subscription.remove();
}
