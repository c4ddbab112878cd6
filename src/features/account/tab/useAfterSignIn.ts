import { useIsFocused } from "expo-router";
import { useEffect, useRef } from "react";
import { HOME } from "@/navigation/routes";
import type { Navigate } from "@/navigation/useNavigate";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { type Arrival, type NextStop, nextStop } from "./nextStop";

function goTo(stop: NextStop, navigate: Navigate) {
  if (stop === "wizard") navigate.open("/wizard");
  else if (stop === "wizardInstead") navigate.replace("/wizard");
  else if (stop !== "stay") {
    // The tab keeps its route, and must not send the user away again after a later sign-in.
    navigate.setParams({ fromScreen: undefined, feedScreen: undefined });
    if (stop === "back") navigate.back();
    else navigate.backTo(HOME);
  }
}

/**
 * Moves a signed-in user on, once for each change: whoever backs out of the wizard is not sent in again. A screen that
 * is covered waits until it is in front.
 */
export function useAfterSignIn(arrival: Arrival): void {
  const navigate = useNavigate();
  const stop = nextStop(useUser(), arrival);
  const focused = useIsFocused();
  const taken = useRef<NextStop>("stay");

  useEffect(() => {
    if (stop === taken.current || (!focused && stop !== "stay")) return;
    taken.current = stop;
    goTo(stop, navigate);
  }, [stop, focused, navigate]);
}
