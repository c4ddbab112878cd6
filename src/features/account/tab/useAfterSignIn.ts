import { router, useIsFocused } from "expo-router";
import { useEffect, useRef } from "react";
import { safeBack } from "@/navigation/safeBack";
import { useUser } from "@/session/UserContext";
import { type Arrival, type NextStop, nextStop } from "./nextStop";

function goTo(stop: NextStop) {
  if (stop === "stay") return;
  if (stop === "wizard") return router.push("/wizard");
  if (stop === "wizardInstead") return router.replace("/wizard");

  // The tab keeps its route, and must not send the user away again after a later sign-in.
  router.setParams({ fromScreen: undefined, feedScreen: undefined });
  if (stop !== "home") safeBack(router);
  if (stop !== "back") router.push("/(tabs)");
}

/**
 * Moves a signed-in user on, once for each change: whoever backs out of the wizard is not sent in again. A screen that
 * is covered waits, because a move would act on the one above it.
 */
export function useAfterSignIn(arrival: Arrival): void {
  const stop = nextStop(useUser(), arrival);
  const focused = useIsFocused();
  const taken = useRef<NextStop>("stay");

  useEffect(() => {
    if (stop === taken.current || (!focused && stop !== "stay")) return;
    taken.current = stop;
    goTo(stop);
  }, [stop, focused]);
}
