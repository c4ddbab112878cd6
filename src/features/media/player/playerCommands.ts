import type { VideoPlayer } from "expo-video";
import { Platform } from "react-native";
import { playVideo } from "@/platform/playVideo";
import { SKIP_SECONDS, type SkipDirection } from "./playbackRules";

/** A released player throws, and clean-ups run after the release. */
function command(run: () => void): void {
  try {
    run();
  } catch {
    // Nothing is playing any more.
  }
}

export const pause = (player: VideoPlayer) => command(() => player.pause());

export function playOrPause(player: VideoPlayer): void {
  if (player.playing) pause(player);
  else void playVideo(player);
}

/** A browser gives up on a stream that is sought to its very end, so a seek stops this many seconds short of it. */
export const END_MARGIN = Platform.OS === "web" ? 0.1 : 0;

export function seekTo(player: VideoPlayer, seconds: number): void {
  if (!Number.isFinite(seconds)) return;
  command(() => {
    const last = player.duration - END_MARGIN;
    player.currentTime = last > 0 ? Math.min(seconds, last) : seconds;
  });
}

export function skip(player: VideoPlayer, direction: SkipDirection): void {
  command(() => player.seekBy(direction === "forward" ? SKIP_SECONDS : -SKIP_SECONDS));
}

export function setRate(player: VideoPlayer, rate: number): void {
  command(() => {
    player.playbackRate = rate;
  });
}

/** Shows the now-playing notice until the returned function is called. Background play stays on. */
export function playInBackground(player: VideoPlayer): () => void {
  command(() => {
    player.staysActiveInBackground = true;
    player.showNowPlayingNotification = true;
  });
  return () =>
    command(() => {
      player.showNowPlayingNotification = false;
    });
}
