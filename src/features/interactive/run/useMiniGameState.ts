import { useEffect, useState } from "react";
import type { InteractiveGame } from "@/backend/games/gameCatalogue";
import { type PartnerIdentity, partnerReporter } from "@/backend/games/partnerEvents";
import { useStore } from "@/lib/store";
import { buildInteractiveChapters } from "../chapters/buildChapters";
import { createPlayer } from "./createPlayer";

/** One play of one game by one user: mount it afresh for another. */
export function useMiniGameState(game: InteractiveGame, user: PartnerIdentity) {
  const [player] = useState(() => createPlayer(game.id, buildInteractiveChapters(game), partnerReporter(game, user)));
  const state = useStore(player);
  useEffect(() => void player.open(), [player]);
  return { state, player };
}
