/*
 * Checks the reminder hook against a simulated device. Each test sets the permission before it
 * mounts the hook, then changes the app state or calls the hook's actions, and judges the outcome
 * by the calls that reach the notification functions.
 */
import { changeAppState } from "@testing/device/appState";
import { cancelScheduledNotificationAsync, permission, scheduleNotificationAsync } from "@testing/device/notifications";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { useState } from "react";
import { showAlert } from "@/platform/dialogs";
import { readChallengeState } from "./challengeState";
import { useReminder } from "./useReminder";

jest.mock("@/platform/dialogs");

const start = () =>
  renderHook(() => {
    // Real React state, so a change made by the hook renders it again and runs its effect. The
    // empty record gives the defaults: switched on, at 8:00.
    const [state, setState] = useState(readChallengeState({}));
    return useReminder({ state, setState, loaded: true });
  }).result;

/**
 * Scheduling comes several promises after the effect, hence the wait. Only the last call is
 * compared, so an earlier one with the old time does no harm.
 */
const scheduledAt = (hour: number, minute: number) =>
  waitFor(() =>
    expect(scheduleNotificationAsync).toHaveBeenLastCalledWith(
      expect.objectContaining({
        identifier: "daily-challenge-reminder",
        trigger: expect.objectContaining({ hour, minute }),
      }),
    ),
  );

beforeEach(() => jest.clearAllMocks());

test("a return to the app only reads the permission, and finds one that was given in the settings", async () => {
  permission.reset(false);
  start();
  await waitFor(() => expect(permission.get).toHaveBeenCalled());
  await act(async () => changeAppState("background", "active"));
  // Two passes have run by now, one at the mount and one at the return, both without permission.
  expect(permission.request).not.toHaveBeenCalled();
  expect(scheduleNotificationAsync).not.toHaveBeenCalled();

  permission.setInSettings(true);
  changeAppState("background", "active");
  await scheduledAt(8, 0);
});

test("the reminder follows its settings, and is not switched on without permission", async () => {
  permission.setInSettings(true);
  const reminder = start();
  await scheduledAt(8, 0);
  act(() => reminder.current.setNotificationTime(21, 30));
  await scheduledAt(21, 30);

  // Each scheduling also cancels this id first, so without clearing, the next check would pass on
  // an old call.
  jest.clearAllMocks();
  await act(() => reminder.current.toggleNotifications());
  expect(cancelScheduledNotificationAsync).toHaveBeenCalledWith("daily-challenge-reminder");

  // The reminder is off at this point, so the next toggle takes the path that asks for permission.
  permission.reset(false);
  await act(() => reminder.current.toggleNotifications());
  expect(permission.request).toHaveBeenCalledTimes(1);
  expect(showAlert).toHaveBeenCalledWith("Notificaciones desactivadas", expect.any(String));
  expect(reminder.current.notificationsEnabled).toBe(false);
  expect(scheduleNotificationAsync).not.toHaveBeenCalled();
});
