import { type PropsWithChildren, useEffect } from "react";
import { ignore } from "@/lib/errors";
import { useStore } from "@/lib/store";
import { useNotebooks } from "../../notebooks/NotebookContext";
import { useSlot } from "../../notebooks/useSlot";
import { NO_CASE, type PatientActions, patientSession } from "./patientSession";
import { patientSlot } from "./patientSlot";
import { TalyxPatientContext } from "./TalyxPatientContext";

const WITHOUT_NOTEBOOK: PatientActions = {
  startCase: async () => null,
  sendPatientMessage: async () => {},
  receiveDictation: async () => null,
  revealExam: async () => null,
  submitDiagnosis: async () => null,
  viewSavedCase: ignore,
  deleteSavedCase: ignore,
  resetPatient: ignore,
  setStep: ignore,
  clearError: ignore,
};

export function TalyxPatientProvider({ children }: PropsWithChildren) {
  const { notebook } = useNotebooks();
  const session = notebook ? patientSession(notebook) : undefined;
  // Before the slot's own effect, so that a reply which is cut short here is among what the slot flushes.
  useEffect(() => session?.dropRequests, [session]);
  const { savedCases } = useSlot(patientSlot);
  const { open, ...progress } = useStore(session?.state, NO_CASE);

  const patient = {
    ...(session?.actions ?? WITHOUT_NOTEBOOK),
    ...progress,
    currentCase: open?.currentCase ?? null,
    chatHistory: open?.chatHistory ?? [],
    revealedExams: open?.revealedExams ?? [],
    feedback: open?.feedback ?? null,
    step: open?.step ?? "setup",
    savedCases,
  };
  return <TalyxPatientContext value={patient}>{children}</TalyxPatientContext>;
}
