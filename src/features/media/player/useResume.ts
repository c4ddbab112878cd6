import type { VideoPlayer } from "expo-video";
import { useEffect, useEffectEvent, useState } from "react";
import { isKnownDuration, type PlaybackStatus, resumePosition, type Seconds } from "./playbackRules";
import { seekTo } from "./playerCommands";

/** Seeks each player to `time` once, as soon as it is ready. True until then. */
export function useResume(player: VideoPlayer, time: Seconds, videoLoaded?: (status: PlaybackStatus) => void): boolean {
  const [resumedPlayer, setResumedPlayer] = useState<VideoPlayer | null>(null);

  const resume = useEffectEvent(() => {
    const position = resumePosition(time, player.duration);
    if (position > 0) seekTo(player, position);
    videoLoaded?.({ durationMillis: player.duration * 1000, positionMillis: position * 1000 });
    setResumedPlayer(player);
  });

  useEffect(() => {
    let resumed = false;
    const attempt = (status: VideoPlayer["status"]) => {
      if (resumed || status !== "readyToPlay" || !isKnownDuration(player.duration)) return;
      resumed = true;
      resume();
    };
    const subscriptions = [
      // In a browser the event comes before the player's own field has changed.
      player.addListener("statusChange", ({ status }) => attempt(status)),
      player.addListener("sourceLoad", () => attempt(player.status)),
    ];
    attempt(player.status);
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [player]);

  return resumedPlayer !== player;
}
