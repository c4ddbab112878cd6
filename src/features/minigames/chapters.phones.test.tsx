/*
 * Plays chapters through `GameDynamicComponent`, as the app would choose them by type, and checks
 * what they report through their callbacks. `play` renders one chapter with the given settings and
 * returns the mocked callbacks, `press` finds a button by its accessible name, and `wait` moves
 * the fake clock inside `act` so that React applies what the timers change.
 */
import { lastVideoPlayer } from "@testing/device/video";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Platform } from "react-native";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import type { UnknownRecord } from "@/lib/json";
import { EMPTY_PROFILE_FORM } from "@/session/profileForm";
import { GameDynamicComponent } from "./GameDynamicComponent";

beforeEach(() => jest.useFakeTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

function play(type: string, settings: UnknownRecord) {
  const heard = { onNextClick: jest.fn(), onAnswer: jest.fn(), setChapterCustomData: jest.fn() };
  const props: MiniGameProps = {
    ...heard,
    productData: { type, id: "chapter", productId: "game" },
    settings,
    title: "",
    reviewMode: false,
    completedChapter: jest.fn(),
    viewedProduct: null,
    findRun: async () => null,
    userData: { data: EMPTY_PROFILE_FORM, completed: true, avg: 100, loading: false },
    fireAnalyticsEvent: jest.fn(),
    resolvedCertificateTemplate: null,
    chromeOffsetTop: 0,
  };
  render(<GameDynamicComponent {...props} />);
  return heard;
}

const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));

const WRONG_KIND = { unexpected: [null] };
const FIELDS =
  "title question context content reminder topText options questions_array url image backgroundColor color";
/**
 * Gives each listed field an object where text or a list would be expected, so a chapter that
 * trusts the kind of its settings would fail to render.
 */
const ODD_CONTENT = Object.fromEntries(FIELDS.split(" ").map((field) => [field, WRONG_KIND]));

test.each([
  ["GamePresentation", ["Continuar"]],
  ["GameQuestionaire", ["Avanzar", "Siguiente"]],
  ["GameQuiz", ["Continuar"]],
  ["GameScratch", ["Continuar"]],
  ["GameSwipeTF", ["Continuar"]],
  ["GameTF", ["Continuar"]],
  ["GameVideo", ["Continuar"]],
  ["GamingPortal", ["Pon a prueba tus conocimientos"]],
])("%s with nothing readable in it can be left, and reports nothing", (type, buttons) => {
  const heard = play(type, ODD_CONTENT);
  // The fallback for unknown types has a "Continuar" button too, so without this check an
  // unregistered type could pass.
  expect(screen.queryByText(/^Sin datos/)).toBeNull();
  buttons.forEach(press);
  // A questionnaire takes two presses to leave, yet moving on must be reported once.
  expect(heard.onNextClick).toHaveBeenCalledTimes(1);
  expect(heard.setChapterCustomData).not.toHaveBeenCalled();
});

// 4200 milliseconds are reported as 4.2 seconds, next to the index of the chosen option and
// whether it was right.
test("a quiz reports how long its answer took", async () => {
  const { onAnswer } = play("GameQuiz", { options: ["A", "B"], answer: 1 });
  await wait(4200);
  fireEvent.press(screen.getByText("B"));
  expect(onAnswer.mock.calls).toEqual([[1, true, 4.2]]);
});

test("moving on by hand in a questionnaire stops its timer from moving on again", async () => {
  // Nor may an answer pass for that of a question with the same id.
  const question = { id: 7, options: ["A", "B"], answer: "A" };
  // The four questions share one id on purpose. One right answer out of four gives a grade of 25;
  // if answers were matched by id, the first would count for the others as well. Five seconds
  // later the chapter must still be on question 2.
  const { setChapterCustomData } = play("GameQuestionaire", { quiz_array: [question, question, question, question] });
  fireEvent.press(screen.getByText("A"));
  press("Avanzar");
  await wait(5000);
  expect(screen.getByText("2 de 4")).toBeOnTheScreen();
  expect(setChapterCustomData.mock.calls).toMatchObject([[{ grade: 25 }]]);
});

test("a swiped card is recorded once it has flown out, whatever is pressed meanwhile", async () => {
  const { setChapterCustomData } = play("GameSwipeTF", { questions_array: [{ answer: true }] });
  press("VERDADERO");
  // After 100 ms the card is still in flight, so the opposite answer pressed next must be ignored.
  // The grade of 100 comes from the first press and is reported once.
  await wait(100);
  press("FALSO");
  expect(setChapterCustomData).not.toHaveBeenCalled();
  await wait(1000);
  expect(setChapterCustomData.mock.calls).toMatchObject([[{ grade: 100 }]]);
});

test("a video that has come to rest just short of its end is seen to the end, and plays again from its start", async () => {
  const { setChapterCustomData } = play("GameVideo", { url: "https://ozmi.example/sala.m3u8" });
  const player = lastVideoPlayer();
  act(() => player.load(10));
  act(() => player.playToEnd());
  // The player rests at 9.9 of 10 seconds, which taken literally would be 99 percent. The end it
  // has already reached must keep the progress at 100, and playing again must go back to 0 instead
  // of resuming at 9.9.
  player.currentTime = 9.9;
  await wait(1000);
  expect(setChapterCustomData).toHaveBeenLastCalledWith({ progress: 100 });
  press("Reproducir video");
  expect(player.currentTime).toBe(0);
});

describe("a screen reader, which can neither drag nor rub,", () => {
  // iOS and Android report a double tap each in its own way.
  const doubleTap = (name: string) => {
    const view = screen.getByLabelText(name);
    if (Platform.OS === "ios") fireEvent(view, "accessibilityTap");
    else fireEvent(view, "accessibilityAction", { nativeEvent: { actionName: "activate" } });
  };

  test("places a chip", () => {
    const question = { question: "¿Qué arteria?", answer: "Circunfleja" };
    const { onAnswer } = play("GameConnect", { questions_array: [question], options_array: ["Circunfleja"] });
    doubleTap("Circunfleja");
    expect(onAnswer.mock.calls).toEqual([["Circunfleja", true]]);
    // The chip has been placed by now, so a second double tap must not report another answer.
    doubleTap("Circunfleja");
    expect(onAnswer).toHaveBeenCalledTimes(1);
  });

  test("uncovers a scratch card", async () => {
    const { onNextClick } = play("GameScratch", { scratchImage: "https://ozmi.example/cover.png", hiddenText: "Sí" });
    await wait(0);
    // The text under the cover is hidden from accessibility until it is uncovered, so the query
    // has to include hidden elements.
    const card = screen.getByText("Sí", { includeHiddenElements: true });
    // The test renderer measures nothing, so the card's size has to be sent by hand.
    fireEvent(card, "layout", { nativeEvent: { layout: { width: 312, height: 400 } } });
    doubleTap("Tarjeta para rascar");
    press("Continuar");
    expect(onNextClick).toHaveBeenCalled();
  });
});
