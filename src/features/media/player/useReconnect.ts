import type { VideoPlayer, VideoSource } from "expo-video";
import { useEffect, useEffectEvent } from "react";
import { reloadVideo } from "@/platform/playVideo";
import { tryPlayer } from "@/platform/tryPlayer";

const RETRY_MS = 3000;

/**
 * A player gives up on its source when a single request stays without an answer, and then ignores "play". While
 * `active`, the source is loaded again until it goes on.
 */
export function useReconnect(player: VideoPlayer, source: VideoSource, active = true): void {
  const reload = useEffectEvent(async () => {
    if (player.status === "error") await reloadVideo(player, source);
  });

  useEffect(() => {
    if (!active) return;
    // A browser sends no event for the second failure in a row.
    const timer = setInterval(() => tryPlayer(() => reload()), RETRY_MS);
    return () => clearInterval(timer);
  }, [active]);
}
