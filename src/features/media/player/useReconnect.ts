import type { VideoPlayer, VideoSource } from "expo-video";
import { useEffect, useEffectEvent } from "react";
import { onReachabilityChange } from "@/platform/network";
import { reloadVideo } from "@/platform/playVideo";
import { tryPlayer } from "@/platform/tryPlayer";

const RETRY_MS = 3000;

/**
 * A player gives up on its source when a single request stays without an answer, and then ignores "play". While
 * `active`, the source is loaded again until it goes on: from time to time, and when the network returns, since Android
 * stops the app's timers with the screen off and in the system's full screen.
 */
export function useReconnect(player: VideoPlayer, source: VideoSource, active = true): void {
  const reload = useEffectEvent(async () => {
    if (player.status === "error") await reloadVideo(player, source);
  });

  useEffect(() => {
    if (!active) return;
    const tryAgain = () => tryPlayer(() => reload());
    const stopListening = onReachabilityChange((online) => online && tryAgain());
    // A browser sends no event for the second failure in a row.
    const timer = setInterval(tryAgain, RETRY_MS);
    return () => {
      stopListening();
      clearInterval(timer);
    };
  }, [active]);
}
