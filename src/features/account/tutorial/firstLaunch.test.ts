/*
 * Checks that finishing the tutorial holds for the running app even when storing it fails.
 */
import * as SecureStore from "expo-secure-store";
import { finishTutorial, isFirstLaunch } from "./firstLaunch";

jest.mock("expo-secure-store");

// The mocked read gives null throughout, so only the flag in memory can turn the second answer to
// false.
test("a phone whose keystore is damaged lets its user past the tutorial", async () => {
  jest.mocked(SecureStore.getItemAsync).mockResolvedValue(null);
  jest.mocked(SecureStore.setItemAsync).mockRejectedValue(new Error("Could not encrypt the value"));
  expect(await isFirstLaunch()).toBe(true);
  finishTutorial();
  expect(await isFirstLaunch()).toBe(false);
});
