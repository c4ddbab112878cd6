/*
 * Checks each outcome of the startup rule: the terms come before the tutorial, and null leaves the
 * user on a route that already belongs to the flow.
 */
import { startupRoute } from "./startupRoute";

test.each([
  [["talk", "[id]"], true, true, "/(auth)/accept-terms"],
  [["(auth)", "accept-terms"], true, true, null],
  [["(tabs)"], false, true, "/(auth)/tutorial"],
  [["(auth)", "sign-in"], false, true, null],
  [["talk", "[id]"], false, false, null],
])("on %j, terms pending %s, first launch %s: go to %s", (segments, mustAcceptTerms, firstLaunch, route) => {
  expect(startupRoute({ segments, mustAcceptTerms, firstLaunch })).toBe(route);
});
