import type { VideoPlayer } from "expo-video";
import { pauseVideo } from "./playVideo";
import { tryPlayer } from "./tryPlayer";

interface Player {
  pause: () => void;
}

let heard: { player: Player; silence: () => void } | null = null;

/**
 * Pauses whatever was heard before this player. Sound goes on behind other screens, where a notification can open a
 * video over it.
 */
export function letBeHeard(player: Player, silence = () => player.pause()): void {
  const earlier = heard;
  heard = { player, silence };
  if (earlier && earlier.player !== player) tryPlayer(earlier.silence);
}

/** Paused in any other way, a video that has lost its stream would speak up again once that is back. */
export function letVideoBeHeard(player: VideoPlayer): void {
  if (!player.muted) letBeHeard(player, () => pauseVideo(player));
}
