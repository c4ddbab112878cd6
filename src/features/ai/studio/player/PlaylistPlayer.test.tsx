/*
 * Renders TalyxAudioPlayer without `unified`, which selects PlaylistPlayer, against a mocked
 * playlist. The tests press buttons by their Spanish labels, emit status updates as the device
 * would, and then check both the calls made on the playlist and the texts on screen.
 */
import { createAudioPlaylist } from "@testing/device/audio";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { TalyxAudioPlayer } from "./TalyxAudioPlayer";

// `play` returns the first recorded result, so a playlist left from an earlier test would be
// handed out instead of the new one.
beforeEach(() => createAudioPlaylist.mockClear());

async function play(sources: string[]) {
  render(<TalyxAudioPlayer sources={sources} title="Respuesta" subtitle="Texto a voz" autoPlay />);
  // The icons load their font.
  await act(async () => {});
  return createAudioPlaylist.mock.results[0]?.value;
}

const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));

test("several tracks are counted and stepped through, without starting over or losing the speed", async () => {
  // The empty source in the middle is dropped before the playlist is made, so the count is 2 and
  // not 3.
  const playlist = await play(["file:///a.mp3", "", "file:///b.mp3"]);
  expect(createAudioPlaylist).toHaveBeenCalledWith(
    expect.objectContaining({ sources: ["file:///a.mp3", "file:///b.mp3"] }),
  );
  screen.getByText("Segmento 1 de 2");

  press("Velocidad 1x");
  press("Pista siguiente");
  expect([playlist.next.mock.calls.length, playlist.previous.mock.calls.length]).toEqual([1, 0]);
  act(() => playlist.emit("playlistStatusUpdate", { playing: true, currentIndex: 1, currentTime: 0, duration: 9 }));
  screen.getByText("Segmento 2 de 2");
  screen.getByText("2/2");

  press("Pista anterior");
  expect(playlist.previous).toHaveBeenCalledTimes(1);
  // Neither the new speed nor the status update may run the autoplay effect a second time.
  expect(playlist.play).toHaveBeenCalledTimes(1);
  expect(playlist.playbackRate).toBe(1.25);
});

test.each([
  [[], "0/0", 0],
  [["file:///a.mp3"], "1/1", 1],
])("the tracks %j read %s and cannot be stepped through", async (sources, counter, starts) => {
  const playlist = await play(sources);
  screen.getByText(counter);
  screen.getByText("Texto a voz");
  expect(screen.getAllByRole("button", { name: /^Pista/, disabled: true })).toHaveLength(2);
  expect(playlist.play).toHaveBeenCalledTimes(starts);
});
