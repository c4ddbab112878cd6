/*
 * Checks which requests are given up after thirty seconds without an answer. Each case signs in,
 * lets the cloud hold one operation, and moves a fake clock past the limit. The table expects
 * every ordinary request to end in its own kind of failure and to have reached the cloud once,
 * while the AI service and the app's own files are still waited for.
 */
import { setUpCloud } from "@testing/cloud";
import { talyxJsonPost } from "../ai/transport";
import { signIn } from "../identity/signIn";
import { createLike } from "../likes/likes";
import { fetchNotebooksFromDynamo } from "../notebooks/notebookRecords";
import { postToApi } from "../rest";
import { withAnswerLimit } from "./answerLimit";

const cloud = setUpCloud();
const { complete } = cloud.accounts;

afterEach(() => jest.useRealTimers());

/** Lets half a minute pass once the request has reached the cloud, which holds it. */
async function leaveUnanswered(operation: string, request: () => Promise<unknown>) {
  await cloud.clearRequests();
  const held = await cloud.hold(operation);
  // Faked before the request starts, so that the limit's timer belongs to this clock. The clock
  // also advances with real time, and the three undoubled callbacks let real traffic go on.
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ["nextTick", "queueMicrotask", "setImmediate"] });
  const outcome = request().catch(() => "failed");
  // The limit starts before sending, so once the cloud lists the request its timer exists and the
  // jump can fire it.
  while ((await cloud.requests(operation)).length === 0);
  jest.advanceTimersByTime(30_000);
  return { outcome, held };
}

test.each([
  ["notebooksByUser", () => fetchNotebooksFromDynamo(complete.email), "failed"],
  ["createUserProduct", () => createLike(complete.email, { id: "t1", type: "Talk" }), null],
  ["/like", () => postToApi("statistics", "/like", {}), "failed"],
  ["InitiateAuth", async () => (await signIn(complete.email, complete.password)).successfull, false],
])("%s fails when it is never answered, and is not sent again", async (operation, request, failure) => {
  await cloud.signIn(complete);
  const { outcome } = await leaveUnanswered(operation, request);
  expect(await outcome).toBe(failure);
  expect(await cloud.requests(operation)).toHaveLength(1);
});

test("the AI may take longer", async () => {
  await cloud.signIn(complete);
  const { outcome, held } = await leaveUnanswered("tts", () => talyxJsonPost("tts", { text: "Hola" }));
  await held.lift();
  expect(await outcome).toHaveProperty("audio");
});

test("so may a file of the app's own, such as an engine of several megabytes", async () => {
  jest.useFakeTimers();
  const answerAfterAMinute = (_: unknown, init?: RequestInit) =>
    new Promise<Response>((resolve, reject) => {
      init?.signal?.addEventListener("abort", reject);
      setTimeout(() => resolve(new Response()), 60_000);
    });
  const answer = withAnswerLimit(answerAfterAMinute)("/generated/engine.wasm");
  // A limit would have aborted at 30,000, and the listener above would have rejected.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await answer).toHaveProperty("ok", true);
});
