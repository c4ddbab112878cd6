/*
 * Checks, on mocked audio players, that measuring and the keep-alive loop release what they open.
 * `open` lists the players not yet released, so each test can compare those created with those
 * still held.
 */
import { createAudioPlayer, endAudioSession } from "@testing/device/audio";
import { startKeepAlive, stopKeepAlive } from "../state/keepAlive";
import { measureDurations } from "./measureDurations";

const players = () => createAudioPlayer.mock.results.map(({ value }) => value);
const open = () => players().filter((player) => !player.released);

beforeEach(() => jest.clearAllMocks());
// A video or a dictation may be going on meanwhile.
afterEach(() => expect(endAudioSession).not.toHaveBeenCalled());

test("segments are measured four at a time, and nothing is left open or reported after a stop", () => {
  const report = jest.fn();
  const stop = measureDurations(["a", "", "b", "c", "d", "e", "f"], report);
  expect(players()).toHaveLength(4);

  // A loaded player that reports length 0 is not measured yet and keeps its place. Only the 9
  // releases it and starts the fifth.
  players()[1].emit("playbackStatusUpdate", { isLoaded: true, duration: 0 });
  players()[1].emit("playbackStatusUpdate", { isLoaded: true, duration: 9 });
  expect([players().length, open().length]).toEqual([5, 4]);

  stop();
  // An update after the stop must not reach the report: the 5 for "a" stays null.
  players()[0].emit("playbackStatusUpdate", { isLoaded: true, duration: 5 });
  expect(open()).toEqual([]);
  expect(report).toHaveBeenLastCalledWith([null, 0, 9, null, null, null, null]);
});

test("one silent loop plays until its last holder lets go", async () => {
  // A stop without a holder must not count against the two starts that follow.
  stopKeepAlive();
  await Promise.all([startKeepAlive(), startKeepAlive()]);
  stopKeepAlive();
  expect(players()).toHaveLength(1);
  expect(open()).toMatchObject([{ loop: true, volume: 0 }]);
  stopKeepAlive();
  expect(open()).toEqual([]);
});
