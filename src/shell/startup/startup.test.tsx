/*
 * Checks the startup steps that involve time or the platform: the wait for fonts, the loading
 * overlay, tracking consent and the restart into an update. Session, fonts, advertising and
 * updates are mocked and the clock is faked, so each test sets the answers it needs and advances
 * time by hand. Call counts build up within a test, which makes the order of its steps matter.
 */
import { act, render, renderHook, screen } from "@testing-library/react-native";
import * as Notifications from "expo-notifications";
import { enableAdvertiserTracking, requestTrackingConsent } from "@/platform/advertising";
import { onNotificationTap } from "@/platform/notifications";
import { isUpdateAvailable, isUpdateServiceEnabled, restartIntoUpdate } from "@/platform/updates";
import { LoadingGate } from "../gate/LoadingGate";
import { askForTrackingConsent, checkAndApplyOTAUpdate } from "./jobs";
import { useStartupResources } from "./useStartupResources";

/**
 * Jest lifts `jest.mock` above the imports and lets a factory refer to outer variables only if
 * their names begin with "mock". The object is read when `useUser` is called, so a test can change
 * it before rendering.
 */
const mockSession = { loadingUserData: true };
jest.mock("@/session/UserContext", () => ({ useUser: () => mockSession }));
// The fonts never load but report an error, which is the case the first test needs.
jest.mock("expo-font", () => ({ useFonts: () => [false, new Error("Damaged font")] }));
jest.mock("@/platform/advertising");
jest.mock("@/platform/updates");
jest.useFakeTimers();

test("a font that fails to load does not hold the first frame back", async () => {
  const { result } = renderHook(useStartupResources);
  // Lets the promise from preparing the platform settle and its state update be applied.
  await act(async () => {});
  expect(result.current).toBe(true);
});

test.each([
  [false, 600],
  [true, 2500],
])("while the session is loading: %s, the overlay takes touches for %i ms and then fades away", (loading, hold) => {
  // Moves the faked clock inside `act`, so that state set by a timer is rendered before the next
  // check.
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  const overlay = () => screen.queryByLabelText("Iniciando Ozmi");
  mockSession.loadingUserData = loading;
  render(<LoadingGate />);

  // Stops one millisecond early to pin the limit exactly: at 599 or 2499 ms the overlay still
  // takes touches. Once it lets them through, it is gone within 550 ms.
  wait(hold - 1);
  expect(overlay()).not.toHaveStyle({ pointerEvents: "none" });
  wait(1);
  expect(overlay()).toHaveStyle({ pointerEvents: "none" });
  wait(550);
  expect(overlay()).toBeNull();
});

test("advertisers may track only after consent", async () => {
  // The answers are used up in order, a refusal and then a consent, so the first run has to come
  // before the second.
  jest.mocked(requestTrackingConsent).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  await askForTrackingConsent(() => false);
  expect(enableAdvertiserTracking).not.toHaveBeenCalled();
  await askForTrackingConsent(() => false);
  expect(enableAdvertiserTracking).toHaveBeenCalled();
});

test("an update restarts the app, but not when a notification has opened a screen", async () => {
  jest.mocked(isUpdateServiceEnabled).mockReturnValue(true);
  jest.mocked(isUpdateAvailable).mockResolvedValue(true);
  await checkAndApplyOTAUpdate(() => false);
  expect(restartIntoUpdate).toHaveBeenCalledTimes(1);

  // The tap comes after the first run, because once it has been followed the job no longer
  // restarts the app. The promise resolves when the listener gets the tap, and the call count must
  // then stay at 1.
  const notification = { date: 1, request: { identifier: "n", content: { data: {} } } };
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue({ notification } as never);
  await new Promise((followed) => onNotificationTap(followed));
  await checkAndApplyOTAUpdate(() => false);
  expect(restartIntoUpdate).toHaveBeenCalledTimes(1);
});
