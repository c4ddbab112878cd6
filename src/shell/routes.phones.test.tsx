import { setUpCloud } from "@testing/cloud";
import { addressOf, ROUTES, unlockRoutes } from "@testing/routes";
import { strayTexts } from "@testing/strayTexts";
import { act, render, screen } from "@testing-library/react-native";
import { ExpoRoot, router } from "expo-router";
import { getMockContext } from "expo-router/build/testing-library/mock-config";
import { keyValueStore } from "@/platform/keyValueStore";

jest.mock("@/platform/secureStore", () => ({ getPersistentItem: async () => "true" }));
jest.mock("@/platform/network", () => ({
  onReachabilityChange(listener: (connected: boolean) => void) {
    listener(true);
    return () => {};
  },
}));

const cloud = setUpCloud();
const BASE = "/downloads";
/** A route's code is compiled when it is first opened. */
const PATIENCE = { timeout: 60_000 };

test("every route draws its content with the phone's modules", async () => {
  await unlockRoutes(cloud);
  await cloud.signIn(cloud.accounts.complete);
  await keyValueStore.multiSet([
    ["ozmi_active_notebook_id", "nb_full"],
    ["@ozmi_daily_challenge_auto_shown", new Date().toISOString().slice(0, 10)],
  ]);
  render(<ExpoRoot context={getMockContext("./src/screens")} location={BASE} />);
  await screen.findByText("Mariana", {}, PATIENCE);

  for (const route of ROUTES) {
    await act(async () => router.push(addressOf(route)));
    if (route.shows) await screen.findAllByText(route.shows, { exact: false }, PATIENCE);
    expect({ [route.file]: strayTexts() }).toEqual({ [route.file]: [] });
    await act(async () => router.dismissTo(BASE));
  }
}, 900_000);
