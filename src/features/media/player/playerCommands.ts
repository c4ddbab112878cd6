import type { VideoPlayer } from "expo-video";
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

export function seekTo(player: VideoPlayer, seconds: number): void {
  if (!Number.isFinite(seconds)) return;
  command(() => {
    player.currentTime = seconds;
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
