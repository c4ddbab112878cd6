import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent } from "react";
import { onForeground } from "@/platform/appState";
import { ActiveScreenComponent } from "./dashboard/Dashboard";
import { HomeScreenComponent } from "./landing/ProgramLanding";
import { useMaster } from "./program/MasterContext";
import { ProgramFailure, ProgramSkeleton } from "./program/ProgramGate";
import { useProgram } from "./program/useProgram";

/** A program's first screen: its dashboard for an enrolled user, its landing page for anyone else. */
export function DiplomadoDetailScreen() {
  const { outcome, reload } = useProgram();
  const { userHasAccess, fetchingDiplomado, lookForDecision } = useMaster();
  const focused = useIsFocused();

  // A review may have ended since the stack last saw this program.
  const refresh = useEffectEvent(reload);
  useEffect(() => refresh(), []);

  // A phone may keep this screen open for days, while the office decides and the editors add lessons.
  const look = useEffectEvent(() => {
    void fetchingDiplomado();
    void lookForDecision();
  });
  useEffect(() => {
    if (!focused) return;
    look();
    return onForeground(look);
  }, [focused]);

  if (outcome.status === "loading") return <ProgramSkeleton />;
  if (outcome.status === "failed") return <ProgramFailure message={outcome.message} onRetry={reload} />;
  const { program } = outcome;
  return userHasAccess ? <ActiveScreenComponent program={program} /> : <HomeScreenComponent program={program} />;
}
