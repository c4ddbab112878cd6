import { createContext, type PropsWithChildren, use, useLayoutEffect, useState } from "react";
import { ignore } from "@/lib/errors";
import { useStore } from "@/lib/store";
import { useScreenOwner } from "@/session/screenOwner";
import { forUser, type MasterState, NO_PROGRAM, standingOf } from "./masterState";
import { createMasterStore, type MasterOperations } from "./masterStore";

type Master = MasterState & ReturnType<typeof standingOf> & MasterOperations;

const doNothing = async () => {};

const MasterContext = createContext<Master>({
  ...NO_PROGRAM,
  ...standingOf(NO_PROGRAM),
  fetchingDiplomado: doNothing,
  defineMastersViewedProduct: doNothing,
  holdProgram: ignore,
  lookForDecision: doNothing,
  handleViewedProductChange: async () => "failed",
  updateCurrentUserLessonProgress: ignore,
  markDiplomadoFinished: ignore,
  selectModule: ignore,
  selectLesson: ignore,
});

/** What the screens of one program share. It loads nothing until a screen asks. */
export function MasterProvider({ programId, children }: PropsWithChildren<{ programId: string }>) {
  const email = useScreenOwner();
  const [store] = useState(() => createMasterStore(programId));
  // The store hears of a new user only after this render, which must not show the last one's standing.
  const state = forUser(useStore(store.state), email);

  // Ahead of the screens' own effects, which load the new user's record.
  useLayoutEffect(() => store.setUser(email), [store, email]);

  const master = { ...state, ...standingOf(state), ...store.operations, ...store.writesFor(state) };
  return <MasterContext value={master}>{children}</MasterContext>;
}

/** Outside a diploma stack there is no program, and the operations do nothing. */
export const useMaster = () => use(MasterContext);
