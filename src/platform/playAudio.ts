import type { AudioPlayer, AudioPlaylist } from "expo-audio";

/** Starts playback. When the system refuses, the player simply stays paused. */
export function playAudio(player: AudioPlayer | AudioPlaylist): void {
  try {
    player.play();
  } catch {
    // The player has been released: its screen is gone.
  }
}
