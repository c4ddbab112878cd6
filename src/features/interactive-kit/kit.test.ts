/*
 * Pins down how the kit reads loosely authored content: encoded settings, asset addresses,
 * colours, options and markdown. Each case feeds raw values to a pure reader and compares the
 * plain result, with no component rendered.
 */
import { normalizeAssetUrl, parseJSON } from "@/backend/games/gameSettings";
import { settings } from "@/backend/settings/settings";
import { normalizeMiniGameColor } from "./colors";
import { optionIsCorrect, optionValue, textValue } from "./content";
import { parseRichBlocks, plainMarkdown } from "./markdown/gameMarkdown";

// "7" is valid JSON, yet it is not an object, so it reads as empty settings just like the broken
// "{".
test("settings read as an object however often they were encoded, and junk as none", () => {
  const once = JSON.stringify({ a: 1 });
  const read = [once, JSON.stringify(once), "{", "7", '"7"', null].map((value) => parseJSON(value));
  expect(read).toEqual([{ a: 1 }, { a: 1 }, {}, {}, {}, {}]);
});

test.each([
  [" images/a.png ", `${settings.hosts.site}/images/a.png`],
  [{ key: "a.png", url: "/b.png" }, `${settings.hosts.site}/b.png`],
  ["HTTPS://x/a.png", "HTTPS://x/a.png"],
  ["  ", null],
  [{}, null],
])("the asset %j has the address %j", (asset, address) => {
  expect(normalizeAssetUrl(asset)).toBe(address);
});

// Null as the fallback tells an unknown colour from the page's default, which would otherwise come
// back for both.
test.each([
  [" #abc ", "#abc"],
  ["text-sky-500", "#0EA5E9"],
  ["white", "#FFFFFF"],
  ["purple", null],
  ["constructor", null],
  [7, null],
])("the colour %j paints %j", (value, color) => {
  expect(normalizeMiniGameColor(value, null)).toBe(color);
});

// The third option has no id, value or label, so its position 2 identifies it; its title serves
// only as text.
test("an option's value may be 0 or empty, but its text may not", () => {
  const options = [{ id: 0, label: "", text: "A" }, { id: null, value: 5 }, { title: "C" }, null, 6];
  expect(options.map((option, position) => [optionValue(option, position), textValue(option)])).toEqual([
    [0, "A"],
    [5, "5"],
    [2, "C"],
    [3, ""],
    [6, "6"],
  ]);
});

// A false `isCorrect` does not veto a matching id, and the string "true" does not count as a mark.
// The number 12 is compared as text and never reaches the fallback 0.
test.each([
  [{ id: "a", correct: true }, "b", true],
  [{ id: "a", isCorrect: "true" }, "b", false],
  [{ id: "a", isCorrect: false }, "a", true],
  [{ id: 2 }, "2", false],
  [12, "12", true],
  [12, 0, false],
])("that %j answers %j is %j", (option, expected, right) => {
  expect(optionIsCorrect(option, expected, 0)).toBe(right);
});

test("plain markdown drops strong marks and bullets a list, also after a written break", () => {
  expect(plainMarkdown("**Uno** *dos* `tres`<br/>- cuatro\\n1. cinco")).toBe("Uno *dos* tres\n• cuatro\n1. cinco");
});

// A list keeps its starting number, except that one starting at 0 is counted from 1.
test.each([
  ["a\\nb\\n\\nc", ["a\nb", "c"]],
  ["3. a\n   - b\n4. [c](https://x)", ["3.  a", "•  b", "4.  c"]],
  ["0. a\n1. b", ["1.  a", "2.  b"]],
  ["> a<br>\n\n```\nb\n```", ["a<br>"]],
])("the rich markdown %j has the blocks %j", (markdown, blocks) => {
  const texts = parseRichBlocks(markdown).map(
    ({ prefix = "", runs }) => prefix + runs.map(({ text }) => text).join(""),
  );
  expect(texts).toEqual(blocks);
});
