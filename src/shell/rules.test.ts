/*
 * Table-driven checks of the shell's plain rules: where startup sends the user, how a route is
 * named for analytics, when the app header shows and which greeting it uses. Each case passes
 * literal values and compares the return value, so nothing is rendered or mocked.
 */
import { screenView } from "./analytics/screenNames";
import { startupRoute } from "./startup/startupRoute";
import { getGreeting, wantsHeader } from "./tabs/headerRules";

// Pending terms outrank the first launch: the first row sets both and goes to the terms. A null
// means the user stays, as on a screen of the flow that is already wanted.
test.each([
  [["talk", "[id]"], true, true, "/(auth)/accept-terms"],
  [["(auth)", "accept-terms"], true, true, null],
  [["(tabs)"], false, true, "/(auth)/tutorial"],
  [["(auth)", "sign-in"], false, true, null],
  [["talk", "[id]"], false, false, null],
])("on %j, terms pending %s, first launch %s: go to %s", (segments, mustAcceptTerms, firstLaunch, route) => {
  expect(startupRoute({ segments, mustAcceptTerms, firstLaunch })).toBe(route);
});

// A trailing slash must not change the name, and a dynamic segment such as [id] is reported as id
// followed by its value.
test.each([
  ["/", ["(tabs)"], {}, "Inicio"],
  ["/(tabs)/categories/", [], {}, "Categorias"],
  ["/categories/filter", [], { type: "courses", id: "x" }, "Filtrado/courses"],
  ["/diploma/d1/lesson/l1", [], { id: "d1" }, "DiplomadoLessonIndexScreen/d1"],
  ["/aprendizaje-interactivo/x1", ["aprendizaje-interactivo", "[id]"], { id: "x1" }, "aprendizaje-interactivo/id/x1"],
  ["/note", ["(modals)", "note"], {}, "modals/note"],
])("%s is reported under its screen name", (path, segments, params, name) => {
  expect(screenView({ path, segments, params }).screen_name).toBe(name);
});

// The empty string is dropped rather than sent as an empty parameter, and the list becomes JSON
// text.
test("a screen view carries the route's non-empty parameters as text", () => {
  const params = { id: "abc", empty: "", list: ["a", "b"] };
  expect(screenView({ path: "/talk/abc", segments: [], params })).toEqual({
    screen_name: "Talk/abc",
    screen_class: "/talk/abc",
    param_id: "abc",
    param_list: '["a","b"]',
  });
});

test.each([
  ["/", ["(tabs)"], true],
  ["/categories", ["(tabs)", "categories"], true],
  ["/categories/filter", ["(tabs)", "categories", "filter"], false],
  ["/ai", ["(tabs)", "ai"], false],
])("the app header on %s", (path, segments, wanted) => {
  expect(wantsHeader(path, segments)).toBe(wanted);
});

// The dates are built from local parts and read back in local hours, so the result does not depend
// on the time zone.
test("the greeting changes at noon and at seven", () => {
  const at = (hour: number, minute: number) => getGreeting(new Date(2026, 0, 1, hour, minute));
  expect([at(11, 59), at(12, 0), at(18, 59), at(19, 0)]).toEqual([
    "Buenos dias",
    "Buenas tardes",
    "Buenas tardes",
    "Buenas noches",
  ]);
});
