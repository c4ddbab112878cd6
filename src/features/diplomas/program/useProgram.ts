import { useIsFocused } from "expo-router";
import { useEffect } from "react";
import type { Program } from "@/backend/diplomas/programs";
import { useUser } from "@/session/UserContext";
import { useMaster } from "./MasterContext";

export type ProgramOutcome =
  { status: "loading" } | { status: "failed"; message: string } | { status: "ready"; program: Program };

/**
 * Loads the stack's program and the user's record of it into the context, whichever screen was reached first.
 * What the context says of the user's access holds only once the outcome is "ready".
 */
export function useProgram(): { outcome: ProgramOutcome; reload: () => void } {
  const master = useMaster();
  const { holdProgram, diplomadoViewedProduct: record } = master;
  const { loadingUserData } = useUser();
  const focused = useIsFocused();
  const loading = master.loading || record.loading;

  useEffect(() => {
    if (focused && loading) holdProgram();
  });

  const reload = () => {
    void master.fetchingDiplomado();
    void master.defineMastersViewedProduct();
  };

  const program = master.currentDiplomado;
  const message = program ? record.error : master.error;
  if (loading || (loadingUserData && master.userEmail === null)) return { outcome: { status: "loading" }, reload };
  if (message) return { outcome: { status: "failed", message }, reload };
  return { outcome: program ? { status: "ready", program } : { status: "loading" }, reload };
}
