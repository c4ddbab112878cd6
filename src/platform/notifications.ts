import { randomUUID } from "expo-crypto";
import * as Notifications from "expo-notifications";
import { Platform } from "react-native";
import { ignore } from "@/lib/errors";
import { keyValueStore } from "./keyValueStore";
import { isServiceConfigured } from "./optionalServices";
import { promptInTurn } from "./systemPrompts";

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

async function askIfNeeded(): Promise<boolean> {
  const permission = await Notifications.getPermissionsAsync();
  if (allowsPosting(permission) || !permission.canAskAgain) return allowsPosting(permission);
  return allowsPosting(await promptInTurn(() => Notifications.requestPermissionsAsync()));
}

let asking: Promise<boolean> | null = null;

/**
 * Whether notifications may be posted, after asking the user if they may not yet. Never call it on a return to the
 * foreground: on Android asking is itself a leave and a return.
 */
export function ensureNotificationPermission(): Promise<boolean> {
  asking ??= askIfNeeded().finally(() => {
    asking = null;
  });
  return asking;
}

/** The same without asking. While the prompt is up, it waits for the answer. */
export function hasNotificationPermission(): Promise<boolean> {
  return asking ?? Notifications.getPermissionsAsync().then(allowsPosting);
}

/** Channels exist on Android only; elsewhere this does nothing. Creating it again keeps what the user has set. */
export async function createDefaultChannel(): Promise<void> {
  await Notifications.setNotificationChannelAsync(CHANNEL, {
    name: CHANNEL,
    importance: Notifications.AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
    lightColor: "#FF231F7C",
  });
}

/** The system's own token (APNs or FCM), or null on Android in a build without its push settings. iOS needs none. */
export async function getDevicePushToken(): Promise<string | null> {
  if (Platform.OS === "android" && !isServiceConfigured("push")) return null;
  const token: unknown = (await Notifications.getDevicePushTokenAsync()).data;
  return typeof token === "string" && token !== "" ? token : null;
}

async function schedule(request: Notifications.NotificationRequestInput): Promise<void> {
  // The start creates no channel unless notifications are allowed by then.
  await createDefaultChannel();
  await Notifications.scheduleNotificationAsync(request);
}

const POSTED = "posted-";

export function postNotification(content: NotificationContent): Promise<void> {
  return schedule({ identifier: POSTED + randomUUID(), content, trigger: { channelId: CHANNEL } });
}

/** Takes what `postNotification` has posted, in earlier runs too, out of the system's list. */
export async function removePostedNotifications(): Promise<void> {
  const shown = await Notifications.getPresentedNotificationsAsync();
  const posted = shown.map(({ request }) => request.identifier).filter((id) => id.startsWith(POSTED));
  await Promise.all(posted.map((id) => Notifications.dismissNotificationAsync(id)));
}

/** Repeats every day at a local time, in place of any notification scheduled under the same id. */
export function scheduleDaily(
  id: string,
  content: NotificationContent,
  time: { hour: number; minute: number },
): Promise<void> {
  return schedule({
    identifier: id,
    content,
    trigger: { type: Notifications.SchedulableTriggerInputTypes.DAILY, channelId: CHANNEL, ...time },
  });
}

export function cancelScheduled(id: string): Promise<void> {
  return Notifications.cancelScheduledNotificationAsync(id);
}

let lastTap: string | undefined;

/** Whether a tap has opened a screen in this run. The system forgets it when the app restarts. */
export const hasFollowedTap = () => lastTap !== undefined;

/** A daily reminder keeps its identifier, so only the date tells today's from yesterday's. */
const idOf = ({ notification }: Notifications.NotificationResponse) =>
  `${notification.request.identifier}@${notification.date}`;

const LAUNCH_TAP_KEY = "@ozmi_launch_tap";

/** Android brings an app back that it has ended in the way that it was first opened, the tapped push included. */
async function isRepeatedLaunch(tap: string): Promise<boolean> {
  const earlier = await keyValueStore.getItem(LAUNCH_TAP_KEY).catch(ignore);
  if (earlier !== tap) keyValueStore.setItem(LAUNCH_TAP_KEY, tap).catch(ignore);
  return earlier === tap;
}

/** Hands over the data of each tapped notification once, the one that launched the app included. */
export function onNotificationTap(listener: (data: unknown) => void): () => void {
  const deliver = (response: Notifications.NotificationResponse) => {
    const tap = idOf(response);
    if (tap === lastTap) return;
    lastTap = tap;
    listener(response.notification.request.content.data);
  };

  const subscription = Notifications.addNotificationResponseReceivedListener(deliver);
  const launch = Notifications.getLastNotificationResponse();
  if (launch) void isRepeatedLaunch(idOf(launch)).then((isRepeated) => isRepeated || deliver(launch));
  return () => subscription.remove();
}
