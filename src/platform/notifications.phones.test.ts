/*
 * Runs the notification module against a mocked system on both phone platforms: asking for
 * permission, the push token, posting and removing, and the delivery of taps. Expected values
 * differ by platform where the systems do.
 */
import { changeAppState } from "@testing/device/appState";
import { permission } from "@testing/device/notifications";
import { waitFor } from "@testing-library/react-native";
import { requestTrackingPermissionsAsync } from "expo-tracking-transparency";
import { AppState, Platform } from "react-native";
import { sleep } from "@/lib/time";
import { requestTrackingConsent } from "./advertising";
import {
  ensureNotificationPermission,
  getDevicePushToken,
  onNotificationTap,
  postNotification,
  removePostedNotifications,
  scheduleDaily,
} from "./notifications";

// Push counts as not configured, which is what leaves Android without a token below.
jest.mock("./optionalServices", () => ({ isServiceConfigured: (service: string) => service === "advertising" }));
jest.mock("expo-tracking-transparency", () => ({ requestTrackingPermissionsAsync: jest.fn() }));

const system = jest.requireMock("expo-notifications");

beforeEach(() => {
  jest.clearAllMocks();
  changeAppState("active");
});

test("two who ask at once share one prompt, and nobody asks once the system has stopped prompting", async () => {
  permission.reset(false);
  // The second call gets the promise still pending in `asking`, so both have the answer to one
  // request.
  expect(await Promise.all([ensureNotificationPermission(), ensureNotificationPermission()])).toEqual([false, false]);
  expect(permission.request).toHaveBeenCalledTimes(1);

  for (let times = 0; times < 3; times++) await ensureNotificationPermission();
  // One request was made above. On iOS a refusal is final, so the three further calls add none;
  // Android may ask once more, which makes two.
  expect(permission.request).toHaveBeenCalledTimes(Platform.OS === "ios" ? 1 : 2);
});

test("the tracking prompt waits for the notifications' prompt, under which iOS would drop it", async () => {
  // Becomes the promise's resolver, so the notifications' prompt stays open until the test answers
  // it.
  let answer = (_allowed: boolean) => {};
  permission.reset(new Promise((resolve) => (answer = resolve)));
  // Grants only if the app is active at the moment of asking, so a request made too early would
  // give false.
  (requestTrackingPermissionsAsync as jest.Mock).mockImplementation(async () => ({
    granted: AppState.currentState === "active",
  }));

  void ensureNotificationPermission();
  await waitFor(() => expect(permission.request).toHaveBeenCalled());
  const consent = requestTrackingConsent();
  answer(true);
  expect(await consent).toBe(true);
});

test("only Android needs settings to have a push token", async () => {
  expect(await getDevicePushToken()).toBe(Platform.OS === "ios" ? "device-token" : null);
});

test("a notification goes to the app's channel, also when it was not allowed at start", async () => {
  // Nothing here has created the channel beforehand: posting does so itself before it schedules.
  await postNotification({ title: "Podcast listo", body: "Ya puedes escucharlo." });
  expect(system.setNotificationChannelAsync).toHaveBeenCalledWith("default", expect.anything());
  expect(system.scheduleNotificationAsync.mock.lastCall[0].trigger).toEqual({ channelId: "default" });
});

test("what was posted can be taken back, and a reminder in the same list stays", async () => {
  const content = { title: "Podcast listo", body: "Ya puedes escucharlo." };
  await scheduleDaily("reminder", content, { hour: 8, minute: 0 });
  await postNotification(content);
  await removePostedNotifications();
  // Only identifiers that start with `posted-` are dismissed, and the reminder keeps the plain one
  // it was given.
  expect(await system.getPresentedNotificationsAsync()).toEqual([{ request: { identifier: "reminder" } }]);
});

/**
 * The date stands in two places: beside the request it makes the tap's identity, and in the data
 * it shows the listener's calls apart.
 */
const reminderOf = (date: number) => ({
  notification: { date, request: { identifier: "reminder", content: { data: { date } } } },
});

test("the launching tap arrives once, and the next day's tap on the same reminder arrives too", async () => {
  system.getLastNotificationResponse.mockReturnValue(reminderOf(1));
  const listener = jest.fn();
  onNotificationTap(listener);
  // The launching tap is handed over only after a read from storage, so it does not arrive within
  // the call.
  await waitFor(() => expect(listener).toHaveBeenCalled());
  const [tap] = system.addNotificationResponseReceivedListener.mock.lastCall;
  // This is `reminder@1` again, equal to the last tap, and is dropped; `reminder@2` on the next
  // line differs and passes.
  tap(reminderOf(1));
  tap(reminderOf(2));
  expect(listener.mock.calls).toEqual([[{ date: 1 }], [{ date: 2 }]]);

  // Android repeats it when it starts the app again that it has ended.
  const deviceStore = jest.requireMock("@react-native-async-storage/async-storage");
  // A fresh copy of the module has no last tap in memory. It shares the mocked system and the
  // storage with the first run, so only the stored launch tap can tell it that `reminder@1` was
  // already handled.
  await jest.isolateModulesAsync(async () => {
    jest.doMock("expo-notifications", () => system);
    jest.doMock("@react-native-async-storage/async-storage", () => deviceStore);
    const nextRun: typeof import("./notifications") = require("./notifications");
    nextRun.onNotificationTap(listener);
    // A wrong delivery would come late, after the storage read, so the test gives it time to
    // happen.
    await sleep(50);
  });
  expect(listener).toHaveBeenCalledTimes(2);
});
