import { listOf, recordOf } from "@/lib/looseValues";
import { defineSlot } from "../../notebooks/slot";
import { mergeSavedCaseLists, normalizePatientHistory } from "../../storage/patientRecords";
import type { PatientCaseSnapshot } from "./snapshot";

interface StoredCases {
  currentSession: PatientCaseSnapshot | null;
  savedCases: PatientCaseSnapshot[];
}

/** An entry without one would be given a new id at every read, and could be neither merged nor deleted. */
const hasId = (entry: unknown) => recordOf(entry).sessionId || recordOf(entry).id;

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
  merge: (held, read) => ({
    currentSession: held.currentSession ?? read.currentSession,
    savedCases: mergeSavedCaseLists(held.savedCases, read.savedCases),
  }),
  without: ({ currentSession, savedCases }, ids) => ({
    currentSession: currentSession && ids.includes(currentSession.id) ? null : currentSession,
    savedCases: savedCases.filter(({ id }) => !ids.includes(id)),
  }),
  cloud: {
    slot: "virtualPatient",
    delayMs: 3000,
    isEmpty: ({ currentSession, savedCases }) => !currentSession && savedCases.length === 0,
    isAlwaysRead: true,
    // The open case is remembered on each device, and not in the cloud.
    read: (json) => ({
      currentSession: null,
      savedCases: normalizePatientHistory(listOf(recordOf(json).savedCases).filter(hasId)),
    }),
  },
});
