import { getDiplomado } from "@/backend/diplomas/programs";
import type { UpdateViewedProductInput } from "@/backend/generated/types";
import { initViewedProductByUser, updateViewedProductByUser } from "@/backend/progress/viewedProducts";
import { createStore } from "@/lib/store";
import { forUser, type MasterState, NO_PROGRAM, standingOf } from "./masterState";
import { resumePointOf } from "./progressRecord";
import { createSelection } from "./selection";

const PROGRAM_ERROR = "Error al obtener los datos del diplomado.";
const RECORD_ERROR = "Error al obtener los datos del usuario.";

/** Stands for one stay with a program, or with a user in it. An answer that outlasts its stay is dropped. */
interface Stay {
  loadStarted?: boolean;
  /** Shared by all who ask meanwhile: two loads of a record at once would each create one. */
  runningLoad?: Promise<void>;
}

function loadOnce(stay: Stay, load: () => Promise<void>): Promise<void> {
  stay.loadStarted = true;
  stay.runningLoad ??= load().finally(() => {
    stay.runningLoad = undefined;
  });
  return stay.runningLoad;
}

/** The state of one diploma stack. Its operations keep their identity and always act on the latest state. */
export function createMasterStore() {
  const state = createStore(NO_PROGRAM);
  const change = (changes: Partial<MasterState>) => state.set({ ...state.get(), ...changes });
  const heldRecord = () => state.get().diplomadoViewedProduct.data;
  let program: Stay = {};
  let learner: Stay = {};

  function setUser(email: string | null) {
    if (email !== state.get().userEmail) learner = {};
    state.set(forUser(state.get(), email));
  }

  function turnTo(programId: string) {
    if (programId === state.get().programId) return;
    program = {};
    learner = {};
    state.set({ ...NO_PROGRAM, programId, userEmail: state.get().userEmail });
  }

  function changeRecord(changes: Partial<MasterState["diplomadoViewedProduct"]>, more?: Partial<MasterState>) {
    change({ diplomadoViewedProduct: { ...state.get().diplomadoViewedProduct, ...changes }, ...more });
  }

  function fetchingDiplomado(programId: string): Promise<void> {
    turnTo(programId);
    const stay = program;
    return loadOnce(stay, async () => {
      change({ loading: true });
      const currentDiplomado = await getDiplomado(programId);
      if (stay !== program) return;
      change({ loading: false, ...(currentDiplomado ? { currentDiplomado, error: null } : { error: PROGRAM_ERROR }) });
    });
  }

  /** Reads the user's record of the program, which is created on a first visit. */
  function defineMastersViewedProduct(programId: string): Promise<void> {
    turnTo(programId);
    const stay = learner;
    return loadOnce(stay, async () => {
      if (state.get().userEmail === null) return changeRecord({ loading: false });
      changeRecord({ loading: true }, { statusLoading: true });
      const data = await initViewedProductByUser(programId, "Master");
      if (stay !== learner) return;
      if (!data) return changeRecord({ loading: false, error: RECORD_ERROR }, { statusLoading: false });
      const continueLearning = data.currentLesson ? resumePointOf(data.currentLesson) : false;
      changeRecord({ data, loading: false, error: null }, { statusLoading: false, continueLearning });
    });
  }

  /** Starts whichever of the two loads has not run yet for this program and this user. */
  function holdProgram(programId: string) {
    turnTo(programId);
    if (!program.loadStarted) void fetchingDiplomado(programId);
    if (!learner.loadStarted) void defineMastersViewedProduct(programId);
  }

  /** Writes the application's status and tells whether it was stored. */
  async function handleViewedProductChange(
    status: string,
    fields: Pick<UpdateViewedProductInput, "files"> = {},
  ): Promise<boolean> {
    const stay = learner;
    const record = heldRecord();
    if (!record) return false;
    const { activeClass } = standingOf(state.get());
    const cohort = status === "applied" && activeClass && { classID: activeClass.id };
    change({ statusLoading: true });
    const { data } = await updateViewedProductByUser({ ...fields, ...cohort, id: record.id, status });
    if (stay === learner) changeRecord(data ? { data: { ...record, status } } : {}, { statusLoading: false });
    return data !== null;
  }

  /** Moves the resume point to a lesson. */
  async function updateCurrentUserLessonProgress(currentLessonID: string): Promise<void> {
    const stay = learner;
    const record = heldRecord();
    if (!record) return;
    const { data, error } = await updateViewedProductByUser({ id: record.id, currentLessonID });
    if (!data) return console.error("Error updating current user lesson:", error);
    if (stay === learner && data.currentLesson) change({ continueLearning: resumePointOf(data.currentLesson) });
  }

  async function markDiplomadoFinished(): Promise<void> {
    const stay = learner;
    const record = heldRecord();
    if (!record || record.finished) return;
    const { data, error } = await updateViewedProductByUser({ id: record.id, finished: true });
    if (!data) return console.error("Error marking diplomado as finished:", error);
    if (stay === learner) changeRecord({ data: { ...record, finished: true } });
  }

  const operations = {
    fetchingDiplomado,
    defineMastersViewedProduct,
    holdProgram,
    handleViewedProductChange,
    updateCurrentUserLessonProgress,
    markDiplomadoFinished,
    ...createSelection(state.get, change),
  };
  return { state, setUser, operations };
}

export type MasterOperations = ReturnType<typeof createMasterStore>["operations"];
