/*
 * Drives debounce on fake timers, so each wait is exact.
 */
import { debounce } from "./debounce";

jest.useFakeTimers();

test("only the last call of a burst runs, once, unless it is cancelled", () => {
  const job = jest.fn();
  const save = debounce(job, 100);
  save("a");
  jest.advanceTimersByTime(99);
  save("b");
  // At 198 ms b has waited only 99, because its call restarted the timer.
  jest.advanceTimersByTime(99);
  expect(job).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);

  save("c");
  save.flush();
  save("d");
  save.cancel();
  save.flush();
  jest.runAllTimers();
  expect(job.mock.calls).toEqual([["b"], ["c"]]);
});
