import type { VideoPlayer } from "expo-video";
import { tryPlayer } from "./tryPlayer";

/** Starts playback. False when the system will only play after a touch, as browsers do. Never rejects. */
export async function playVideo(player: VideoPlayer): Promise<boolean> {
  tryPlayer(() => player.play());
  return true;
}

/** Gives the clean-up of a player whose view is mounted. On a phone the library frees the player itself. */
export function unloadOnClose(_player: VideoPlayer): (() => void) | undefined {
  return undefined;
}
