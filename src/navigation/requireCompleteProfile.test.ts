import { navigate } from "@testing/navigate";
import { requireCompleteProfile } from "./requireCompleteProfile";

test.each([
  ["loading", false, false, true, null],
  ["unread", true, false, true, null],
  ["unread", false, false, false, "/(tabs)/(profile)/profile-home"],
  ["none", false, false, false, "/(tabs)/(profile)/profile-home"],
  ["read", true, false, false, "/wizard"],
  ["read", true, true, true, null],
] as const)(
  "profile %s, signed in %s, complete %s: may go on %s",
  (profileStatus, userIsLogged, userDataCompleted, mayGoOn, step) => {
    navigate.open.mockClear();
    expect(requireCompleteProfile({ profileStatus, userIsLogged, userDataCompleted }, navigate)).toBe(mayGoOn);
    expect(navigate.open.mock.calls).toEqual(step ? [[{ pathname: step, params: { fromScreen: "true" } }]] : []);
  },
);
