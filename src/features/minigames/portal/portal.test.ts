/*
 * Pins down how a portal's settings are bounded, how colours are parsed, and how time runs back
 * and forth in a swinging vortex.
 */
import { hexToRgb, hexToRgba, readPortal, vortexTime } from "./portal";

test.each([
  [{ speed: "2", scale: 1.5, opacity: 0.5 }, [2, 1.5, 0.5]],
  [{ speed: 0.1, scale: 0.5, opacity: 0.1 }, [0.25, 0.7, 0.2]],
  [{ speed: 0, opacity: 3 }, [1, 1, 1]],
  [{ speed: "rápido", scale: {}, opacity: "Infinity" }, [1, 1, 1]],
])("holds the factors of %j within their bounds", (settings, expected) => {
  // A 0 counts as missing and becomes 1, while 0.1 is a real value and rises to the lower bound.
  const { speed, scale, opacity } = readPortal(settings, "");
  expect([speed, scale, opacity]).toEqual(expected);
});

test("reads short colours, and falls back to mint for the unreadable", () => {
  expect([hexToRgba("#0F0", 0.8), hexToRgba("green", 0.5)]).toEqual(["rgba(0,255,0,0.8)", "rgba(0,255,170,0.5)"]);
  expect([hexToRgb("ff0033"), hexToRgb("green")]).toEqual([
    [1, 0, 0.2],
    [0, 1, 0.66],
  ]);
});

test("a swinging vortex eases out to ten seconds and back", () => {
  // At 12.5 the second leg is a quarter done and mirrors 2.5: 10 - 1.5625 = 8.4375.
  expect([0, 2.5, 10, 12.5, 20].map((seconds) => vortexTime(seconds, true))).toEqual([0, 1.5625, 10, 8.4375, 0]);
});
