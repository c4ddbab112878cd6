/*
 * Checks that withAlpha replaces any opacity already in a colour and returns unreadable ones
 * unchanged, and that readableTextOn picks by luminance.
 */
import { readableTextOn, withAlpha } from "./colors";

test.each([
  ["#0fc", "rgba(0,255,204,0.5)"],
  ["#00FFD180", "rgba(0,255,209,0.5)"],
  ["rgba(0, 255, 209, 0.9)", "rgba(0,255,209,0.5)"],
  ["#12345", "#12345"],
  ["red", "red"],
])("%s at half opacity is %s", (color, expected) => {
  expect(withAlpha(color, 0.5)).toBe(expected);
});

// The second background comes to about 0.22, just over the 0.179 crossover.
test.each([
  ["rgb(0,255,209)", "#000000"],
  ["rgb(251,30,87)", "#000000"],
  ["rgba(0,0,0,0.7)", "#ffffff"],
])("text on %s is %s", (background, text) => {
  expect(readableTextOn(background)).toBe(text);
});
