import { setUpCloud } from "@testing/cloud";
import { getUserAttributes, getUserEmail, isSignedIn } from "./currentUser";

const cloud = setUpCloud();

test("the e-mail comes from the stored sign-in, even when its tokens have expired and cannot be renewed", async () => {
  const { complete } = cloud.accounts;
  await cloud.storeExpiredSignIn(complete);
  await cloud.cut("*");
  expect([await getUserEmail(), await isSignedIn()]).toEqual([complete.email, true]);
  expect(await cloud.requests()).toEqual([]);

  await expect(getUserAttributes()).rejects.toThrow();
  expect(await cloud.requests("GetTokensFromRefreshToken")).not.toEqual([]);
  expect(await getUserEmail()).toBe(complete.email);

  await cloud.signOut();
  await expect(getUserEmail()).rejects.toThrow();
  expect(await isSignedIn()).toBe(false);
});
