import type { VideoPlayer } from "expo-video";
import { useEffect, useEffectEvent } from "react";
import { TICK_MS } from "./playbackRules";
import { isAtEnd } from "./playerCommands";

/** A player also stands still for a moment at each start and seek. */
const STILL_TICKS = 3;

/** Neither waiting for the network nor at its end. */
const isPaused = (player: VideoPlayer) => !player.playing && player.status === "readyToPlay" && !isAtEnd(player);

/**
 * Notices that a video which is meant to play has been paused by the system: for a call, for another app's sound, or
 * because the app was left. No event tells that from buffering, and a start that is refused sends none at all.
 */
export function useSystemPause(player: VideoPlayer, meantToPlay: boolean, onPaused: () => void): void {
  const report = useEffectEvent(onPaused);
  useEffect(() => {
    if (!meantToPlay) return;
    let stillTicks = 0;
    const timer = setInterval(() => {
      stillTicks = isPaused(player) ? stillTicks + 1 : 0;
      if (stillTicks === STILL_TICKS) report();
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [player, meantToPlay]);
}
