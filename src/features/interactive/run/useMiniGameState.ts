import { use, useEffect, useState } from "react";
import type { InteractiveGame } from "@/backend/games/gameCatalogue";
import { type PartnerIdentity, partnerReporter } from "@/backend/games/partnerEvents";
import { GameInFrontContext } from "@/features/interactive-kit/GameInFrontContext";
import { useStore } from "@/lib/store";
import { onBackground, onForeground } from "@/platform/appState";
import { buildInteractiveChapters } from "../chapters/buildChapters";
import { createPlayer, type Player } from "./createPlayer";

/** One play of one game by one user: mount it afresh for another. */
export function useMiniGameState(game: InteractiveGame, user: PartnerIdentity) {
  const [player] = useState(() => createPlayer(game.id, buildInteractiveChapters(game), partnerReporter(game, user)));
  const state = useStore(player);
  useEffect(() => void player.open(), [player]);
  usePlayClock(player);
  return { state, player };
}

/** Time behind another screen, or with the app put away, is no time of play. */
function usePlayClock(player: Player) {
  const inFront = use(GameInFrontContext);
  useEffect(() => {
    if (!inFront) return player.stopClock();
    let restart: (() => void) | undefined;
    const stopListening = [
      onBackground(() => {
        restart = player.stopClock();
      }),
      onForeground(() => {
        restart?.();
        restart = undefined;
      }),
    ];
    return () => {
      for (const stop of stopListening) stop();
      restart?.();
    };
  }, [inFront, player]);
}
