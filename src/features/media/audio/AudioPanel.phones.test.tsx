/*
 * Mounts the panel on a test player, presses its buttons by their Spanish labels and checks what
 * reaches the player.
 */
import { lastVideoPlayer } from "@testing/device/video";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useVideo } from "@/platform/useVideo";
import { AudioPanel } from "./AudioPanel";

const Talk = () => <AudioPanel player={useVideo("https://cdn.example/a.m3u8")} />;

// Runs once paused and once playing, since a change of speed must leave that state alone.
test.each([false, true])("another speed keeps the pitch, and playing stays %s", async (playing) => {
  render(<Talk />);
  const player = lastVideoPlayer();
  await act(async () => playing && player.play());
  fireEvent.press(screen.getByRole("button", { name: "Velocidad 1x" }));
  fireEvent.press(screen.getByRole("radio", { name: "1.5x" }));
  expect(player).toMatchObject({ playbackRate: 1.5, preservesPitch: true, playing });
});

test("what has played to its end plays again from its start", async () => {
  render(<Talk />);
  const player = lastVideoPlayer();
  await act(async () => player.load(100));
  await act(async () => player.playToEnd());
  fireEvent.press(screen.getByRole("button", { name: "Reproducir" }));
  // Playing at the end has to bring the position back to 0 as well as start the player.
  expect(player).toMatchObject({ currentTime: 0, playing: true });
});
