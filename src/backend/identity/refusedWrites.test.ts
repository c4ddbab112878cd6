import AsyncStorage from "@react-native-async-storage/async-storage";
import { setUpCloud } from "@testing/cloud";
import { getIdToken, isSignedIn } from "./currentUser";
import { onIdentityEvent } from "./identityEvents";
import { signOut } from "./signOut";

const cloud = setUpCloud();

test("a phone without free space goes on with the tokens that it cannot store, and signs out", async () => {
  await cloud.storeExpiredSignIn(cloud.accounts.complete);
  const refusal = new Error("Failed to write manifest file.");
  jest.mocked(AsyncStorage.setItem).mockRejectedValue(refusal);
  jest.mocked(AsyncStorage.removeItem).mockRejectedValue(refusal);

  const token = await getIdToken();
  expect(token).toEqual(expect.any(String));
  expect(await getIdToken()).toBe(token);
  expect(await cloud.requests("GetTokensFromRefreshToken")).toHaveLength(1);

  const events = jest.fn();
  onIdentityEvent(events);
  await signOut();
  expect(events).toHaveBeenCalledWith("signedOut", undefined);
  expect(await isSignedIn()).toBe(false);
});
