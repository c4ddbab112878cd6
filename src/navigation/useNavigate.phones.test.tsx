import { act, render } from "@testing-library/react-native";
import * as Notifications from "expo-notifications";
import { ExpoRoot, Stack, usePathname } from "expo-router";
import { getMockContext } from "expo-router/build/testing-library/mock-config";
import { Tabs } from "expo-router/js-tabs";
import { useEffect, useState } from "react";
import { Linking } from "react-native";
import { sleep } from "@/lib/time";
import { IndexScreen } from "./IndexScreen";
import { redirectSystemPath } from "./incomingLinks";
import { catalogRoute, HOME, SIGN_IN } from "./routes";
import { type Navigate, useNavigate } from "./useNavigate";
import { useNotificationNavigation } from "./useNotificationNavigation";
import { useRouteParams } from "./useRouteParams";

type Mounted = { path: string; navigate: Navigate; params: object };

/** The screens that are mounted, oldest first. */
let mounted: Mounted[] = [];
let currentPath = "";

function Screen() {
  const [path] = useState(usePathname());
  const navigate = useNavigate();
  const params = useRouteParams();
  useEffect(() => {
    const screen = { path, navigate, params };
    mounted.push(screen);
    return () => {
      mounted = mounted.filter((other) => other !== screen);
    };
  }, [path, navigate, params]);
  return null;
}

function Root() {
  const path = usePathname();
  useNotificationNavigation();
  useEffect(() => {
    currentPath = path;
  }, [path]);
  return <Stack />;
}

const SCREENS = [
  ...["index", "categories/index", "categories/filter", "(profile)/profile-home"].map((name) => `(tabs)/${name}`),
  ...["talk/[id]", "leaderboard", "wizard", "talyx-reference", "(modals)/lesson-pdf"],
  ...["course/[id]/index", "course/[id]/quiz"],
];

function start(location = "/") {
  const context = getMockContext({
    _layout: Root,
    index: IndexScreen,
    "(tabs)/_layout": () => <Tabs backBehavior="history" />,
    "(tabs)/categories/_layout": { default: () => <Stack />, unstable_settings: { anchor: "index" } },
    "(tabs)/(profile)/_layout": () => <Stack />,
    "course/_layout": () => <Stack />,
    "course/[id]/_layout": () => <Stack />,
    "+native-intent": { redirectSystemPath },
    ...Object.fromEntries(SCREENS.map((name) => [name, Screen])),
  });
  render(<ExpoRoot context={context} location={location} />);
}

function at(path: string): Mounted {
  const screen = mounted.findLast((candidate) => candidate.path === path);
  if (!screen) throw new Error(`${path} is not mounted`);
  return screen;
}

async function press(path: string, move: (navigate: Navigate) => unknown) {
  await act(async () => void move(at(path).navigate));
  await act(() => sleep(0));
}

const count = (path: string) => mounted.filter((screen) => screen.path === path).length;
const talk = (id: string) => ({ pathname: "/talk/[id]", params: { id } }) as const;
const reference = (initialIndex: string) =>
  ({ pathname: "/talyx-reference", params: { refs: "[]", initialIndex } }) as const;

test("a parameter arrives exactly as it was sent", async () => {
  start();
  const params = { url: "https://x.test/gu%C3%ADa%20ECG.pdf?a=1%262&b=%2B+#%23", title: '{"100%":"%22 ñ"}' };
  await press("/", ({ open }) => open({ pathname: "/(modals)/lesson-pdf", params }));
  expect(at("/lesson-pdf").params).toEqual(params);

  await press("/lesson-pdf", ({ open }) => open(talk("a%20b")));
  expect(mounted.map((screen) => screen.params)).toContainEqual({ id: "a%20b" });
});

test("a screen that is covered or gone moves nobody", async () => {
  start();
  await press("/", ({ open }) => open(talk("t1")));
  const late = at("/talk/t1").navigate;
  const tryEveryMove = () =>
    act(async () => {
      const moves = [late.open("/wizard"), late.replace("/wizard"), late.back(), late.backTo(HOME), late.close()];
      expect(moves).not.toContain(true);
    });

  await press("/talk/t1", ({ open }) => open("/leaderboard"));
  await tryEveryMove();
  expect(currentPath).toBe("/leaderboard");

  await press("/leaderboard", ({ backTo }) => backTo(HOME));
  await tryEveryMove();
  expect(currentPath).toBe("/");
});

