/*
 * Runs the daily challenge inside its real user and streak providers, against the test cloud, with
 * the date under the test's control. The tests follow an answer through failed requests, changes
 * of user, other devices and the turn of the day. They compare three places: what the hook
 * returns, what the device has stored and which award records the backend holds.
 */
import { setUpCloud } from "@testing/cloud";
import { changeAppState } from "@testing/device/appState";
import { act, waitFor as eventually, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { keyValueStore } from "@/platform/keyValueStore";
import { UserProvider } from "@/session/UserProvider";
import { getDateString } from "../clock";
import { StreakProvider } from "../streak/StreakProvider";
import { type DailyChallenge, useDailyChallenge } from "./DailyChallengeContext";
import { DailyChallengeProvider } from "./DailyChallengeProvider";

// Never calls its listener, so no test depends on a change of connection. The inner function
// stands for the unsubscribe.
jest.mock("@/platform/network", () => ({ onReachabilityChange: () => () => {} }));
// Jest lifts this call above the imports, so the mock function is created inside the factory.
jest.mock("../clock", () => {
  const getDateString = jest.fn();
  // Reads the clock at render and subscribes to nothing: a changed date shows up at the next
  // render, whatever causes it.
  return { getDateString, useClock: (read: (now: Date) => unknown) => read(new Date()) };
});

const cloud = setUpCloud();
const { complete: mariana, second: diego } = cloud.accounts;
const stored = async () => JSON.parse((await keyValueStore.getItem("@ozmi_daily_challenge")) ?? "{}");

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, "warn").mockImplementation(() => {});
  // Clearing mocks keeps their return values, so the day has to be set back after a test that
  // moved it on.
  jest.mocked(getDateString).mockReturnValue("2026-03-01");
  await keyValueStore.multiRemove([...(await keyValueStore.getAllKeys())]);
});

/**
 * The hook throws when no `DailyChallengeProvider` stands above it.
 */
const wrapper = ({ children }: PropsWithChildren) => (
  <UserProvider>
    <StreakProvider>
      <DailyChallengeProvider>{children}</DailyChallengeProvider>
    </StreakProvider>
  </UserProvider>
);

function start() {
  const hook = renderHook(useDailyChallenge, { wrapper });
  // Retries until the named fields match, and ignores the others. `hasCaseOf("2026-03-01")` waits
  // for the case with the id `daily-2026-03-01`.
  const reaches = (facts: Partial<Record<keyof DailyChallenge, unknown>>) =>
    eventually(() => expect(hook.result.current).toMatchObject(facts));
  return { ...hook, reaches, hasCaseOf: (day: string) => reaches({ dailyCaseData: { id: `daily-${day}` } }) };
}

/** Leaves an answer whose points could not be sent. */
async function answerWhilePointsFail() {
  await cloud.signIn(mariana);
  const outage = await cloud.fail("createUserQuiz");
  const app = start();
  await app.hasCaseOf("2026-03-01");
  const { submitAnswer } = app.result.current;
  // Two answers in one go, through the same function and before a new render. The first must win:
  // index 0 is stored and the total is 1, not 2.
  act(() => [0, 1].forEach(submitAnswer));
  // Waits for the attempt itself. Before it, `pointsAwarded` would be false simply because nothing
  // had been sent.
  await eventually(async () => expect(await cloud.requests("createUserQuiz")).not.toEqual([]));
  expect(await stored()).toMatchObject({ selectedAnswerIndex: 0, totalAnswered: 1, pointsAwarded: false });
  return { ...app, outage };
}

/**
 * Not filtered by user, so an award booked to the wrong account would show up too.
 */
const awards = () => cloud.records("UserQuiz", { quizID: "daily-2026-03-01" });

test("points that failed are sent once the backend answers, also after the next case has come", async () => {
  const app = await answerWhilePointsFail();
  jest.mocked(getDateString).mockReturnValue("2026-03-02");
  // The date alone causes no render, so the hook is rendered again to see the new day.
  app.rerender({});
  await app.hasCaseOf("2026-03-02");

  await app.outage.lift();
  act(() => changeAppState("background", "active"));
  // The award must still name the case of 1 March, although 2 March is now the current one.
  await eventually(async () => expect(await awards()).toMatchObject([{ userId: mariana.email }]));
});

