import { listOf, recordOf } from "@/lib/looseValues";
import { defineSlot } from "../../notebooks/slot";
import { missingFrom } from "../../storage/merging";
import { mergeSavedCaseLists, normalizePatientHistory } from "../../storage/patientRecords";
import type { PatientCaseSnapshot } from "./snapshot";

interface StoredCases {
  currentSession: PatientCaseSnapshot | null;
  savedCases: PatientCaseSnapshot[];
}

/** The case that was left open is forgotten when it is deleted from the list. */
export function withSavedCases({ currentSession, savedCases: before }: StoredCases, savedCases: PatientCaseSnapshot[]) {
  const isDeleted = missingFrom(before, savedCases).some(({ id }) => id === currentSession?.id);
  return { currentSession: isDeleted ? null : currentSession, savedCases };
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
  merge: ({ currentSession, savedCases }, read, seenIds) =>
    withSavedCases(
      { currentSession: currentSession ?? read.currentSession, savedCases },
      mergeSavedCaseLists(savedCases, read.savedCases, seenIds),
    ),
  cloud: {
    slot: "virtualPatient",
    delayMs: 3000,
    // The open case is remembered on each device, and not in the cloud.
    read: (json) => ({
      currentSession: null,
      savedCases: normalizePatientHistory(listOf(recordOf(json).savedCases).filter(hasId)),
    }),
    items: ({ savedCases }) => savedCases,
  },
});