test("a repeated press makes one move, whether or not the app has drawn in between", async () => {
  start();
  await press("/", ({ open }) => [open(talk("t1")), open(talk("t1"))]);
  await press("/", ({ open }) => open(talk("t1")));
  expect(count("/talk/t1")).toBe(1);

  await press("/talk/t1", ({ open }) => open("/leaderboard"));
  await press("/leaderboard", ({ back }) => [back(), back()]);
  expect(currentPath).toBe("/talk/t1");
});

test("the screen under the reference sheet stays usable", async () => {
  start();
  await press("/", ({ open }) => open(reference("0")));
  await press("/", ({ open }) => open(reference("1")));
  expect([count("/talyx-reference"), at("/talyx-reference").params]).toEqual([1, reference("1").params]);

  await press("/", ({ open }) => open("/leaderboard"));
  expect([currentPath, count("/talyx-reference")]).toEqual(["/leaderboard", 0]);
});

test("a screen that a link opened leads back to the tabs", async () => {
  start("/leaderboard");
  await press("/leaderboard", ({ back }) => back());
  expect(currentPath).toBe("/");
});

test("the bare address leads back to the tabs that are open already", async () => {
  start();
  await press("/", ({ open }) => open(talk("t1")));
  await press("/talk/t1", ({ open }) => open("/"));
  expect([currentPath, mounted.length]).toEqual(["/", 1]);
});

test("a tab that is replaced gives up its parameters, and leaves the tabs to come back to", async () => {
  start();
  await press("/", ({ open }) => open(SIGN_IN));
  await press("/profile-home", ({ replace }) => replace("/wizard"));
  expect([currentPath, at("/profile-home").params]).toEqual(["/wizard", {}]);
  await press("/wizard", ({ back }) => back());
  expect([currentPath, count("/")]).toEqual(["/", 1]);
});

test.each([
  ["a tab", "/", false],
  ["a tab, after a visit to the grid", "/", true],
  ["the grid", "/categories", true],
  ["a screen above the tabs", "/leaderboard", false],
])("a list that is opened from %s leads back there", async (_, opener, gridVisited) => {
  start();
  if (gridVisited) await press("/", ({ open }) => open("/(tabs)/categories"));
  if (gridVisited && opener === "/") await press("/categories", ({ open }) => open(HOME));
  if (opener === "/leaderboard") await press("/", ({ open }) => open(opener));

  await press(opener, ({ open }) => open(catalogRoute("talks")));
  expect(currentPath).toBe("/categories/filter");
  await act(async () => void mounted.findLast(({ params }) => "type" in params)?.navigate.back());
  expect(currentPath).toBe(opener);
});

describe("what comes from outside", () => {
  const onLink = jest.spyOn(Linking, "addEventListener");
  const onTap = jest.mocked(Notifications.addNotificationResponseReceivedListener);

  async function openLink(url: string) {
    const listener: (event: { url: string }) => void = onLink.mock.lastCall?.[1] ?? fail();
    await act(async () => listener({ url }));
    await act(() => sleep(0));
  }

  async function tap(screen: string, itemId: string) {
    const content = { data: { screen, screenParams: { itemId } } };
    const notification = { date: Math.random(), request: { identifier: "n", content } };
    await act(async () => onTap.mock.lastCall?.[0]({ notification } as never));
    await act(() => sleep(0));
  }

  test.each([
    ["link", () => openLink("https://ozmi.test/es/curso/c2")],
    ["notification", () => tap("Course", "c2")],
  ])("a %s opens another course over a quiz, and leads back to its answers", async (_, arrive) => {
    start();
    await press("/", ({ open }) => open({ pathname: "/course/[id]", params: { id: "c1" } }));
    await press("/course/c1", ({ open }) => open({ pathname: "/course/[id]/quiz", params: { id: "c1" } }));
    const quiz = at("/course/c1/quiz");
    await arrive();
    await arrive();
    expect([currentPath, count("/course/c2")]).toEqual(["/course/c2", 1]);
    await press("/course/c2", ({ back }) => back());
    expect([currentPath, at("/course/c1/quiz")]).toEqual(["/course/c1/quiz", quiz]);
  });

  test("a link to a tab returns to those that are open", async () => {
    start();
    for (const [url, path] of [
      ["ozmi://categories/filter?type=talks", "/categories/filter"],
      ["ozmi://", "/"],
    ] as const) {
      await openLink("ozmi://talk/t1?ref=mail");
      expect(at("/talk/t1").params).toEqual({ id: "t1", ref: "mail" });
      await openLink(url);
      expect([currentPath, count("/"), count("/talk/t1")]).toEqual([path, 1, 0]);
    }
  });
});
