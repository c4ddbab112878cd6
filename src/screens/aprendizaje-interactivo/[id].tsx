/*
 * Opens the player for the interactive game whose `id` is part of the path.
 */
import { InteractiveGameScreen } from "@/features/interactive/player/InteractiveGameScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function InteractiveGame() {
  return <InteractiveGameScreen id={useRouteParams<"/aprendizaje-interactivo/[id]">().id} />;
}
