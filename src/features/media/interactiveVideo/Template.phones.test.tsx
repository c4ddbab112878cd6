/*
 * Exercises the whole interactive video screen against a fake player, with navigation,
 * orientation, session and quiz storage mocked. Most tests open the screen through one helper,
 * move the fake player to a time or state, and check which buttons and texts are offered. Videos
 * are loaded with a length of 100, so a position in seconds and a percentage are the same number.
 * Time passes only when a test advances the fake timers.
 */
import { lastVideoPlayer } from "@testing/device/video";
import { navigate } from "@testing/navigate";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Keyboard } from "react-native";
import { getNewestUserQuiz, getVideoCases } from "@/backend/progress/userQuizzes";
import { portraitUp } from "@/platform/orientation";
import { CardZoom } from "../flashcards/CardZoom";
import { chapterMarks, chapterNameAt, positionAt } from "./playerState";
import { railEntries } from "./railEntries";
import { Template } from "./Template";

/**
 * The parent chain ends here: the screen has this one navigator above it, and both must have their
 * swipe gesture switched.
 */
const mockOuter = { setOptions: jest.fn(), getParent: () => undefined };
/**
 * The `mock` prefix is required, as Jest lifts `jest.mock` above these lines and lets its
 * factories refer only to such names. `focused` is read on each call, so a test can change it and
 * rerender.
 */
const mockScreen = { focused: true, setOptions: jest.fn(), getParent: () => mockOuter };
jest.mock("@/navigation/useNavigate", () => require("@testing/navigate"));
jest.mock("expo-router", () => ({
  useIsFocused: () => mockScreen.focused,
  useNavigation: () => mockScreen,
}));
jest.mock("@/platform/orientation", () => ({ lockLandscape: async () => {}, portraitUp: jest.fn() }));
jest.mock("@/backend/progress/userQuizzes");
jest.mock("@/session/UserContext", () => ({ useUser: () => ({ user: { data: { name: { value: "" } } } }) }));

// `clearAllMocks` forgets recorded calls but keeps implementations. The focus flag is a plain
// value, so it has to be put back by hand.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockScreen.focused = true;
});

const lesson = {
  video: "https://cdn.example/a.m3u8",
  chapters: [],
  leftElements: [],
  rightElements: [railEntries.help()],
};
const asked = {
  id: "a",
  question: "¿Qué sigue?",
  time: 5,
  duration: 10,
  rightAnswer: "",
  answers: { items: [{ answer: "Nada" }] },
};
/**
 * This one returns null for a missing button, for checks of absence; `press` throws instead, so a
 * press on a missing button fails the test.
 */
const button = (name: string) => screen.queryByRole("button", { name });
const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));

/**
 * The order matters: the loading text must show before any promise settles, the empty `act` lets
 * the mocked requests finish, and only then is the player given its length of 100.
 */
async function open(element: Parameters<typeof render>[0]) {
  render(element);
  expect(screen.getByText("Preparando video")).toBeOnTheScreen();
  await act(async () => {});
  const player = lastVideoPlayer();
  await act(async () => player.load(100));
  return player;
}

test("chapters are marked after the start, and each names the time up to the next", () => {
  const chapters = [
    { name: "Uno", startTime: 0, endTime: "30" },
    { name: "Dos", startTime: "30", endTime: 60 },
    { name: "Roto", startTime: "x", endTime: 90 },
  ];
  // The chapter at 0 gets no mark, "30" counts as a number of seconds, and "x" is dropped, which
  // leaves 30000 ms alone.
  expect(chapterMarks(chapters)).toEqual([30_000]);
  // A chapter's end is exclusive: 29999 is still "Uno" and 30000 is "Dos". At 60000 "Dos" is over
  // and the broken chapter cannot take its place, so the name is empty.
  expect([0, 29_999, 30_000, 60_000].map((time) => chapterNameAt(chapters, time))).toEqual(["Uno", "Uno", "Dos", ""]);
});

test("there is no progress through a video of unknown length", () => {
  expect(positionAt(10_000, 0).progress).toBe(0);
});

