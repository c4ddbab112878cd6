/*
 * Checks the colour sampling on tiny pictures made in memory, so no decoder is needed. Each
 * picture is one pixel wide, which lets a test name its rows from top to bottom.
 */
import { dominantColor, edgeColors, getReadableTextColor, type PixelSource } from "./imageColors";

const WHITE = [255, 255, 255, 255];
const RED = [200, 0, 0, 255];
const NEAR_BLACK = [1, 1, 1, 255];
/**
 * Opacity 1 lies under the sampler's limit of 24, so these pixels are not counted.
 */
const CLEAR = [255, 255, 255, 1];

/** One pixel wide. */
const column = (...rows: number[][]): PixelSource => ({
  width: 1,
  height: rows.length,
  read: (_x, y, _width, height) => rows.slice(y, y + height).flat(),
});

// In the first case red 200 and 206 both round to bucket 13, so they form one group of two against
// a single white. Their mean is (203, 0, 2), which is #cb0002.
test.each([
  ["the mean of the commonest group", column(WHITE, RED, [206, 0, 4, 255]), {}, "#cb0002"],
  ["the earlier of two equal groups", column(RED, WHITE), {}, "#c80000"],
  ["the band alone", column(WHITE, RED, RED, RED), { endRatio: 0.4 }, "#ffffff"],
  ["the last row for a band that starts at the foot", column(RED, RED, WHITE), { startRatio: 1 }, "#ffffff"],
  ["near-black, where the rest is almost clear", column(CLEAR, CLEAR, NEAR_BLACK), {}, "#010101"],
  ["nothing for a clear picture", column(CLEAR), {}, undefined],
])("the dominant colour is %s", (_case, picture, options, color) => {
  expect(dominantColor(picture, options)?.backgroundColor).toBe(color);
});

test("a band that cannot be read alone is taken from the whole picture", () => {
  const whole = column(RED, RED, WHITE);
  // With three rows, a start of 0.7 gives row 2, which this reader refuses. The sampler then reads
  // everything but still begins at row 2, which is white, hence the dark text.
  const read: PixelSource["read"] = (x, y, width, height) => (y === 0 ? whole.read(x, y, width, height) : null);
  expect(dominantColor({ ...whole, read }, { startRatio: 0.7 })).toMatchObject({ textColor: "#111827", isDark: false });
});

test("the text between two edges suits the lower one", () => {
  expect(edgeColors(column(WHITE, RED, NEAR_BLACK))).toMatchObject({
    topColor: "#ffffff",
    bottomColor: "#010101",
    textColor: "#FFFFFF",
  });
});

// #808080 has a brightness of exactly 128, and only a value above the threshold gets dark text.
// The hsl form is expected to count as unreadable, and so as dark.
test.each([
  ["#FFF", "dark"],
  ["rgba(250, 250, 250, 0.5)", "dark"],
  ["#808080", "light"],
  ["hsl(0 0% 100%)", "light"],
])("text on %s is %s", (color, text) => {
  expect(getReadableTextColor(color, "dark", "light")).toBe(text);
});
