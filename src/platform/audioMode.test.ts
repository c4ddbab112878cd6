/*
 * Checks that the mode sent to the system is the sum of the uses held, and that one refusal does
 * not stop later changes. Each check reads the last call to the mocked setter.
 */
import { setAudioModeAsync } from "expo-audio";
import { holdAudioMode } from "./audioMode";

const setMode = jest.mocked(setAudioModeAsync);

test("one user of sound never takes away what another still needs", async () => {
  const job = holdAudioMode("background");
  const recording = holdAudioMode("recording");
  await recording.ready;
  expect(setMode.mock.lastCall).toMatchObject([{ allowsRecording: true, shouldPlayInBackground: true }]);

  recording.release();
  // `release` returns nothing to wait for. Changes go in turn, so once this later hold is ready
  // the released one's change has been made; "sound" itself adds nothing to the mode.
  await holdAudioMode("sound").ready;
  expect(setMode.mock.lastCall).toMatchObject([{ allowsRecording: false, shouldPlayInBackground: true }]);

  job.release();
  await holdAudioMode("sound").ready;
  expect(setMode.mock.lastCall).toMatchObject([{ playsInSilentMode: true, shouldPlayInBackground: false }]);
});

test("a refused change reaches its holder and does not block the next", async () => {
  // Only the next call is refused, so the hold after it must succeed.
  setMode.mockRejectedValueOnce(new Error("busy"));
  await expect(holdAudioMode("recording").ready).rejects.toThrow("busy");
  await holdAudioMode("exclusive").ready;
  expect(setMode.mock.lastCall).toMatchObject([{ interruptionMode: "doNotMix" }]);
});
