/*
 * Checks, against the storage mock, that a text too long for one Android row comes back whole and
 * that callers never see its parts. On Android the text of 1,800,001 characters is stored as four
 * parts.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { keyValueStore } from "./keyValueStore";

// The letter in front puts every even position in the middle of an emoji.
const HUGE = `x${"🫀".repeat(900_000)}`;

beforeEach(() => AsyncStorage.clear());

test("a text of several megabytes is read back whole, under its own key alone", async () => {
  await keyValueStore.multiSet([
    ["thread", HUGE],
    ["title", "Asma"],
  ]);

  // Compared to a boolean, so that a failure does not print megabytes of text.
  expect((await keyValueStore.getItem("thread")) === HUGE).toBe(true);
  const rows = await keyValueStore.multiGet(["title", "absent", "thread"]);
  expect(rows.map(([key, text]) => [key, text?.length])).toEqual([
    ["title", 4],
    ["absent", undefined],
    ["thread", HUGE.length],
  ]);
  expect([...(await keyValueStore.getAllKeys())].sort()).toEqual(["thread", "title"]);
});

test.each([
  ["replaced", () => keyValueStore.setItem("thread", "[]"), "[]", ["thread"]],
  ["removed", () => keyValueStore.removeItem("thread"), null, []],
])("nothing is left of one that is %s while it is being stored", async (_, change, text, rows) => {
  // Not awaited, so the change is requested while the long write is still under way.
  void keyValueStore.setItem("thread", HUGE);
  void change();

  expect(await keyValueStore.getItem("thread")).toBe(text);
  // Asks the storage itself, since `keyValueStore` would hide a part left behind.
  expect(await AsyncStorage.getAllKeys()).toEqual(rows);
});
