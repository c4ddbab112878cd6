import { router } from "expo-router";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { pushSignIn } from "@/navigation/signInRoutes";

/** Opens a game, or the list of games when there is none to open. The game is not remembered across a sign-in. */
export function openGame(id: string | undefined, userIsLogged: boolean): void {
  playMiniGameHaptic("tap");
  if (!userIsLogged) pushSignIn();
  else router.push(id ? { pathname: "/aprendizaje-interactivo/[id]", params: { id } } : "/aprendizaje-interactivo");
}

/** Goes home. The tabs beneath are reused, where replacing the route would stack a second set on top of them. */
export function exitExperience(): void {
  router.dismissTo("/(tabs)");
}
