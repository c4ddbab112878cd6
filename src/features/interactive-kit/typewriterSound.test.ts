/*
 * Plays three clicks against a mocked clock, then releases the shared player and checks what
 * became of it.
 */
import { createAudioPlayer, endAudioSession } from "@testing/device/audio";
import { playTypewriterKeySound, releaseTypewriterKeySound } from "./typewriterSound";

test("clicks share one player and keep 70 ms apart, counted from the last one that played", async () => {
  const clock = jest.spyOn(Date, "now");
  // 1050 comes 50 ms after the first click and is dropped. 1080 plays because it is 80 ms after
  // 1000; counted from the dropped click it would be only 30.
  for (const time of [1000, 1050, 1080]) {
    clock.mockReturnValue(time);
    await playTypewriterKeySound();
  }
  releaseTypewriterKeySound();
  expect(createAudioPlayer).toHaveBeenCalledTimes(1);
  const player = createAudioPlayer.mock.results[0]?.value;
  expect(player.play).toHaveBeenCalledTimes(2);
  expect(player.released).toBe(true);
  expect(endAudioSession).not.toHaveBeenCalled();
});
