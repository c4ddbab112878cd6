/*
 * Decides whether a game may be opened, then loads it and hands it to the player. The session is
 * checked first, and a notice or waiting page stands in until there is an owner for the progress.
 * After that `GameLoader` makes the request and turns its outcome into a waiting page, the player,
 * or an error with a retry.
 */
import { useIsFocused } from "expo-router";
import { fetchInteractiveGame } from "@/backend/games/gameCatalogue";
import { getMiniGameErrorMessage } from "@/backend/games/gameErrors";
import { loadPartnerIdentity } from "@/backend/games/partnerEvents";
import { GameInFrontContext } from "@/features/interactive-kit/GameInFrontContext";
import { warn } from "@/lib/log";
import { SIGN_IN } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { useScreenOwner } from "@/session/screenOwner";
import { useUser } from "@/session/UserContext";
import { OzmiBlur } from "@/ui/SignInGate";
import { useRequest } from "@/ui/useRequest";
import { NoticePage } from "../NoticePage";
import { GamePlayer, PreparingPage } from "./GamePlayer";

/**
 * Runs in sequence, since the partner's identity is looked up from the loaded game. If either step
 * fails, the game does not open.
 */
async function loadGame(id: string | undefined) {
  try {
    const game = await fetchInteractiveGame(id);
    // Awaited inside the `try`, so that a rejection here is logged too.
    return { game, partner: await loadPartnerIdentity(game) };
  } catch (error) {
    warn("[InteractiveGameScreen] fetchInteractiveGame failed", { error });
    // Thrown again so that `useRequest` ends in its error outcome, which supplies the notice's
    // text and the retry.
    throw error;
  }
}

export function InteractiveGameScreen({ id }: { id: string | undefined }) {
  const navigate = useNavigate();
  const { userIsLogged, loadingUserData, profileStatus, reloadProfile } = useUser();
  const owner = useScreenOwner();
  const focused = useIsFocused();
  // The order of these checks matters. Someone whose profile is still loading, or could not be
  // read, has no owner yet either, and would be told to sign in if the last check came first. With
  // an owner, all three are skipped, even during a reload.
  if (!owner && loadingUserData) return <PreparingPage />;
  if (!owner && profileStatus === "unread") {
    return (
      <NoticePage
        title="No se pudo abrir"
        text="No pudimos cargar tu perfil."
        action={{ label: "Reintentar", onPress: reloadProfile }}
      />
    );
  }
  if (!owner) {
    return (
      <NoticePage
        title="Inicia sesión"
        text="Necesitas iniciar sesión para guardar tu progreso."
        action={{ label: "Iniciar sesión", onPress: () => navigate.open(SIGN_IN) }}
      />
    );
  }
  // The key mounts a fresh loader for another id, so one game's outcome is not shown under the
  // next.
  return (
    <>
      {!userIsLogged && <OzmiBlur />}
      <GameInFrontContext value={focused}>
        <GameLoader key={id} id={id} />
      </GameInFrontContext>
    </>
  );
}

/**
 * A component of its own, so that the request starts only after the checks above have passed.
 */
function GameLoader({ id }: { id: string | undefined }) {
  const { outcome, retry } = useRequest(() => loadGame(id));
  if (outcome.status === "loading") return <PreparingPage />;
  if (outcome.status === "loaded") return <GamePlayer {...outcome.value} />;
  return (
    <NoticePage
      title="No se pudo abrir"
      text={getMiniGameErrorMessage(outcome.error, "Juego no encontrado")}
      action={{ label: "Reintentar", onPress: retry }}
    />
  );
}
