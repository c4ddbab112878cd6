import { setUpCloud } from "@testing/cloud";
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
