/*
 * Opens each route in one running app with a signed-in account and checks what is drawn.
 * Everything the app finds at its start is set up before the single render. Each test pushes its
 * route, waits for its text and looks for stray text and wrongly set sheets; afterEach then
 * returns to the base screen, so the tests share an app but not an open route.
 */
import { setUpCloud } from "@testing/cloud";
import { formSheetDetents, scrollViewCoversFormSheet } from "@testing/formSheets";
import { addressOf, ROUTES, unlockRoutes } from "@testing/routes";
import { strayTexts } from "@testing/strayTexts";
import { act, cleanup, render, screen } from "@testing-library/react-native/pure";
import { ExpoRoot, router } from "expo-router";
import { getMockContext } from "expo-router/build/testing-library/mock-config";
import { Platform } from "react-native";
import { keyValueStore } from "@/platform/keyValueStore";

jest.mock("@/platform/secureStore", () => ({ getPersistentItem: async () => "true" }));
// Reports a connection at once and never a change.
jest.mock("@/platform/network", () => ({
  onReachabilityChange(listener: (connected: boolean) => void) {
    listener(true);
    return () => {};
  },
}));

const cloud = setUpCloud({ resetsBetweenTests: false });
const BASE = "/downloads";
/** A route's code is compiled when it is first opened. */
const PATIENCE = { timeout: 60_000 };
/**
 * This is the spy's own array of calls, which keeps filling up; splice(0) empties it after each
 * route, so a warning counts against the route that caused it.
 */
const warnings = jest.spyOn(console, "warn").mock.calls;

// One running app serves every route, as on a phone.
beforeAll(async () => {
  await unlockRoutes(cloud);
  await cloud.signIn(cloud.accounts.complete);
  await keyValueStore.multiSet([
    ["ozmi_active_notebook_id", "nb_full"],
    ["@ozmi_daily_challenge_auto_shown", new Date().toISOString().slice(0, 10)],
  ]);
  render(<ExpoRoot context={getMockContext("./src/screens")} location={BASE} />);
  await screen.findByText("Mariana", {}, PATIENCE);
}, 300_000);

afterEach(async () => {
  await act(async () => router.dismissTo(BASE));
  expect(warnings.splice(0).filter(([sentence]) => String(sentence).startsWith("[boundary]"))).toEqual([]);
});
// The "pure" entry of the testing library does not clean up after each test by itself, which is
// what lets the app live on until here.
afterAll(cleanup);

test.each(ROUTES)(
  "$file draws its content with the phone's modules",
  async (route) => {
    await act(async () => router.push(addressOf(route)));
    if (route.shows) await screen.findAllByText(route.shows, { exact: false }, PATIENCE);
    expect(strayTexts()).toEqual([]);
    // On iOS no scroll view may cover the sheet; elsewhere each form sheet must have exactly one
    // detent.
    if (Platform.OS === "ios") expect(scrollViewCoversFormSheet()).toBe(false);
    else for (const detents of formSheetDetents()) expect(detents).toHaveLength(1);
  },
  180_000,
);
