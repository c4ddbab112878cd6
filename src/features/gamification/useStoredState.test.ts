/*
 * Checks that a change made before storage could be read is neither lost nor written over the
 * stored value.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { keyValueStore } from "@/platform/keyValueStore";
import { useStoredState } from "./useStoredState";

/**
 * Defined outside the test's render callback, because the hook's effects depend on the identity of
 * its fields.
 */
const STORED = { key: "days", initial: { days: 0 }, read: ({ days }: { days?: unknown }) => ({ days: Number(days) }) };

test("a failed read overwrites nothing, and what was changed meanwhile is added to what is stored", async () => {
  await keyValueStore.setItem("days", '{"days":40}');
  // Only the first read fails; the retry reaches the real store and finds 40.
  jest.spyOn(keyValueStore, "getItem").mockRejectedValueOnce(new Error("database is locked"));
  // Resolves at the first warning, so the change below is made after the failure has been handled.
  const warned = new Promise((resolve) => jest.spyOn(console, "warn").mockImplementation(resolve));
  const { result } = renderHook(() => useStoredState(STORED));
  await act(() => warned);

  // This first gives 1, on the initial 0. Once the retry succeeds the same change is made on 40,
  // which gives 41.
  act(() => result.current.setState(({ days }) => ({ days: days + 1 })));
  await waitFor(async () => expect(await keyValueStore.getItem("days")).toBe('{"days":41}'));
  expect(result.current).toMatchObject({ loaded: true, state: { days: 41 } });
});
