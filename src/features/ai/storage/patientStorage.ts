/*
 * Stores the running case and the list of cases under two separate keys. Both are normalized when
 * written and again when read, so callers get complete entries whatever shape the store held.
 * Clearing the running case leaves the list alone.
 */
import type { NotebookSpace } from "./notebookSpace";
import { normalizePatientHistory, normalizePatientHistoryEntry, type PatientCaseEntry } from "./patientRecords";

export function patientStorage(space: NotebookSpace) {
  return {
    savePatientSession: (session: PatientCaseEntry) =>
      space.writeJson("PATIENT_SESSION", normalizePatientHistoryEntry(session)),
    /** Null when no case is running. */
    loadPatientSession: async () => normalizePatientHistoryEntry(await space.readJson("PATIENT_SESSION")),
    clearPatientSession: () => space.remove("PATIENT_SESSION"),

    savePatientHistory: (cases: PatientCaseEntry[]) =>
      space.writeJson("PATIENT_HISTORY", normalizePatientHistory(cases)),
    loadPatientHistory: async () => normalizePatientHistory(await space.readJson("PATIENT_HISTORY")),
  };
}
