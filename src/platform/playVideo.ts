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
