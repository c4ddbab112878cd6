import type { VideoPlayer, VideoSource } from "expo-video";
import { useEffect, useEffectEvent } from "react";
import { Platform } from "react-native";
import { tryPlayer } from "@/platform/tryPlayer";
import { seekTo } from "./playerCommands";

const RETRY_MS = 3000;

/**
 * iOS waits for a network that has gone. Android gives up after a few seconds and then ignores "play", so while `active`
 * its source is loaded again until it goes on from where it stopped. It remembers by itself whether it was playing.
 */
export function useReconnect(player: VideoPlayer, source: VideoSource, active: boolean): void {
  const reload = useEffectEvent(async () => {
    const position = player.currentTime;
    await player.replaceAsync(source);
    seekTo(player, position);
  });

  useEffect(() => {
    if (!active || Platform.OS !== "android") return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const follow = ({ status }: Pick<VideoPlayer, "status">) => {
      clearTimeout(timer);
      if (status === "error") timer = setTimeout(() => tryPlayer(() => reload()), RETRY_MS);
    };
    follow(player);
    const subscription = player.addListener("statusChange", follow);
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [player, active]);
}