test("header and back swipe are off while the player has focus, and a loss of focus ends the viewing", async () => {
  await open(<Template {...lesson} />);
  expect(mockScreen.setOptions).toHaveBeenLastCalledWith({ headerShown: false, gestureEnabled: false });
  expect(mockOuter.setOptions).toHaveBeenLastCalledWith({ gestureEnabled: false });
  press("Ayuda");
  expect(screen.getByText("Menú:")).toBeOnTheScreen();

  // The mocked hook does not notify React, so the change of focus takes effect with the rerender.
  mockScreen.focused = false;
  screen.rerender(<Template {...lesson} />);
  expect(screen.getByText("Preparando video")).toBeOnTheScreen();
  expect(mockScreen.setOptions).toHaveBeenLastCalledWith({ headerShown: true, gestureEnabled: true });
  expect(mockOuter.setOptions).toHaveBeenLastCalledWith({ gestureEnabled: true });
  expect(portraitUp).toHaveBeenCalled();
});

test("a viewing goes on where the note editor interrupted it", async () => {
  const player = await open(<Template {...lesson} time={3} />);
  await act(async () => player.playTo(9));
  // Focus goes and comes back, with pending promises settled after each step. The player is then
  // fetched anew, since the earlier variable may hold one that is no longer in use.
  for (const focused of [false, true]) {
    mockScreen.focused = focused;
    screen.rerender(<Template {...lesson} time={3} />);
    await act(async () => {});
  }
  await act(async () => lastVideoPlayer().load(100));
  // The position reached, 9, wins over the `time` of 3 that is still passed in.
  expect(lastVideoPlayer().currentTime).toBe(9);
});

// Both limits belong to the range that asks: 10 and 90 do, 9.9 and 90.1 do not.
test.each([
  [9.9, false],
  [10, true],
  [90, true],
  [90.1, false],
])("resuming at %s %% asks whether to restart: %s", async (time, asks) => {
  await open(<Template {...lesson} time={time} />);
  expect(button("Reiniciar") !== null).toBe(asks);
});

test("skips add up while paused, and near the end a course offers to finish", async () => {
  const handleNextLesson = jest.fn();
  const player = await open(<Template {...lesson} time={95} isCourse lastLesson handleNextLesson={handleNextLesson} />);
  press("Mostrar controles");
  press("Retroceder 10 segundos");
  press("Retroceder 10 segundos");
  // Two skips from 95 give 95 - 20 = 75. Were each counted from a position that had not caught up,
  // the result would be 85.
  expect(player.currentTime).toBe(75);
  expect(screen.getByText("01:15 / 01:40")).toBeOnTheScreen();
  expect(button("Terminar Curso")).toBeNull();

  // Two skips forward return to 95, where the button to finish is offered again.
  press("Adelantar 10 segundos");
  press("Adelantar 10 segundos");
  press("Terminar Curso");
  expect(handleNextLesson).toHaveBeenCalledTimes(1);
  expect(navigate.back).toHaveBeenCalledTimes(1);
});

test("the summary finds each question's result by its case, wherever the record holds it", async () => {
  jest
    .mocked(getVideoCases)
    .mockResolvedValue(["new", "a", "b"].map((id) => ({ ...asked, id, question: id, time: 0 })));
  // Listed in another order than the questions and without "new", so matching by position would
  // give wrong dots.
  const results = [
    { caseId: "b", correct: false, attempts: 1 },
    { caseId: "a", correct: true, attempts: 1 },
  ];
  jest.mocked(getNewestUserQuiz).mockResolvedValue({ id: "u1", createdAt: "", results });
  await open(<Template {...lesson} time={99} quizId="quiz" />);

  expect(screen.getByText("¡Sigue intentado Doctor!")).toBeOnTheScreen();
  // The dots follow the order of the questions: "new" has no result, "a" is correct and "b" is
  // not.
  const dots = screen.getAllByRole("img").map((dot) => dot.props["aria-label"]);
  expect(dots).toEqual(["Sin responder", "Correcta", "Incorrecta"]);
  // The two names differ only in the capital L. String names match by case, so this is the button
  // at the end of the video, while the one pressed next belongs to the summary.
  expect(button("Siguiente Lección")).toBeNull();
  press("Siguiente lección");
  expect(screen.queryByText("Resumen")).toBeNull();
});

type Player = ReturnType<typeof lastVideoPlayer>;

