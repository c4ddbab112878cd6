/*
 * Pins how `stepWave` limits level and elapsed time.
 */
import { AT_REST, stepWave } from "./waveMotion";

test("the wave holds its level to 1, does not jump after a stall, and swells in place under reduced motion", () => {
  expect(stepWave(AT_REST, 1.7, 200, false)).toEqual(stepWave(AT_REST, 1, 50, false));
  // 1 - exp(-26 × 0.05) is about 0.727.
  expect(stepWave(AT_REST, 1, 50, true)).toMatchObject({ time: 0, reactive: expect.closeTo(0.727) });
});
