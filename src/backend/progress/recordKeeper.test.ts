/*
 * Tests the outbox by itself, with a plain object as the backend and a list of finished lessons as
 * the work. Calling `startApp` again stands for a new run of the app: the new keeper shares only
 * the device's store and the backend with the earlier one. Setting `backend.failure` makes the
 * lookup before each write fail, which leaves a change unsent.
 */
import { eventually } from "@testing/eventually";
import { z } from "zod";
import { keyValueStore } from "@/platform/keyValueStore";
import { createRecordKeeper, recordKey } from "./recordKeeper";

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use only outer variables whose
 * names begin with "mock". The address is read at each call, so a test can switch users halfway.
 */
const mockSignIn = { email: "ana@ozmi.example" };
jest.mock("../identity/currentUser", () => ({
  getUserEmail: async () => mockSignIn.email,
  async checkUser(email: string) {
    if (email !== mockSignIn.email) throw new Error("Another user has signed in");
  },
}));

/** A record of what is done, on a backend that can be out of reach. */
type Work = { id: string; done: string[] };
const backend = { record: null as Work | null, failure: null as Error | null, writes: 0 };

/**
 * Stays Ana's key when Luis signs in, which is what the last test relies on.
 */
const KEY = recordKey(mockSignIn.email, "course");

/** Each is a run of the app on the same device. */
const startApp = () =>
  createRecordKeeper<string[], Work>({
    name: "progress",
    schema: z.array(z.string()),
    combine: (earlier, later) => [...earlier, ...later],
    async latest() {
      if (backend.failure) throw backend.failure;
      return backend.record;
    },
    // A deleted record gives null as well, so its change counts as settled and nothing is written.
    merge(stored, change) {
      const news = change.filter((lesson) => !stored?.done.includes(lesson));
      return stored && news.length > 0 ? { ...stored, done: [...stored.done, ...news] } : null;
    },
    async write(merged) {
      backend.writes += 1;
      backend.record = merged;
    },
  });

const kept = async () => (await keyValueStore.getAllKeys()).length;

beforeEach(async () => {
  mockSignIn.email = "ana@ozmi.example";
  Object.assign(backend, { record: { id: "r", done: [] }, failure: null, writes: 0 });
  await keyValueStore.multiRemove([...(await keyValueStore.getAllKeys())]);
});

test("work that was not sent goes out when the app runs again, beside what another device stored meanwhile", async () => {
  backend.failure = new Error("offline");
  await expect(startApp().save(KEY, ["a"])).rejects.toThrow("offline");
  backend.record = { id: "r", done: ["b"] };

  const next = startApp();
  await expect(next.save(KEY, ["c"])).rejects.toThrow("offline");
  // "b" is stored, "a" was restored from the first run and "c" is new. The last two share a key,
  // so the device holds one entry.
  expect(await next.read(KEY, async () => backend.record)).toMatchObject({ done: ["b", "a", "c"] });
  expect(await kept()).toBe(1);

  backend.failure = null;
  // Starting is enough: each keeper sends what it finds on the device.
  startApp();
  await eventually(() => expect(backend.record?.done).toEqual(["b", "a", "c"]));
  await eventually(async () => expect(await kept()).toBe(0));
});

test("a change is dropped once its record is deleted, but not when it is refused", async () => {
  backend.failure = new Error("Unauthorized");
  const keeper = startApp();
  await expect(keeper.save(KEY, ["a"])).rejects.toThrow();
  expect(await kept()).toBe(1);

  Object.assign(backend, { failure: null, record: null });
  await keeper.flush();
  expect(await kept()).toBe(0);
  expect(backend.writes).toBe(0);
});

test("a phone without free space reports what the backend has stored as saved", async () => {
  const full = new Error("Failed to write manifest file.");
  // Neither keeping the change nor taking it off the device succeeds, but both failures only warn.
  // The promise follows the write to the backend.
  jest.mocked(keyValueStore.setItem).mockRejectedValueOnce(full);
  jest.mocked(keyValueStore.removeItem).mockRejectedValueOnce(full);
  await startApp().save(KEY, ["a"]);
  expect(backend.record?.done).toEqual(["a"]);
});

test("work waits for the user who did it", async () => {
  backend.failure = new Error("offline");
  await expect(startApp().save(KEY, ["a"])).rejects.toThrow();
  Object.assign(backend, { failure: null });

  mockSignIn.email = "luis@ozmi.example";
  const keeper = startApp();
  await keeper.flush();
  // The key names Ana, so the check of the user rejects before any write. The change still joins
  // "a" in the outbox, and both go out once she is back.
  await expect(keeper.save(KEY, ["b"])).rejects.toThrow();
  expect(backend.writes).toBe(0);

  mockSignIn.email = "ana@ozmi.example";
  await keeper.flush();
  expect(backend.record?.done).toEqual(["a", "b"]);
});
