import type { AudioPlayer, AudioPlaylist } from "expo-audio";
import { tryPlayer } from "./tryPlayer";

/** Starts playback. When the system refuses, the player simply stays paused. */
export function playAudio(player: AudioPlayer | AudioPlaylist): void {
  tryPlayer(() => player.play());
}
