/*
 * Checks, case by case, where nextStop sends a user for a given session and way of arriving.
 */
import { nextStop } from "./nextStop";

/**
 * The base session passes every check in nextStop. Each row overrides only what it tests, so `{}`
 * means a fresh sign-in with a complete profile.
 */
const JUST_SIGNED_IN = {
  profileStatus: "read",
  acceptPrivacyPolicy: true,
  userDataCompleted: true,
  authStatus: "signIn",
} as const;
const SENT = { fromScreen: "true" };

test.each([
  [{}, {}, "stay"],
  [{}, SENT, "back"],
  [{}, { feedScreen: "true" }, "home"],
  [{}, { ...SENT, feedScreen: "true" }, "home"],
  [{ userDataCompleted: false }, {}, "wizard"],
  [{ userDataCompleted: false }, SENT, "wizardInstead"],
  [{ userDataCompleted: false, authStatus: "userLogged" }, {}, "stay"],
  [{ userDataCompleted: false, acceptPrivacyPolicy: false }, SENT, "stay"],
  [{ profileStatus: "loading" }, SENT, "stay"],
  [{ profileStatus: "unread", userDataCompleted: false }, SENT, "stay"],
] as const)("a session with %j, arriving with %j: %s", (session, arrival, stop) => {
  expect(nextStop({ ...JUST_SIGNED_IN, ...session }, arrival)).toBe(stop);
});
