import { useEventListener } from "expo";
import type { VideoPlayer } from "expo-video";
import { useEffect } from "react";
import { isKnownDuration, type PlaybackStatus } from "./playbackRules";
import { reportTime } from "./playerCommands";

type Listener = (status: PlaybackStatus) => void;

function statusAt(player: VideoPlayer, seconds: number): PlaybackStatus {
  return { positionMillis: seconds * 1000, durationMillis: player.duration * 1000 };
}

/**
 * Follows a playing player twice a second while `active`, and hears of its end. The player keeps the time, because
 * Android stops the app's timers in the system's full screen, in picture-in-picture and with the screen off.
 */
export function usePlaybackEvents(player: VideoPlayer, active: boolean, on: { tick: Listener; end: Listener }): void {
  useEffect(() => (active ? reportTime(player) : undefined), [active, player]);
  useEventListener(player, "timeUpdate", ({ currentTime }) => {
    if (active && player.playing) on.tick(statusAt(player, currentTime));
  });
  useEventListener(player, "playToEnd", () => {
    // On Android a player without a source ends at once.
    if (isKnownDuration(player.duration)) on.end(statusAt(player, player.duration));
  });
}
