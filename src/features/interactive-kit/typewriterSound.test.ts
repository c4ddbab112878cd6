import { createAudioPlayer } from "expo-audio";
import { playTypewriterKeySound, releaseTypewriterKeySound } from "./typewriterSound";

const mockPlay = jest.fn();
jest.mock("expo-audio", () => ({
  setAudioModeAsync: async () => undefined,
  createAudioPlayer: jest.fn(() => ({ play: mockPlay, pause: jest.fn(), remove: jest.fn() })),
}));

test("clicks share one player and keep 70 ms apart, counted from the last one that played", async () => {
  const clock = jest.spyOn(Date, "now");
  for (const time of [1000, 1050, 1080]) {
    clock.mockReturnValue(time);
    await playTypewriterKeySound();
  }
  releaseTypewriterKeySound();
  expect(mockPlay).toHaveBeenCalledTimes(2);
  expect(createAudioPlayer).toHaveBeenCalledTimes(1);
});
