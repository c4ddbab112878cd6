/*
 * Checks how a slide's text is split into blocks, and how those are then typed out against a fake
 * clock. The haptics and the key sound are mocked, so the calls can be counted and nothing is
 * played.
 */
import { act, render, screen } from "@testing-library/react-native";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { HandwritingMarkdown } from "./HandwritingMarkdown";
import { readSlide } from "./slide";

jest.mock("@/features/interactive-kit/haptics");
jest.mock("@/features/interactive-kit/typewriterSound", () => ({ playTypewriterKeySound: jest.fn() }));

// The first case holds a real backslash and n, not a line break. In the list, "9." comes out as
// "4.", because numbering runs on from the first item.
test.each([
  ["Uno.\\nDos.  Tres.", ["paragraph Uno.", "paragraph Dos.", "paragraph Tres."]],
  ["Uno. ## Dos", ["paragraph Uno.", "heading Dos"]],
  ["## Uno", ["heading Uno"]],
  ["Uno<BR />dos", ["paragraph Uno\ndos"]],
  ["3. a\n9. b\n\n- c", ["listItem 3. a", "listItem 4. b", "listItem • c"]],
  ["> cita\n\n---\n\n```\ncódigo\n```", ["paragraph cita"]],
])("lays out %j", (bodyContent, expected) => {
  const { blocks } = readSlide({ bodyContent }, "");
  const lines = blocks.map(
    ({ kind, prefix = "", runs }) => `${kind} ${prefix}${runs.map(({ text }) => text).join("")}`,
  );
  expect(lines).toEqual(expected);
});

test("reveals a word every 50 ms, through the title and the marked text, and then stops", () => {
  jest.useFakeTimers();
  const slide = readSlide({ content: "**Tiempo es** músculo que se pierde" }, "Código infarto");
  render(<HandwritingMarkdown {...slide} color="#FFF" typed />);

  // Five words are out by now: two of the title, "Tiempo es" and "músculo".
  act(() => jest.advanceTimersByTime(250));
  expect(screen.getByText("que se pierde")).toHaveStyle({ opacity: 0 });
  expect(screen.getByText("Tiempo es")).toHaveStyle({ fontWeight: "900" });

  // All 8 words take 400 ms, so a single "reveal" shows that the interval stopped long before
  // this.
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByText("pierde")).toBeNull();
  expect(jest.mocked(playMiniGameHaptic).mock.calls.flat()).toEqual(["progress", "progress", "reveal"]);
});
