/*
 * Checks how the fetch and the Amplify clients behave when a connection breaks, stalls or is
 * aborted. Stored text is read through a presigned address while the cloud cuts or holds the
 * answer, and the tests look at which error the reader gets. A loss must differ from an abort,
 * because clients repeat the first.
 */
import { setUpCloud } from "@testing/cloud";
import { network } from "@testing/device/fetch";
import { resetPassword } from "aws-amplify/auth";
import { getPresignedUrl } from "../storage/objects";

const cloud = setUpCloud();
/**
 * About 208,000 characters, so that a fault after three pieces leaves a rest unsent. The accented
 * letters take two bytes each, and would show a piece decoded on its own.
 */
const TEXT = "Señal débil en el sótano. ".repeat(8000);

async function storedAddress(): Promise<string> {
  await cloud.putObject("public/long.txt", TEXT);
  return (await getPresignedUrl("long.txt")) ?? "";
}

afterEach(() => {
  jest.useRealTimers();
  network.reportsLate = false;
});

test("the identity client knows a lost connection, tries again, and names it in the end", async () => {
  const request = { username: cloud.accounts.complete.email };
  await cloud.cut("ForgotPassword", { times: 1 });
  await expect(resetPassword(request)).resolves.toBeDefined();

  // Without a count each try is cut, so the client's repeats run out.
  await cloud.cut("ForgotPassword");
  await expect(resetPassword(request)).rejects.toMatchObject({ name: "NetworkError" });
});

test.each([false, true])("a whole body is read as it was sent (heard of late: %s)", async (late) => {
  const address = await storedAddress();
  network.reportsLate = late;
  expect(await (await fetch(address)).text()).toBe(TEXT);
  expect(await (await fetch(address, { method: "HEAD" })).text()).toBe("");
});

test.each(["text", "json", "arrayBuffer"] as const)("%s() rejects when the body breaks off", async (read) => {
  const address = await storedAddress();
  await cloud.cut("s3.get", { afterPieces: 3 });
  await expect((await fetch(address))[read]()).rejects.toBeInstanceOf(TypeError);
});

test.each([
  ["falls silent", { wait: "until-lifted", afterPieces: 3 }, false],
  ["has no length and never begins", { wait: "until-lifted", afterPieces: 0, variant: "no-length" }, false],
  ["broke off before the app heard of it", { cut: true, afterPieces: 3 }, true],
] as const)("a body that %s is a failure too", async (_, fault, late) => {
  const address = await storedAddress();
  await cloud.addFault({ operation: "s3.get", ...fault });
  network.reportsLate = late;
  // Kept before the clock is faked, because setImmediate is faked too and the loop needs real
  // turns for the traffic.
  const nextTurn = setImmediate;
  jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask"] });

  let outcome: unknown;
  // Keeps a result as well as an error, so a body wrongly read to its end fails the check below.
  const keep = (result: unknown) => (outcome = result);
  (await fetch(address)).arrayBuffer().then(keep, keep);
  // Up to a hundred fake minutes pass, with a real turn before each, until the read settles.
  for (let minutes = 0; minutes < 100 && !outcome; minutes++) {
    await new Promise(nextTurn);
    jest.advanceTimersByTime(60_000);
  }
  expect(outcome).toBeInstanceOf(TypeError);
});

test("an abort is not taken for a lost connection, which would be tried again", async () => {
  const address = await storedAddress();
  await cloud.hold("s3.get", { afterPieces: 3 });
  const abort = new AbortController();
  const body = (await fetch(address, { signal: abort.signal })).text();
  abort.abort();
  await expect(body).rejects.toMatchObject({ name: "AbortError" });
});
