import { readFileSync } from "node:fs";
import { strayTexts } from "@testing/strayTexts";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { gameComponentMapping } from "@/features/minigames/registry";
import { ignore } from "@/lib/errors";
import type { UnknownRecord } from "@/lib/json";
import { loadSkia } from "@/platform/skiaRuntime";
import { EMPTY_PROFILE_FORM } from "@/session/profileForm";
import { ChapterStage } from "../player/ChapterStage";
import { miniGameDevFixtures } from "./fixtures";

jest.mock("@/backend/storage/objects", () => ({ getStaticUrlPdf: async (key: string) => `https://files.test/${key}` }));
jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));

const CHAPTERS = [...miniGameDevFixtures, { type: "GameVideo", settings: { url: "clase.m3u8" } }];
const MOST_PRESSES = 10;

beforeAll(async () => {
  await loadSkia();
  // Every picture loads, since some chapters draw nothing of their own before it has.
  const picture = readFileSync("assets/images/minGame/mapa.webp");
  Object.assign(globalThis, { fetch: async () => ({ ok: true, arrayBuffer: async () => picture }) });
});
beforeEach(() => jest.useFakeTimers());

function show(type: string, settings: UnknownRecord, reviewMode: boolean) {
  render(
    <ChapterStage
      productData={{ type, id: "chapter", productId: "game" }}
      title="Capítulo"
      settings={settings}
      reviewMode={reviewMode}
      userData={{ data: EMPTY_PROFILE_FORM, completed: true, avg: 100, loading: false }}
      viewedProduct={null}
      resolvedCertificateTemplate={null}
      onNextClick={ignore}
      onAnswer={ignore}
      setChapterCustomData={ignore}
      completedChapter={async () => undefined}
      findRun={async () => null}
      fireAnalyticsEvent={async () => undefined}
    />,
  );
}

/** Canvases and picture frames draw only once they know their size. */
async function settle(milliseconds: number) {
  for (const view of screen.UNSAFE_root.findAll(({ type, props }) => typeof type === "string" && props.onLayout)) {
    fireEvent(view, "layout", { nativeEvent: { layout: { x: 0, y: 0, width: 320, height: 400 } } });
  }
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
}

/** Presses each control once, which opens sheets, feedback and later pages, and checks every state on the way. */
async function explore() {
  const pressed = new Set<unknown>();
  while (pressed.size <= MOST_PRESSES) {
    for (const milliseconds of [0, 1000]) {
      await settle(milliseconds);
      expect(strayTexts()).toEqual([]);
    }
    const control = screen.queryAllByRole(/button|radio|checkbox/, { disabled: false }).find((it) => !pressed.has(it));
    if (!control) break;
    pressed.add(control);
    fireEvent.press(control);
  }
  return pressed.size;
}

test("every chapter type has a fixture", () => {
  expect(CHAPTERS.map(({ type }) => type).sort()).toEqual([...gameComponentMapping.keys()].sort());
});

test.each(CHAPTERS)("$type keeps its text inside Text: played, reviewed and empty", async ({ type, settings }) => {
  for (const [content, reviewMode] of [
    [settings, false],
    [settings, true],
    [{}, false],
  ] as const) {
    show(type, content, reviewMode);
    // A title card offers nothing until it has been typed, one render for each character.
    for (let character = 0; character < 40; character++) await settle(100);
    expect(await explore()).toBeGreaterThan(0);
    screen.unmount();
  }
});
