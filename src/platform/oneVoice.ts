import { tryPlayer } from "./tryPlayer";

interface Player {
  pause: () => void;
}

let heard: Player | null = null;

/**
 * Pauses whatever was heard before this player. Sound goes on behind other screens, where a notification can open a
 * video over it.
 */
export function letBeHeard(player: Player): void {
  const earlier = heard;
  heard = player;
  if (earlier && earlier !== player) tryPlayer(() => earlier.pause());
}