test("a case that comes again on a later day is paid again", async () => {
  // Same case and same user, but from January: this record must not pass for the payment of 1
  // March, so two awards are expected at the end.
  const earlier = { quizID: "daily-2026-03-01", userId: mariana.email, createdAt: "2026-01-15T14:00:00.000Z" };
  const results = [{ caseId: earlier.quizID, correct: true, attempts: 1 }];
  await cloud.putRecord("UserQuiz", { id: "earlier", ...earlier, results });
  await cloud.signIn(mariana);
  const app = start();
  await app.hasCaseOf("2026-03-01");
  act(() => app.result.current.submitAnswer(0));
  await eventually(async () => expect(await stored()).toMatchObject({ pointsAwarded: true }));
  expect(await awards()).toHaveLength(2);
});

test("a case that was answered on another device is not answered again", async () => {
  await cloud.signIn(mariana);
  const app = start();
  await app.hasCaseOf("2026-03-01");
  // The other device's answer is written after this check, so the app has loaded the case without
  // knowing of it.
  expect(app.result.current.answered).toBe(false);
  const caseId = "daily-2026-03-01";
  // The id is made of case, day and user, which ties the answer to this very day.
  const answer = { id: `${caseId} 2026-03-01 ${mariana.email}`, quizID: caseId, userId: mariana.email };
  await cloud.putRecord("UserQuiz", { ...answer, results: [{ caseId, correct: false, attempts: 1 }] });

  act(() => changeAppState("background", "active"));
  // The record says whether the answer was right but not which option was chosen, hence the null.
  // The total stays 0, as nothing was answered on this device.
  await app.reaches({ answered: true, wasCorrect: false, selectedAnswerIndex: null, totalAnswered: 0 });
});

test("a colleague gets a case of their own, and the first user's answer is there again, and paid once", async () => {
  const app = await answerWhilePointsFail();
  act(() => app.result.current.setNotificationTime(21, 30));
  await act(() => cloud.signOut());
  await app.reaches({ dailyCaseData: null, loading: false });
  // The backend works again before the colleague signs in, so points sent under the wrong user
  // would now get through and be seen.
  await app.outage.lift();

  await act(() => cloud.signIn(diego));
  await app.hasCaseOf("2026-03-01");
  // Answer and totals belong to the user, but the reminder's hour stays with the device.
  expect(app.result.current).toMatchObject({ answered: false, totalAnswered: 0, notificationHour: 21 });
  expect(await awards()).toEqual([]);

  await act(() => cloud.signOut());
  await act(() => cloud.signIn(mariana));
  await app.reaches({ answered: true, totalAnswered: 1, notificationHour: 21 });
  await eventually(async () => expect(await stored()).toMatchObject({ pointsAwarded: true }));
  // The array must match in length too, so a second payment would fail here.
  expect(await awards()).toMatchObject([{ userId: mariana.email }]);
});

test("an open sheet keeps its case until it is answered, and turns to the new day at the next return", async () => {
  await cloud.signIn(mariana);
  const app = start();
  expect(app.result.current.loading).toBe(true);
  await app.hasCaseOf("2026-03-01");
  // `void` drops the function that would release the hold, so it stays in force for the rest of
  // the test.
  act(() => void app.result.current.keepToday());

  jest.mocked(getDateString).mockReturnValue("2026-03-02");
  act(() => changeAppState("background", "active"));
  // Checked at once, without waiting: the return to the app must not have replaced the unanswered
  // case.
  expect(app.result.current.dailyCaseData).toMatchObject({ id: "daily-2026-03-01" });

  act(() => app.result.current.submitAnswer(0));
  expect(app.result.current).toMatchObject({ answered: true, dailyCaseData: { id: "daily-2026-03-01" } });
  // The hold was never released, yet this return brings the new day, because the case has been
  // answered. The answer alone did not turn it.
  act(() => changeAppState("background", "active"));
  await app.hasCaseOf("2026-03-02");
  expect(app.result.current.answered).toBe(false);
});

test("when the day turns in the foreground, the new case is fetched and the old one leaves the cache", async () => {
  await cloud.signIn(mariana);
  const app = start();
  await app.hasCaseOf("2026-03-01");
  act(() => app.result.current.submitAnswer(0));

  jest.mocked(getDateString).mockReturnValue("2026-03-02");
  // A render without a change of app state stands for midnight passing while the app is open.
  app.rerender({});
  await app.hasCaseOf("2026-03-02");
  // The new day clears the answer but keeps the running total.
  expect(app.result.current).toMatchObject({ answered: false, selectedAnswerIndex: null, totalAnswered: 1 });
  const cached = (await keyValueStore.getAllKeys()).filter((key) => key.startsWith("@ozmi_case_full_"));
  // An exact match: the new case is cached, and that of 1 March is gone.
  expect(cached).toEqual(["@ozmi_case_full_2026-03-02"]);
});
