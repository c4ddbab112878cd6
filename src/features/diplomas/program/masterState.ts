import type { Program, ProgramModule } from "@/backend/diplomas/programs";
import type { ViewedProduct } from "@/backend/progress/viewedProducts";
import { isEnrolled } from "./progressRecord";

interface ProgramState {
  programId: string | null;
  currentDiplomado: Program | null;
  /** True until the first load of the program has ended, and during any other. */
  loading: boolean;
  /** Of the latest load. A program that was read before it is still shown. */
  error: string | null;
}

/** All that belongs to one user in one program. */
interface LearnerState {
  diplomadoViewedProduct: { data: ViewedProduct | null; loading: boolean; error: string | null };
  /** The record is being read, or its status written. */
  statusLoading: boolean;
  currentModule: ProgramModule | null;
}

export type MasterState = ProgramState & LearnerState & { userEmail: string | null };

const NO_LEARNER: LearnerState = {
  diplomadoViewedProduct: { data: null, loading: true, error: null },
  statusLoading: false,
  currentModule: null,
};

export const NO_PROGRAM: MasterState = {
  ...NO_LEARNER,
  userEmail: null,
  programId: null,
  currentDiplomado: null,
  loading: true,
  error: null,
};

export function forUser(state: MasterState, userEmail: string | null): MasterState {
  return userEmail === state.userEmail ? state : { ...state, ...NO_LEARNER, userEmail };
}

/** Worked out from the record and never stored, so that none of it can outlive the record. */
export function standingOf({ currentDiplomado, diplomadoViewedProduct: { data: record } }: MasterState) {
  const applicationStatus = record?.status ?? "";
  const classes = record?.class ?? null;
  return {
    applicationStatus,
    userHasAccess: isEnrolled(applicationStatus),
    /** The resume point: the lesson that the user goes on with. What follows it is locked. */
    continueLearning: record?.currentLessonID ?? null,
    classes,
    /** The class that an application is made for. */
    activeClass: classes ?? currentDiplomado?.classes.items[0] ?? null,
  };
}
