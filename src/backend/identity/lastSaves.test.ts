import { setUpCloud } from "@testing/cloud";
import { changeAppState } from "@testing/device/appState";
import { getIdToken, isSignedIn } from "./currentUser";
import { beforeSignOut } from "./lastSaves";
import { signOut } from "./signOut";

const cloud = setUpCloud();

test("a last save has the user's tokens, and one that fails or hangs does not stop the sign-out", async () => {
  await cloud.signIn(cloud.accounts.complete);
  let token: string | null = null;
  const saves = [
    () => Promise.reject(new Error("offline")),
    () => new Promise(() => {}),
    async () => {
      token = await getIdToken({ forceRefresh: true });
    },
  ];
  const stops = saves.map(beforeSignOut);
  await signOut();
  for (const stop of stops) stop();

  expect(token).toEqual(expect.any(String));
  expect(await isSignedIn()).toBe(false);
}, 30_000);

test("a user who puts the app away right after signing out is signed out when the system ends it", async () => {
  await cloud.signIn(cloud.accounts.complete);
  const stop = beforeSignOut(() => new Promise(() => {}));
  const pressed = Date.now();
  const signingOut = signOut();
  changeAppState("background");
  await signingOut;
  stop();

  expect(await isSignedIn()).toBe(false);
  expect(Date.now() - pressed).toBeLessThan(2000);
});
