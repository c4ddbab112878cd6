import { createPermission } from "./permission";

export const AndroidImportance = { MAX: 7 };
export const IosAuthorizationStatus = { PROVISIONAL: 3 };
export const SchedulableTriggerInputTypes = { DAILY: "daily" };

export const permission = createPermission();
export const getPermissionsAsync = permission.get;
export const requestPermissionsAsync = permission.request;
export const getDevicePushTokenAsync = jest.fn(async () => ({ data: "device-token" }));
export const setNotificationHandler = jest.fn();
export const setNotificationChannelAsync = jest.fn(async () => null);
/** What stands in the system's list. */
const presented = new Set<string>();
export const scheduleNotificationAsync = jest.fn(async ({ identifier = "notification-id" }) => {
  presented.add(identifier);
  return identifier;
});
export const getPresentedNotificationsAsync = async () =>
  [...presented].map((identifier) => ({ request: { identifier } }));
export const dismissNotificationAsync = async (identifier: string) => void presented.delete(identifier);
export const cancelScheduledNotificationAsync = jest.fn(async () => {});
export const getLastNotificationResponse = jest.fn(() => null);
export const addNotificationResponseReceivedListener = jest.fn(() => ({ remove: jest.fn() }));
