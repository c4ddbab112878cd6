import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { HOME, SIGN_IN } from "@/navigation/routes";
import type { Navigate } from "@/navigation/useNavigate";
import { useNavigate } from "@/navigation/useNavigate";
import type { Session } from "@/session/UserContext";

/** Opens a game, or the list of games when there is none to open. The game is not remembered across a sign-in. */
export function openGame(
  id: string | undefined,
  { profileStatus }: Pick<Session, "profileStatus">,
  navigate: Navigate,
): void {
  playMiniGameHaptic("tap");
  if (profileStatus === "none") navigate.open(SIGN_IN);
  else navigate.open(id ? { pathname: "/aprendizaje-interactivo/[id]", params: { id } } : "/aprendizaje-interactivo");
}

/** Goes home. The tabs beneath are reused, where replacing the route would stack a second set on top of them. */
export function useExitExperience(): () => void {
  const navigate = useNavigate();
  return () => navigate.backTo(HOME);
}
