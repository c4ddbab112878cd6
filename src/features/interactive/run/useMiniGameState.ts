import { useEffect, useState, useSyncExternalStore } from "react";
import type { InteractiveGame } from "@/backend/games/gameCatalogue";
import { type PartnerIdentity, partnerReporter } from "@/backend/games/partnerEvents";
import { buildInteractiveChapters } from "../chapters/buildChapters";
import { createPlayer } from "./createPlayer";

/** One play of one game by one user: mount it afresh for another. */
export function useMiniGameState(game: InteractiveGame, user: PartnerIdentity) {
  const [player] = useState(() => createPlayer(game.id, buildInteractiveChapters(game), partnerReporter(game, user)));
  const state = useSyncExternalStore(player.subscribe, player.getState);
  useEffect(() => void player.open(), [player]);
  return { state, player };
}
