import { setUpCloud } from "@testing/cloud";
import { eventually } from "@testing/eventually";
import { getIdToken, getUserEmail } from "./currentUser";
import { signOut } from "./signOut";

const cloud = setUpCloud();
const { complete, empty } = cloud.accounts;
const RENEWAL = "GetTokensFromRefreshToken";

test.each([
  ["granted", "holdAnswer", null],
  ["granted", "holdAnswer", empty],
  ["refused", "hold", empty],
] as const)(
  "a renewal that is %s after its user has signed out changes nobody's sign-in (%#)",
  async (_, fault, next) => {
    await cloud.storeExpiredSignIn(complete);
    const held = await cloud[fault](RENEWAL);
    const renewal = getIdToken();
    await eventually(async () => expect(await cloud.requests(RENEWAL)).toHaveLength(1));
    await signOut();
    await cloud.revokeSessions(complete.email);
    if (next) await cloud.signIn(next);

    await held.lift();
    expect(await renewal).toBeNull();
    expect(await getUserEmail().catch(() => null)).toBe(next?.email ?? null);
  },
);
