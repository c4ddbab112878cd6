/*
 * Registers this device's push token for a topic through the API. A missing device, user,
 * permission or token ends in a quiet false, while a step that throws is logged as well.
 */
import { Platform } from "react-native";
import { warn } from "@/lib/log";
import { isPhysicalDevice } from "@/platform/device";
import { getDevicePushToken, hasNotificationPermission } from "@/platform/notifications";
import { postToApi } from "../rest";

/** Tells whether the device is now registered. It never asks for the permission, and never rejects. */
async function subscribeUserToNotificationsTopic(topic: string, userId: string): Promise<boolean> {
  if (!isPhysicalDevice || !userId) return false;
  const platform = Platform.OS;
  try {
    // Without the permission the token is not even requested.
    const deviceToken = (await hasNotificationPermission()) ? await getDevicePushToken() : null;
    if (!deviceToken) return false;
    await postToApi("pushNotifications", "/subscribe", { userId, platform, deviceToken, topic });
    return true;
  } catch (error) {
    warn("Failed to subscribe user to notifications topic", { topic, platform, error });
    return false;
  }
}

export function syncUserPushSubscription(email: string): Promise<boolean> {
  // The e-mail serves as the user id, so an empty one gives false before any request.
  return subscribeUserToNotificationsTopic("mainApp", email);
}
