import * as audio from "@testing/device/audio";
import { createIdlePlayer } from "@testing/device/idlePlayer";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { TalyxAudioPlayer } from "./TalyxAudioPlayer";

afterEach(() => jest.restoreAllMocks());

async function play(sources: string[]) {
  const playlist = { ...createIdlePlayer(), currentIndex: 0, next: jest.fn(), previous: jest.fn() };
  const open = jest.spyOn(audio, "useAudioPlaylist").mockReturnValue(playlist);
  const player = () => <TalyxAudioPlayer sources={sources} title="Respuesta" subtitle="Texto a voz" autoPlay />;
  render(player());
  // The icons load their font.
  await act(async () => {});
  return { playlist, open, redraw: () => screen.rerender(player()) };
}

const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));

test("several tracks are counted and stepped through, without starting over or losing the speed", async () => {
  const { playlist, open, redraw } = await play(["file:///a.mp3", "", "file:///b.mp3"]);
  expect(open).toHaveBeenCalledWith(expect.objectContaining({ sources: ["file:///a.mp3", "file:///b.mp3"] }));
  screen.getByText("Segmento 1 de 2");

  press("Velocidad 1x");
  press("Pista siguiente");
  expect([playlist.next.mock.calls.length, playlist.previous.mock.calls.length]).toEqual([1, 0]);
  playlist.currentIndex = 1;
  redraw();
  screen.getByText("Segmento 2 de 2");
  screen.getByText("2/2");

  press("Pista anterior");
  expect(playlist.previous).toHaveBeenCalledTimes(1);
  expect(playlist.play).toHaveBeenCalledTimes(1);
  expect(playlist.playbackRate).toBe(1.25);
});

test.each([
  [[], "0/0", 0],
  [["file:///a.mp3"], "1/1", 1],
])("the tracks %j read %s and cannot be stepped through", async (sources, counter, starts) => {
  const { playlist } = await play(sources);
  screen.getByText(counter);
  screen.getByText("Texto a voz");
  expect(screen.getAllByRole("button", { name: /^Pista/, disabled: true })).toHaveLength(2);
  expect(playlist.play).toHaveBeenCalledTimes(starts);
});
