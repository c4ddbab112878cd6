import type { VideoPlayer } from "expo-video";
import { Platform } from "react-native";
import { letVideoBeHeard } from "@/platform/oneVoice";
import { pauseVideo, playVideo } from "@/platform/playVideo";
import { tryPlayer } from "@/platform/tryPlayer";
import { isKnownDuration, SKIP_SECONDS, type SkipDirection, TICK_MS } from "./playbackRules";

/** Answers a press on "play". A phone's player would stay at its end rather than start again. */
export function startPlaying(player: VideoPlayer): void {
  if (isAtEnd(player)) seekTo(player, 0);
  // One without a stream sends no event, and would speak up later over what is played meanwhile.
  letVideoBeHeard(player);
  void playVideo(player);
}

export const playOrPause = (player: VideoPlayer) => (player.playing ? pauseVideo : startPlaying)(player);

/** A browser gives up on a stream that is sought to its very end, so a seek stops this many seconds short of it. */
const END_MARGIN = Platform.OS === "web" ? 0.1 : 0;

export function seekTo(player: VideoPlayer, seconds: number): void {
  if (!Number.isFinite(seconds)) return;
  tryPlayer(() => {
    const last = player.duration - END_MARGIN;
    player.currentTime = last > 0 ? Math.min(seconds, last) : seconds;
  });
}

export function skip(player: VideoPlayer, direction: SkipDirection): void {
  tryPlayer(() => player.seekBy(direction === "forward" ? SKIP_SECONDS : -SKIP_SECONDS));
}

/** It comes to rest a little short of its length. */
export const isAtEnd = (player: VideoPlayer) =>
  isKnownDuration(player.duration) && player.duration - player.currentTime <= 1;

export function setRate(player: VideoPlayer, rate: number): void {
  tryPlayer(() => {
    const { playing } = player;
    player.playbackRate = rate;
    // To iOS, playing is having a rate.
    if (!playing) player.pause();
  });
}

/** Has the player send "timeUpdate" at each tick until the returned function is called. */
export function reportTime(player: VideoPlayer): () => void {
  const reportEvery = (seconds: number) =>
    tryPlayer(() => {
      player.timeUpdateEventInterval = seconds;
    });
  reportEvery(TICK_MS / 1000);
  return () => reportEvery(0);
}

/** Shows the now-playing notice until the returned function is called. Background play stays on. */
export function playInBackground(player: VideoPlayer): () => void {
  tryPlayer(() => {
    player.staysActiveInBackground = true;
    player.showNowPlayingNotification = true;
  });
  return () =>
    tryPlayer(() => {
      player.showNowPlayingNotification = false;
    });
}
