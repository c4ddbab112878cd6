/*
 * Checks how raw caption text becomes blocks with a character count, and how loose settings become
 * panels with defaults filled in. Captions are compared as short strings, so a case shows at once
 * what a reader would see.
 */
import { type CaptionRun, parseComicBlocks } from "./caption";
import { readComic } from "./comic";

const textOf = (runs: CaptionRun[]) => runs.map(({ text }) => text).join("");

// The columns are source, shown lines, count and tallness. The first case counts 16 characters for
// "Paciente estable" and 10 for "sin fiebre", so 26; the bullet prefix is not counted. In the
// fourth, line breaks count nothing and the pill emoji counts as one.
test.each([
  ["Paciente **estable** - sin fiebre", ["Paciente estable", "• sin fiebre"], 26, true],
  ["3. [x] a\n4. [ ] **b**\n5. c", ["☑ a", "☐ b", "5. c"], 3, true],
  ["- [X] a\n\n- b", ["☑ a", "• b"], 2, true],
  ["# Uno\\ndos\\ntres\\n\\n> 💊 pre-alta", ["Uno", "dos\ntres", "💊 pre-alta"], 20, false],
  ["|a|bb|\n|--|--|\n|`c`|d|", ["a,bb;c,d"], 5, true],
  ["  ", [], 0, false],
])("the caption %j", (text, lines, length, tall) => {
  const caption = parseComicBlocks(text);
  // Cells are joined by commas and rows by semicolons, so a table fits in one string.
  const shown = caption.blocks.map((block) =>
    block.kind === "table"
      ? block.rows.map((row) => row.map(textOf).join()).join(";")
      : (block.prefix ?? "") + textOf(block.runs),
  );
  expect({ ...caption, blocks: shown }).toEqual({ blocks: lines, length, tall });
});

// The null entry must still yield a panel, and the speed "x" is not a number, so it falls back to
// 40.
test("a panel's own colours beat the chapter's, and an empty list passes on to the slides", () => {
  const slides_array = [{ description: "A", img: "https://a.test/1.png", bgColor: "bg-sky-500" }, null];
  expect(readComic({ imageText_array: [], slides_array, textBackgroundColor: "#111", textRevealSpeed: "x" })).toEqual({
    revealSpeed: 40,
    panels: [
      { text: "A", picture: "https://a.test/1.png", backgroundColor: "#0EA5E9", textColor: "#FFFFFF" },
      { text: "", picture: null, backgroundColor: "#111", textColor: "#FFFFFF" },
    ],
  });
});
