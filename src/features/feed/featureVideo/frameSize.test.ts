/*
 * One case for each limit in turn: window height, window width and fixed maximum.
 */
import { frameSize } from "./frameSize";

test.each([
  [390, 844, { width: 238, height: 516 }],
  [320, 1400, { width: 272, height: 589 }],
  [1024, 1366, { width: 300, height: 650 }],
])("a window of %i × %i frames the demo video at %j", (width, height, frame) => {
  expect(frameSize({ width, height })).toEqual(frame);
});
