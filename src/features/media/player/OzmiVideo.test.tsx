import { lastVideoPlayer } from "@testing/device/video";
import { navigate } from "@testing/navigate";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Platform } from "react-native";
import { keepProgress } from "@/backend/progress/viewedProducts";
import { VideoEvent } from "@/platform/analytics";
import { OzmiVideo, type OzmiVideoProps } from "./OzmiVideo";
import { HorizontalCustomModal } from "./PlayerPrompt";
import { milestoneAt, resumePosition } from "./playbackRules";
import type { ProgressRecord } from "./useMilestones";

const mockDevice = { focused: true, network: new Set<(online: boolean) => void>(), navigation: {} };
jest.mock("expo-router", () => ({
  useIsFocused: () => mockDevice.focused,
  useNavigation: () => mockDevice.navigation,
}));
jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
jest.mock("@/platform/analytics", () => ({ VideoEvent: jest.fn() }));
jest.mock("@/backend/progress/viewedProducts", () => ({ keepProgress: jest.fn() }));
jest.mock("@/platform/network", () => ({
  onReachabilityChange(listener: (online: boolean) => void) {
    mockDevice.network.add(listener);
    listener(true);
    return () => mockDevice.network.delete(listener);
  },
}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockDevice.focused = true;
});

const STREAM = "https://cdn.example/a.m3u8";
const talk = { url: "/pm/t1", viewedProduct: { id: "v1", productType: "Talk" } };
const logged = () => jest.mocked(VideoEvent).mock.calls.map((call) => call[3]);
const saved = () => jest.mocked(keepProgress).mock.calls.map(([input]) => input);

function show(props: OzmiVideoProps<ProgressRecord>) {
  const view = render(<OzmiVideo video={STREAM} videoView="video" {...props} />);
  const player = lastVideoPlayer();
  async function tickAt(...seconds: number[]) {
    for (const currentTime of seconds) {
      player.duration = 100;
      await act(async () => player.playTo(currentTime));
    }
  }
  return { ...view, player, tickAt };
}

test.each([
  [9.99, 100, null],
  [10, 100, 10],
  [20, 100, 20],
  [89.9, 100, 80],
  [90, 100, 100],
  [5, 0, null],
  [5, Number.NaN, null],
])("second %s of %s lies in milestone %s", (position, duration, milestone) => {
  expect(milestoneAt({ positionMillis: position * 1000, durationMillis: duration * 1000 })).toBe(milestone);
});

test("a video resumes once, when its length is known, and never outside it; until then it reports no position", async () => {
  expect([undefined, -3, "x", "12.5", 10_000].map((time) => resumePosition(time, 600))).toEqual([0, 0, 0, 12.5, 600]);
  expect(["590", "595", 600].map((time) => resumePosition(time, 600, true))).toEqual([590, 0, 0]);

  const videoLoaded = jest.fn();
  const updateVideoInfo = jest.fn();
  const { player, tickAt } = show({ time: "12.5", videoLoaded, updateVideoInfo });
  await act(async () => player.playTo(0));
  expect(updateVideoInfo).not.toHaveBeenCalled();
  const becomeReady = () => act(() => player.emit("statusChange", { status: "readyToPlay" }));
  becomeReady();
  expect(screen.getByLabelText("Cargando")).toBeOnTheScreen();
  player.duration = 100;
  becomeReady();
  becomeReady();
  expect(player.currentTime).toBe(12.5);
  expect(videoLoaded.mock.calls).toEqual([[{ durationMillis: 100_000, positionMillis: 12_500 }]]);
  expect(screen.queryByLabelText("Cargando")).toBeNull();
  await tickAt(13);
  expect(updateVideoInfo).toHaveBeenCalledWith({ totalTime: 100_000, currentTime: 13_000 });
});

test("each player has milestones of its own; offline they are kept, and logged only once the network is back", async () => {
  const first = show(talk);
  await first.tickAt(11);
  const second = show({ url: "/dx/q1", viewedProduct: { id: "v2", productType: "Quiz" } });
  await second.tickAt(12);
  expect(logged()).toEqual(["10%", "10%"]);

  const setOnline = (online: boolean) => {
    for (const report of mockDevice.network) report(online);
  };
  setOnline(false);
  await first.tickAt(25, 26, 95);
  expect(saved().map(({ percentage }) => percentage)).toEqual([10, 20, 100]);

  setOnline(true);
  await first.tickAt(96, 97);
  expect(logged()).toEqual(["10%", "10%", "100%"]);
  expect(saved().slice(3)).toEqual([{ id: "v1", current_minute: 96, percentage: 100, finished: true }]);
});

