import { ROUTES } from "@testing/routes";
import { redirectSystemPath } from "./incomingLinks";
import { getNotificationRoute } from "./notificationRoutes";
import { safeBack } from "./safeBack";
import { isInOpenTabs } from "./stacks";

test.each([
  ["https://www.example.com/es/pm/123?ref=mail#top", "/talk/123?ref=mail"],
  ["/pt/curso/abc", "/course/abc"],
  ["/es/qx/s1/", "/qx/s1"],
  ["/es", "/"],
  ["/es/inicio?x=1", "/"],
  ["/estudiantes", "/estudiantes"],
  ["/constructor/1", "/constructor/1"],
  ["ozmi://talk/t1", "/talk/t1"],
  ["ozmi://(modals)/daily-challenge", "/(modals)/daily-challenge"],
  ["ozmi://(tabs)/(profile)", "/(tabs)/(profile)/profile-home"],
  ["ozmi:///", "/"],
  ["", ""],
  ['ozmi://playlist-form?productId=t1&playList%44ata={"id":"x"}', "/playlist-form?productId=t1"],
  ["/video-fullscreen?video=https://x.test/a&userData={}&itemId=t1&video=b", "/video-fullscreen?itemId=t1"],
  ["ozmi://(modals)/lesson-pdf?url=https://x.test&s3Key=a&s3Keys=b", "/(modals)/lesson-pdf"],
  ["ozmi://(tabs)?state=x", "/(tabs)"],
  ["ozmi://feature-video?url=https://expo-development-client/", "/feature-video"],
])("the link %p opens %p", (path, address) => {
  expect(redirectSystemPath({ path, initial: true })).toBe(address);
});

test("a link that cannot be read goes on without its parameters", () => {
  const warn = jest.spyOn(console, "warn").mockImplementation(() => {});
  expect(redirectSystemPath({ path: "ozmi:/\\[/../search?playlist={}", initial: false })).toBe("ozmi:/\\[/../search");
  warn.mockRestore();
});

const catalogList = (params: object) => ({ screen: "Categorías", params: { screen: "Filtrado", params } });

test.each([
  [{ screen: "Talk", screenParams: { itemId: "t1", initial: true, x: 1 } }, "/talk/[id]", { id: "t1" }],
  [{ screen: "Talk", screenParams: { id: "t1" } }, "/talk/[id]", { id: "t1" }],
  [{ screen: "Leaderboard", screenParams: { initial: true } }, "/leaderboard", undefined],
  [{ screen: "TalyxPodcast", screenParams: { id: "p1" } }, "/(modals)/talyx-podcast", { id: "p1" }],
  [{ screen: "FeedScreen", screenParams: catalogList({ type: "qx" }) }, "/(tabs)/categories/filter", { type: "qx" }],
  [
    { screen: "FeedScreen", screenParams: catalogList({}) },
    "/(tabs)",
    expect.objectContaining({ screen: "Categorías" }),
  ],
  [{ screen: "Novedades", screenParams: "null" }, "/novedades", undefined],
  [{ screen: "/elsewhere.example" }, "/elsewhere.example", undefined],
  [
    { screen: "Lesson-PDF?url=https://x.test", screenParams: { url: "https://x.test", title: "a" } },
    "/lesson-pdf",
    { title: "a" },
  ],
  [{ screen: "Course", screenParams: { id: "c1", state: "x" } }, "/course/[id]", { id: "c1" }],
])("the notification %j opens %s", (data, pathname, params) => {
  expect(getNotificationRoute(data)).toEqual({ pathname, params });
});

test.each([undefined, {}, { screen: "" }, { screen: 3 }])("the notification %j opens nothing", (data) => {
  expect(getNotificationRoute(data)).toBeNull();
});

test("exactly the tabs' screens are known to lie in them, with and without their groups' names", () => {
  const container = { getRootState: () => ({ routes: [{ state: { routes: [{ name: "(tabs)" }] } }] }) } as never;
  for (const { file } of ROUTES) {
    const path = `/${file.replace(/(^|\/)index$/, "")}`;
    const bare = path.replace(/\/\(\w+\)/g, "") || "/";
    const isTab = file.startsWith("(tabs)") || file === "index";
    expect([path, isInOpenTabs(container, path), isInOpenTabs(container, bare)]).toEqual([path, isTab, isTab]);
  }
});

test("going back falls to the given route when the stack is empty or cannot be asked", () => {
  const run = (canGoBack: () => boolean) => {
    const steps: unknown[] = [];
    safeBack({ canGoBack, back: () => steps.push("back"), replace: (href) => steps.push(href) }, "/qx");
    return steps;
  };
  const unmounted = () => {
    throw new Error("no navigator");
  };
  expect([run(() => true), run(() => false), run(unmounted)]).toEqual([["back"], ["/qx"], ["/qx"]]);
});
