import { Platform } from "react-native";
import { errorMessage } from "@/lib/errors";
import { isPhysicalDevice } from "@/platform/device";
import { getDevicePushToken, hasNotificationPermission } from "@/platform/notifications";
import { postToApi } from "../rest";

/** Tells whether the device is now registered. It never asks for the permission, and never rejects. */
async function subscribeUserToNotificationsTopic(topic: string, userId: string): Promise<boolean> {
  if (!isPhysicalDevice || !userId) return false;
  const platform = Platform.OS;
  try {
    const deviceToken = (await hasNotificationPermission()) ? await getDevicePushToken() : null;
    if (!deviceToken) return false;
    await postToApi("pushNotifications", "/subscribe", { userId, platform, deviceToken, topic });
    return true;
  } catch (error) {
    const detail = { topic, userId, platform, error: errorMessage(error) };
    console.warn("Failed to subscribe user to notifications topic", detail);
    return false;
  }
}

export function syncUserPushSubscription(email: string): Promise<boolean> {
  return subscribeUserToNotificationsTopic("mainApp", email);
}