test("media that reaches its end between two ticks is finished, but one without a source has no end", async () => {
  const handleNextLesson = jest.fn();
  const { player, tickAt } = show({ ...talk, handleNextLesson });
  await act(async () => player.playToEnd());
  expect(handleNextLesson).not.toHaveBeenCalled();

  await tickAt(15);
  await act(async () => player.playToEnd());
  expect(saved().at(-1)).toEqual({ id: "v1", current_minute: 100, percentage: 100, finished: true });
  expect(handleNextLesson).toHaveBeenCalledTimes(1);
});

test("Android's own full screen is left before the next lesson takes over", async () => {
  jest.replaceProperty(Platform, "OS", "android");
  const order: string[] = [];
  const exitFullscreen = async () => void order.push("left");
  const handleNextLesson = () => void order.push("next");
  render(<OzmiVideo video={STREAM} videoView="video" handleNextLesson={handleNextLesson} />, {
    createNodeMock: () => ({ exitFullscreen }),
  });
  const player = lastVideoPlayer();
  player.duration = 100;
  await act(async () => player.playToEnd());
  expect(order).toEqual(["left", "next"]);
  jest.restoreAllMocks();
});

test("a lost stream is loaded again when the network returns, with the app's timers standing still", async () => {
  const { player } = show({});
  player.status = "error";
  for (const report of mockDevice.network) report(true);
  expect(player.replaceAsync).toHaveBeenCalledTimes(1);
});

test.each(["has lost", "never got"])(
  "audio that %s its stream stays silent once something else is heard",
  async (fate) => {
    const session = show({ audioMode: true });
    if (fate === "has lost") await session.tickAt(1);
    Object.assign(session.player, { playing: false, status: "error" });
    if (fate === "never got") fireEvent.press(screen.getByRole("button", { name: "Reproducir" }));
    await show({}).tickAt(1);
    session.player.play.mockClear();
    for (const report of mockDevice.network) report(true);
    await act(async () => {});
    expect(session.player.replaceAsync).toHaveBeenCalledTimes(1);
    expect(session.player.play).not.toHaveBeenCalled();
  },
);

test("another video is a new viewing on a player of its own", async () => {
  const first = show({ ...talk, audioMode: true });
  await first.tickAt(11);
  first.rerender(<OzmiVideo {...talk} video="https://cdn.example/b.m3u8" videoView="video" audioMode />);
  const second = lastVideoPlayer();
  second.duration = 50;
  await act(async () => second.playTo(6));
  expect([first.player.released, second.showNowPlayingNotification]).toEqual([true, true]);
  expect(logged()).toEqual(["10%", "10%"]);
});

test("a preview stops after a minute, and offers to replay or to open the item", async () => {
  const { player, tickAt } = show({ preview: true, product: { id: "s1", type: "Surgery" } });
  await tickAt(59.9);
  expect(player.pause).not.toHaveBeenCalled();
  await tickAt(60);
  expect(player.pause).toHaveBeenCalled();
  fireEvent.press(screen.getByRole("button", { name: "Ver cirugía" }));
  expect(navigate.open).toHaveBeenCalledWith({ pathname: "/qx/[id]", params: { id: "s1" } });
  fireEvent.press(screen.getByRole("button", { name: "Volver a ver" }));
  expect(player.currentTime).toBe(0);
  expect(player.play).toHaveBeenCalled();
  expect(screen.queryByText("Volver a ver")).toBeNull();
});

test.each([false, true])("with audio mode %s, only audio plays on behind another screen", async (audioMode) => {
  const { player, tickAt, rerender, unmount } = show({ audioMode });
  await tickAt(1);
  mockDevice.focused = false;
  rerender(<OzmiVideo video={STREAM} videoView="video" audioMode={audioMode} />);
  expect(player.pause.mock.calls.length === 0).toBe(audioMode);
  expect(player.showNowPlayingNotification).toBe(audioMode);
  unmount();
  expect(player.released).toBe(true);
  expect(mockDevice.network.size).toBe(0);
});

test("a sheet unfolds its disclaimer, and reports once that its time is up", () => {
  const timesUp = jest.fn();
  const sheet = { title: "¿Seguir?", disclaimerText: "Sin vuelta", onClose: jest.fn(), timesUpFunction: timesUp };
  render(<HorizontalCustomModal {...sheet} decisionTime={1000} />);
  expect(screen.queryByText("*Sin vuelta")).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: "Aviso" }));
  expect(screen.getByText("*Sin vuelta")).toBeOnTheScreen();

  act(() => jest.advanceTimersByTime(900));
  screen.rerender(<HorizontalCustomModal {...sheet} decisionTime={2000} />);
  act(() => jest.advanceTimersByTime(1999));
  expect(timesUp).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(10_000));
  expect(timesUp).toHaveBeenCalledTimes(1);
});
