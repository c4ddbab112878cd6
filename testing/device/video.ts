import { useState } from "react";
import { createIdlePlayer } from "./idlePlayer";

export const VideoView = "VideoView";
export const createVideoPlayer = jest.fn(createIdlePlayer);

export function useVideoPlayer(_source: unknown, setup?: (player: ReturnType<typeof createIdlePlayer>) => void) {
  const [player] = useState(() => {
    const created = createVideoPlayer();
    setup?.(created);
    return created;
  });
  return player;
}
