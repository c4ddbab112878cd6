import type { VideoPlayer } from "expo-video";

/** Starts playback. False when the system will only play after a touch, as browsers do. Never rejects. */
export async function playVideo(player: VideoPlayer): Promise<boolean> {
  try {
    player.play();
  } catch {
    // The player has been released: its screen is gone.
  }
  return true;
}

/** Gives the clean-up of a player whose view is mounted. On a phone the library frees the player itself. */
export function unloadOnClose(_player: VideoPlayer): (() => void) | undefined {
  return undefined;
}
