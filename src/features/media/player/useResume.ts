import type { VideoPlayer } from "expo-video";
import { useEffect, useEffectEvent, useState } from "react";
import { isKnownDuration, type PlaybackStatus, resumePosition, type Seconds } from "./playbackRules";
import { seekTo } from "./playerCommands";

export type ResumeProps = {
  /** Where to resume. Read once for each video, when it is ready. */
  time?: Seconds;
  /** Starts over when it was left near its end, or has become shorter since. */
  watchAgain?: boolean;
  videoLoaded?: (status: PlaybackStatus) => void;
};

/** Seeks each player to `time` once, as soon as it is ready. True until then. */
export function useResume(player: VideoPlayer, { time, watchAgain, videoLoaded }: ResumeProps): boolean {
  const [resumedPlayer, setResumedPlayer] = useState<VideoPlayer | null>(null);

  const resume = useEffectEvent(() => {
    const position = resumePosition(time, player.duration, watchAgain);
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
