import { setUpCloud } from "@testing/cloud";
import { changeAppState } from "@testing/device/appState";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { keyValueStore } from "@/platform/keyValueStore";
import { UserProvider } from "@/session/UserProvider";
import { getDateString } from "../clock";
import { StreakProvider } from "../streak/StreakProvider";
import { type DailyChallenge, useDailyChallenge } from "./DailyChallengeContext";
import { DailyChallengeProvider } from "./DailyChallengeProvider";

jest.mock("@/platform/network", () => ({ onReachabilityChange: () => () => {} }));
jest.mock("../clock", () => {
  const getDateString = jest.fn();
  return { getDateString, useClock: (read: (now: Date) => unknown) => read(new Date()) };
});

const cloud = setUpCloud();
const { complete: mariana, second: diego } = cloud.accounts;
const eventually = (check: () => unknown) => waitFor(check, { timeout: 15_000 });
const stored = async () => JSON.parse((await keyValueStore.getItem("@ozmi_daily_challenge")) ?? "{}");

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, "warn").mockImplementation(() => {});
  jest.mocked(getDateString).mockReturnValue("2026-03-01");
  await keyValueStore.multiRemove([...(await keyValueStore.getAllKeys())]);
});

const wrapper = ({ children }: PropsWithChildren) => (
  <UserProvider>
    <StreakProvider>
      <DailyChallengeProvider>{children}</DailyChallengeProvider>
    </StreakProvider>
  </UserProvider>
);

function start() {
  const hook = renderHook(useDailyChallenge, { wrapper });
  const reaches = (facts: Partial<Record<keyof DailyChallenge, unknown>>) =>
    eventually(() => expect(hook.result.current).toMatchObject(facts));
  return { ...hook, reaches, hasCaseOf: (day: string) => reaches({ dailyCaseData: { id: `daily-${day}` } }) };
}

/** Leaves an answer whose points could not be sent, neither at first nor at the retry. */
async function answerWhilePointsFail() {
  await cloud.signIn(mariana);
  await cloud.fail("createUserQuiz", { times: 2 });
  const app = start();
  await app.hasCaseOf("2026-03-01");
  const { submitAnswer } = app.result.current;
  act(() => [0, 1].forEach(submitAnswer));
  const failures = () => jest.mocked(console.warn).mock.calls.filter(([sentence]) => /award/.test(sentence));
  await eventually(() => expect(failures()).toHaveLength(2));
  expect(await stored()).toMatchObject({ selectedAnswerIndex: 0, totalAnswered: 1, pointsAwarded: false });
  return app;
}

test("points that failed twice are sent at the next start, which asks for no new case", async () => {
  (await answerWhilePointsFail()).unmount();
  expect(await cloud.requests("createUserQuiz")).toHaveLength(2);

  await start().reaches({ answered: true });
  await eventually(async () => expect(await stored()).toMatchObject({ pointsAwarded: true }));
  expect(await cloud.records("UserQuiz", { quizID: "daily-2026-03-01" })).toMatchObject([{ userId: mariana.email }]);
  expect(await cloud.requests("daily-challenge")).toHaveLength(1);
});

test("the next user gets a case of their own, and nothing of the last one's answer or points", async () => {
  const app = await answerWhilePointsFail();
  act(() => app.result.current.setNotificationTime(21, 30));
  await act(() => cloud.signOut());
  await app.reaches({ dailyCaseData: null, loading: false });

  await act(() => cloud.signIn(diego));
  await app.hasCaseOf("2026-03-01");
  expect(app.result.current).toMatchObject({ answered: false, totalAnswered: 0, notificationHour: 21 });
  expect(await cloud.requests("daily-challenge")).toHaveLength(2);
  expect(await cloud.requests("createUserQuiz")).toHaveLength(2);
});

test("an open sheet keeps its case until it is answered, and turns to the new day at the next return", async () => {
  await cloud.signIn(mariana);
  const app = start();
  expect(app.result.current.loading).toBe(true);
  await app.hasCaseOf("2026-03-01");
  act(() => void app.result.current.keepToday());

  jest.mocked(getDateString).mockReturnValue("2026-03-02");
  act(() => changeAppState("background", "active"));
  expect(app.result.current.dailyCaseData).toMatchObject({ id: "daily-2026-03-01" });

  act(() => app.result.current.submitAnswer(0));
  expect(app.result.current).toMatchObject({ answered: true, dailyCaseData: { id: "daily-2026-03-01" } });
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
  app.rerender({});
  await app.hasCaseOf("2026-03-02");
  expect(app.result.current).toMatchObject({ answered: false, selectedAnswerIndex: null, totalAnswered: 1 });
  const cached = (await keyValueStore.getAllKeys()).filter((key) => key.startsWith("@ozmi_case_full_"));
  expect(cached).toEqual(["@ozmi_case_full_2026-03-02"]);
});
