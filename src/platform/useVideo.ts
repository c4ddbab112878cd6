import { useEventListener } from "expo";
import { useVideoPlayer, type VideoPlayer, type VideoSource } from "expo-video";
import { useEffect } from "react";
import { letVideoBeHeard } from "./oneVoice";
import { followPlayer } from "./playVideo";

/** A player for `source` that behaves alike on every system. Its `VideoView` must be mounted along with it. */
export function useVideo(source: VideoSource, setup?: (player: VideoPlayer) => void): VideoPlayer {
  const player = useVideoPlayer(source, (created) => {
    // Whatever the library documents, Android raises the pitch with the speed, and iOS stops the user's music even for
    // a muted video.
    created.preservesPitch = true;
    created.audioMixingMode = "auto";
    setup?.(created);
  });
  useEffect(() => followPlayer(player), [player]);
  useEventListener(player, "playingChange", ({ isPlaying }) => {
    if (isPlaying) letVideoBeHeard(player);
  });
  return player;
}
