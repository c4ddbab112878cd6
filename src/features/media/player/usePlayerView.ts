import { useEventListener } from "expo";
import { useIsFocused } from "expo-router";
import type { VideoPlayer } from "expo-video";
import { useEffect, useEffectEvent, useState } from "react";
import { pauseVideo } from "@/platform/playVideo";

export type PlayerView = "thumbnail" | "video" | "preview";

/** Which view the player shows. Unless it plays as audio, it falls silent behind other screens and other views. */
export function usePlayerView(player: VideoPlayer, firstView: PlayerView, audioMode: boolean) {
  const focused = useIsFocused();
  const [view, setView] = useState(firstView);

  const leave = useEffectEvent((left: VideoPlayer) => {
    if (audioMode) return;
    pauseVideo(left);
    setView("thumbnail");
  });
  useEffect(() => {
    if (!focused) return;
    setView(firstView);
    return () => leave(player);
  }, [focused, player, firstView]);

  const silent = view !== "video" && !audioMode;
  useEffect(() => {
    if (silent && player.playing) pauseVideo(player);
  }, [silent, player]);
  useEventListener(player, "playingChange", ({ isPlaying }) => {
    if (silent && isPlaying) pauseVideo(player);
  });

  return [view, setView] as const;
}
