import { createContext, use } from "react";
import type { PatientCase } from "@/backend/ai/patient/patientCase";
import type { PatientActions, PatientState } from "./patientSession";
import type { OpenCase, PatientCaseSnapshot } from "./snapshot";

/** The active notebook's simulator. A streaming reply's `content` stays empty until it ends: see `useMessageContent`. */
export interface TalyxPatient
  extends Pick<OpenCase, "chatHistory" | "revealedExams" | "feedback" | "step">,
    Omit<PatientState, "open">,
    PatientActions {
  currentCase: PatientCase | null;
  /** Latest update first. */
  savedCases: PatientCaseSnapshot[];
}

export const TalyxPatientContext = createContext<TalyxPatient | null>(null);

export function useTalyxPatient(): TalyxPatient {
  const patient = use(TalyxPatientContext);
  if (!patient) throw new Error("useTalyxPatient needs a TalyxPatientProvider above it");
  return patient;
}
