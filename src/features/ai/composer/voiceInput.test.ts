import { normalizeMetering } from "./voiceInput";

test("the microphone's level", () => {
  const levels = [undefined, -160, -57, -40, -20, 0].map((decibels) => Number(normalizeMetering(decibels).toFixed(4)));
  expect(levels).toEqual([0, 0, 0, 0.3622, 0.7266, 1]);
});
