/*
 * Gives the list of interactive games its route, which takes no parameters.
 */
import { InteractiveGamesScreen } from "@/features/interactive/list/InteractiveGamesScreen";

export default function InteractiveGames() {
  return <InteractiveGamesScreen />;
}
