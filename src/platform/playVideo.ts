import type { VideoPlayer, VideoSource, VideoView } from "expo-video";
import { Platform } from "react-native";
import { ignore } from "@/lib/errors";
import { tryPlayer } from "./tryPlayer";

/** The players that are to play as soon as they can. iOS forgets it with a source that fails. */
const started = new WeakSet<VideoPlayer>();

/** Starts playback. False when the system will only play after a touch, as browsers do. Never rejects. */
export async function playVideo(player: VideoPlayer): Promise<boolean> {
  started.add(player);
  tryPlayer(() => player.play());
  return true;
}

/** It stays paused when its source has to be loaded again. One that waits for the network tells nobody of its pause. */
export function pauseVideo(player: VideoPlayer): void {
  started.delete(player);
  tryPlayer(() => player.pause());
}

/** Loads the source of a player that has given up on it once more, and goes on from where it stopped. */
export async function reloadVideo(player: VideoPlayer, source: VideoSource): Promise<void> {
  const { currentTime } = player;
  await player.replaceAsync(source);
  if (currentTime > 0) player.currentTime = currentTime;
  if (started.has(player)) player.play();
}

/**
 * Leaves Android's own full screen, which would go on showing a player after it has been freed. Only a player's event can
 * ask for it: the app's timers stand still there. iOS hands the full screen to the next player.
 */
export async function leaveFullScreen(view: VideoView | null): Promise<void> {
  if (Platform.OS === "android") await view?.exitFullscreen().catch(ignore);
}

/** Looks after a player whose view is mounted, until the returned function is called. */
export function followPlayer(player: VideoPlayer): () => void {
  const subscription = player.addListener("playingChange", ({ isPlaying }) => {
    if (isPlaying) started.add(player);
    // One that waits for the network has stopped too, and is still to play.
    else if (player.status === "readyToPlay") started.delete(player);
  });
  return () => subscription.remove();
}
