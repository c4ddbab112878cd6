/*
 * Sends JSON and streaming posts to the test cloud and checks what a caller gets when they fail.
 * Answers are queued by path before a call, so the number of requests recorded afterwards shows
 * how often it was attempted. Each test starts signed in, and spies are restored after it.
 */
import { setUpCloud } from "@testing/cloud";
import * as time from "@/lib/time";
import { talyxJsonPost, talyxStreamingPost } from "./transport";

const cloud = setUpCloud();
const EXPIRED = { message: "Tu sesión ha expirado. Cierra e inicia sesión de nuevo." };
const QUESTION = { prompt: "asma", history: [] };

beforeEach(() => cloud.signIn(cloud.accounts.complete));
afterEach(() => jest.restoreAllMocks());

// Renewing the token uses up a retry but waits for nothing, so 401, 503, 503 pauses only before
// the third request, and for the second delay, about two seconds.
test.each([
  ["ocr", false, [503, 429, 502], [1, 2], { status: 502 }],
  ["ocr", false, [401, 503, 503], [2], { status: 503 }],
  ["ocr", false, [401, 401], [], EXPIRED],
  ["transcribe", false, [503], [], { status: 503 }],
  ["daily-challenge", true, [503], [], { status: 503 }],
  ["daily-challenge", true, [401, 401], [], { status: 401 }],
] as const)(
  "%s (incremental: %s) gives up after the answers %j, waiting %j seconds",
  async (path, preferBackgroundTransport, statuses, seconds, failure) => {
    const sleep = jest.spyOn(time, "sleep").mockResolvedValue();
    for (const status of statuses) await cloud.fail(path, { status, times: 1 });

    await expect(talyxJsonPost(path, {}, { preferBackgroundTransport })).rejects.toMatchObject(failure);
    expect(await cloud.requests(path)).toHaveLength(statuses.length);
    // Each delay carries up to half a second of jitter, so the first lies between 1000 and 1500
    // ms; rounding down to whole seconds removes it.
    expect(sleep.mock.calls.map(([milliseconds]) => Math.floor(milliseconds / 1000))).toEqual(seconds);
  },
);

test("nothing is sent without a token", async () => {
  await cloud.signOut();
  await expect(talyxJsonPost("tts", {})).rejects.toMatchObject({ isAuthError: true });
  expect(await cloud.requests("tts")).toEqual([]);
});

test("a token that cannot be renewed without network does not send a signed-in user to sign out", async () => {
  await cloud.signOut();
  await cloud.storeExpiredSignIn(cloud.accounts.complete);
  await cloud.cut("*");
  await expect(talyxJsonPost("tts", {})).rejects.toThrow("Error de conexion con OzmiIA.");
});

test("a gateway's error page is no part of an answer", async () => {
  // Both lines end in a newline, so a reader that ignored the status could pass them on as
  // finished text.
  await cloud.fail("medisearch", { status: 502, body: "<h1>Bad Gateway</h1>\n<p>Vuelva luego</p>\n" });
  const onChunk = jest.fn();
  await expect(talyxStreamingPost("medisearch", QUESTION, onChunk)).rejects.toMatchObject({ status: 502 });
  expect(onChunk).not.toHaveBeenCalled();
});

test("an answer is handed on while it grows, and the time-out covers all of it", async () => {
  // The answer stops after two pieces without ending, so the call can settle only through its
  // time-out. The test's own limit is raised to leave room for that wait.
  await cloud.hold("medisearch", { afterPieces: 2 });
  const send = jest.spyOn(globalThis, "fetch");
  const onChunk = jest.fn();
  await expect(talyxStreamingPost("medisearch", QUESTION, onChunk, { timeoutMs: 4000 })).rejects.toThrow(
    "Tiempo de espera agotado al contactar OzmiIA (medisearch).",
  );
  expect(onChunk).toHaveBeenCalled();
  // Compressed, it would reach Android in one piece.
  const [, sent] = send.mock.calls.find(([address]) => String(address).endsWith("medisearch")) ?? [];
  expect(sent?.headers).toMatchObject({ "Accept-Encoding": "identity" });
}, 20_000);
