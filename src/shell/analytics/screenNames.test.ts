/*
 * Checks the names and parameters that screenView gives: how a path becomes a name, what is
 * withheld, and how values are turned into text.
 */
import { screenView } from "./screenNames";

// The rows cover a plain path, a trailing slash with a group, type winning over id, a pattern with
// two wildcards, and two fallbacks to the segments.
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

test("no address, reference or word of the user's is reported", () => {
  const params = {
    s3Key: "a",
    url: "https://a.test?token=b",
    refs: "[]",
    question: "c",
    answer: "d",
    mail: "e@a.test",
  };
  // Both paths get the same title, so only the path can explain why one reports it and the other
  // does not.
  const reported = (path: string) => screenView({ path, segments: [], params: { ...params, title: "Dosis" } });
  expect(reported("/note")).toEqual({ screen_name: "index", screen_class: "/note" });
  expect(reported("/feature-video")).toMatchObject({ param_title: "Dosis" });
});

test("a screen view carries the route's non-empty parameters as text", () => {
  const params = { id: "abc", empty: "", list: ["a", "b"] };
  expect(screenView({ path: "/talk/abc", segments: [], params })).toEqual({
    screen_name: "Talk/abc",
    screen_class: "/talk/abc",
    param_id: "abc",
    param_list: '["a","b"]',
  });
});
