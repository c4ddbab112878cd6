import { getDiplomado } from "@/backend/diplomas/programs";
import {
  getViewedProductByUser,
  initViewedProductByUser,
  keepProgress,
  updateViewedProductByUser,
  type ViewedProduct,
} from "@/backend/progress/viewedProducts";
import { laterOf } from "@/lib/lists";
import { createStore } from "@/lib/store";
import { lessonOrder } from "./lessonOrder";
import { forUser, type MasterState, NO_PROGRAM, standingOf } from "./masterState";
import { createSelection } from "./selection";

const PROGRAM_ERROR = "Error al obtener los datos del diplomado.";
const RECORD_ERROR = "Error al obtener los datos del usuario.";

/** The statuses that the app writes, each with the one that it may replace. */
const STEP_BEFORE = { applied: "", joined: "", pending: "documents" };

/** "overtaken" by a status that the office has set. */
export type StatusChange = "stored" | "overtaken" | "failed";

/** One of the store's two loads. */
interface Load {
  started?: boolean;
  /** Shared by all who ask meanwhile, so that one visit counts once. */
  running?: Promise<void>;
}

function runShared(load: Load, task: () => Promise<void>): Promise<void> {
  load.started = true;
  load.running ??= task().finally(() => {
    load.running = undefined;
  });
  return load.running;
}

/** The state of one program's stack. Its `operations` keep their identity and always act on the latest state. */
export function createMasterStore(programId: string) {
  const state = createStore<MasterState>({ ...NO_PROGRAM, programId });
  const programLoad: Load = {};
  /** Replaced when the user changes: its late answer is then dropped. */
  let recordLoad: Load = {};

  function setUser(email: string | null) {
    if (email !== state.get().userEmail) recordLoad = {};
    state.set(forUser(state.get(), email));
  }

  function changeRecord(changes: Partial<MasterState["diplomadoViewedProduct"]>, more?: Partial<MasterState>) {
    state.merge({ diplomadoViewedProduct: { ...state.get().diplomadoViewedProduct, ...changes }, ...more });
  }

  /** Loads the program, or refreshes it behind what is shown. */
  function fetchingDiplomado(): Promise<void> {
    return runShared(programLoad, async () => {
      const held = state.get().currentDiplomado;
      state.merge({ loading: !held });
      const read = await getDiplomado(programId);
      // What the user has chosen on a screen stays with an unchanged program.
      const currentDiplomado = read && JSON.stringify(read) !== JSON.stringify(held) ? read : held;
      state.merge({ loading: false, currentDiplomado, error: read ? null : PROGRAM_ERROR });
    });
  }

  /**
   * Reads the user's record of the program, which is created on a first visit, or refreshes it behind what is shown:
   * a lesson with the user's unsent answers may lie beneath the screen that asks.
   */
  function defineMastersViewedProduct(): Promise<void> {
    const load = recordLoad;
    return runShared(load, async () => {
      if (state.get().userEmail === null) return changeRecord({ loading: false });
      const held = state.get().diplomadoViewedProduct.data;
      changeRecord({ loading: !held }, { statusLoading: true });
      // A link can name any id, and a record made for another kind of item would be taken for that item's own.
      await programLoad.running;
      if (load !== recordLoad) return;
      const data = state.get().currentDiplomado && (await initViewedProductByUser(programId, "Master"));
      if (load !== recordLoad) return;
      if (!data) return changeRecord({ loading: false, error: held ? null : RECORD_ERROR }, { statusLoading: false });
      changeRecord({ data, loading: false, error: null }, { statusLoading: false });
    });
  }

  /** Starts whichever of the two loads has not run yet, the record's for this user. */
  function holdProgram() {
    if (!programLoad.started) void fetchingDiplomado();
    if (!recordLoad.started) void defineMastersViewedProduct();
  }

  /**
   * The writes to the record that a screen was drawn with. A caller may wait long before it writes, for an upload say,
   * and the stack may hold another user's by then.
   */
  function writesFor(drawn: MasterState) {
    const record = drawn.diplomadoViewedProduct.data;

    /** Shows the effect of a write, unless another record is held by now. */
    function show(fields: Partial<ViewedProduct>, more?: Partial<MasterState>) {
      const held = state.get().diplomadoViewedProduct.data;
      if (held && held.id === record?.id) changeRecord({ data: { ...held, ...fields } }, more);
    }

    /** Shows what has changed elsewhere: an applicant's status, or a student's class, its dates and the resume point. */
    async function lookForDecision(): Promise<void> {
      const listed = record && (await getViewedProductByUser(record.productID));
      if (!listed) return;
      try {
        // A list may not show the latest status yet.
        const { status } = await updateViewedProductByUser(listed.id, () => null);
        const { currentDiplomado, diplomadoViewedProduct: held } = state.get();
        const order = lessonOrder(currentDiplomado?.modules.items);
        const currentLessonID = laterOf(order, held.data?.currentLessonID, listed.currentLessonID);
        show({ ...listed, status, currentLessonID });
      } catch {
        // The next look may reach the backend.
      }
    }

    return {
      lookForDecision,

      /** Takes the application a step on, unless the office has done so since, which is shown then. */
      async handleViewedProductChange(
        status: keyof typeof STEP_BEFORE,
        fields: Partial<Pick<ViewedProduct, "files">> = {},
      ): Promise<StatusChange> {
        if (!record) return "failed";
        const { activeClass } = standingOf(drawn);
        const cohort = status === "applied" && activeClass ? { classID: activeClass.id } : {};
        show({}, { statusLoading: true });
        try {
          const { status: current } = await updateViewedProductByUser(record.id, (stored) => {
            // An earlier try was stored and its answer lost. The user may have chosen other files since.
            if (stored.status === status) return { ...fields, status };
            return (stored.status ?? "") === STEP_BEFORE[status] ? { ...fields, ...cohort, status } : null;
          });
          show({ status: current }, { statusLoading: false });
          if (current === status) return "stored";
          await lookForDecision();
          return "overtaken";
        } catch {
          show({}, { statusLoading: false });
          return "failed";
        }
      },

      /** Moves the resume point on to a lesson, and never back. */
      updateCurrentUserLessonProgress(lessonId: string): void {
        if (!record) return;
        const held = state.get().diplomadoViewedProduct.data;
        const { currentLessonID: reached } = held?.id === record.id ? held : record;
        const order = lessonOrder(drawn.currentDiplomado?.modules.items);
        const currentLessonID = laterOf(order, reached, lessonId);
        if (currentLessonID === reached) return;
        show({ currentLessonID });
        keepProgress({ id: record.id, currentLessonID, lessonOrder: order });
      },

      markDiplomadoFinished(): void {
        if (!record || record.finished) return;
        keepProgress({ id: record.id, finished: true });
        show({ finished: true });
      },
    };
  }

  const operations = {
    fetchingDiplomado,
    defineMastersViewedProduct,
    holdProgram,
    ...createSelection(state.get, state.merge),
  };
  return { state, setUser, operations, writesFor };
}

type MasterStore = ReturnType<typeof createMasterStore>;

export type MasterOperations = MasterStore["operations"] & ReturnType<MasterStore["writesFor"]>;
