/*
 * Checks, without waiting for anything, that a listener removed and registered again gets one call
 * for each date: a reminder dated 1 arrives once, and the same identifier dated 2 arrives as a new
 * tap.
 */
import { onNotificationTap } from "./notifications";

const system = jest.requireMock("expo-notifications");

const reminderOf = (date: number) => ({
  notification: { date, request: { identifier: "reminder", content: { data: { date } } } },
});

test("the launching tap arrives once, and the next day's tap on the same reminder arrives too", () => {
  system.getLastNotificationResponse.mockReturnValue(reminderOf(1));
  const listener = jest.fn();
  onNotificationTap(listener)();
  onNotificationTap(listener);
  const [tap] = system.addNotificationResponseReceivedListener.mock.lastCall;
  tap(reminderOf(1));
  tap(reminderOf(2));

  expect(listener.mock.calls).toEqual([[{ date: 1 }], [{ date: 2 }]]);
});