// Each row holds the end of the test's name, a way to stop the player, and whether a play button
// should appear. In all three the player is not playing, so that alone cannot decide the offer.
test.each<[string, (player: Player) => void, boolean]>([
  ["is paused by the system", (player) => player.pause(), true],
  ["waits for the network", (player) => Object.assign(player, { playing: false, status: "loading" }), false],
  ["has played to its end", (player) => player.playToEnd(), false],
])("only a video that was stopped from outside offers to play again: it %s", async (_, stop, offers) => {
  const player = await open(<Template {...lesson} />);
  act(() => stop(player));
  // Five seconds leave time for an offer that comes with a delay, so its absence means more than
  // that it was early.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(button("Reproducir") !== null).toBe(offers);
  if (offers) press("Reproducir");
  expect(player.playing).toBe(offers);
});

test("a stream that was lost is loaded again until it comes, and goes on where it stopped", async () => {
  // The `open` helper is not used, because it loads the video and the first losses here must come
  // before any load.
  render(<Template {...lesson} />);
  await act(async () => {});
  const player = lastVideoPlayer();
  // Sets the state as well as emitting the event, so code that reads the player and code that
  // listens to it see the same failure. The three seconds then let the retry run.
  const lose = async () => {
    Object.assign(player, { playing: false, status: "error" });
    act(() => player.emit("statusChange", { status: "error" }));
    await act(() => jest.advanceTimersByTimeAsync(3000));
  };
  await lose();
  await lose();
  // One reload per loss: the second failure does not end the attempts.
  expect(player.replaceAsync).toHaveBeenCalledTimes(2);
  await act(async () => player.load(100));
  await act(async () => player.playTo(7));
  await lose();
  expect(player.replaceAsync).toHaveBeenCalledTimes(3);
  expect(player).toMatchObject({ currentTime: 7, playing: true });

  // Unless the user has paused it while it waited for the network.
  Object.assign(player, { playing: false, status: "loading" });
  // The pause is pressed while the player already reports that it is not playing, so the user's
  // wish has to be remembered apart from the player's state.
  press("Mostrar controles");
  press("Pausar");
  await lose();
  expect(player.playing).toBe(false);
});

test("a question puts away the keyboard and an enlarged flashcard", async () => {
  jest.mocked(getVideoCases).mockResolvedValue([asked]);
  jest.mocked(getNewestUserQuiz).mockResolvedValue(null);
  const dismiss = jest.spyOn(Keyboard, "dismiss");
  // The zoomed card sits inside a side panel, whose content stays mounted after the panel closes
  // and so has to be put away explicitly.
  const cards = railEntries.flashcards(<CardZoom url="https://cdn.example/card.png" />);
  const player = await open(<Template {...lesson} quizId="quiz" rightElements={[cards]} />);
  press("Flashcards");
  press("Ampliar imagen");

  await act(async () => player.playTo(5));
  expect(player.playing).toBe(false);
  // Hidden elements are included because a closed panel is hidden from accessibility: the default
  // query would miss an image that was still open.
  expect(screen.queryByLabelText("Cerrar imagen", { includeHiddenElements: true })).not.toBeOnTheScreen();
  expect(dismiss).toHaveBeenCalled();
});

test("the summary and the next lesson wait until a panel and a question have closed", async () => {
  jest.mocked(getVideoCases).mockResolvedValue([{ ...asked, time: 99 }]);
  const player = await open(<Template {...lesson} quizId="quiz" isCourse />);
  // The first entry stands for the summary and the second for the next lesson, so each check below
  // covers both at once.
  const offersToGoOn = () => [button("Repetir video") !== null, button("Siguiente Lección") !== null];
  press("Ayuda");
  // At 98 the end is near but the open help panel holds both offers back.
  await act(async () => player.playTo(98));
  expect(offersToGoOn()).toEqual([false, false]);
  // Passing 99 brings up the question, which pauses the video and takes over as the reason to
  // wait.
  await act(async () => player.playTo(99.5));
  expect(player.playing).toBe(false);
  expect(offersToGoOn()).toEqual([false, false]);
  // Eleven seconds outlast the question's duration of 10, after which both offers appear without a
  // press.
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  expect(offersToGoOn()).toEqual([true, true]);
});

test("a video that has played to its end plays again from its start", async () => {
  const player = await open(<Template {...lesson} />);
  // The player first passes through 99.5 and then ends, as in a real viewing. The replay must both
  // seek to 0 and start playback, since a player at its end has nothing left to play.
  await act(async () => player.playTo(99.5));
  await act(async () => player.playToEnd());
  press("Repetir video");
  expect(player).toMatchObject({ currentTime: 0, playing: true });
});
