import { recordOf } from "@/lib/looseValues";
import { defineSlot } from "../../notebooks/slot";
import { mergeSavedCaseLists, normalizePatientHistory } from "../../storage/patientRecords";
import type { PatientCaseSnapshot } from "./snapshot";

interface StoredCases {
  currentSession: PatientCaseSnapshot | null;
  savedCases: PatientCaseSnapshot[];
}

export const patientSlot = defineSlot<StoredCases>({
  empty: { currentSession: null, savedCases: [] },
  load: async (storage) => ({
    currentSession: await storage.loadPatientSession(),
    savedCases: await storage.loadPatientHistory(),
  }),
  save: (storage, { currentSession, savedCases }) =>
    Promise.all([
      currentSession ? storage.savePatientSession(currentSession) : storage.clearPatientSession(),
      storage.savePatientHistory(savedCases),
    ]),
  cloud: {
    slot: "virtualPatient",
    delayMs: 3000,
    isNeeded: () => true,
    // Which case is open is each device's own affair.
    restore: (held, stored) => ({
      ...held,
      savedCases: mergeSavedCaseLists(held.savedCases, normalizePatientHistory(recordOf(stored).savedCases)),
    }),
  },
});
