import type { ContentSlot } from "@/backend/notebooks/contentSlots";
import { ignore } from "@/lib/errors";
import { recordOf } from "@/lib/looseValues";
import { keyValueStore } from "@/platform/keyValueStore";
import { mergeSavedCaseLists, normalizePatientHistory } from "../storage/patientRecords";
import type { Notebook } from "./notebook";

const UPLOADED = "ozmi_cloud_migrated";

/** Starts the uploads and waits for none of them. */
async function uploadContent({ storage, cloud }: Notebook): Promise<void> {
  async function upload<Value>(slot: ContentSlot, load: Promise<Value>, items: (value: Value) => unknown[]) {
    const value = await load.catch(() => null);
    if (value && items(value).length > 0) void cloud.syncContentToCloud(slot, value);
  }
  const all = (list: unknown[]) => list;

  await upload("chat", storage.loadChatState(), (chat) => chat.messages);
  await upload("documents", storage.loadDocuments(), all);
  await upload("selectedDocs", storage.loadSelectedDocs(), (selection) => selection.selectedIds);
  await upload("flashcards", storage.loadFlashcards(), all);
  await upload("podcasts", storage.loadPodcasts(), all);
  await upload("infographics", storage.loadInfographics(), all);

  const currentSession = await storage.loadPatientSession().catch(() => null);
  const savedCases = await storage.loadPatientHistory().catch(() => []);
  if (!currentSession && savedCases.length === 0) return;
  // The cloud may hold cases from another device, which this one only merges in when it opens the notebook.
  void cloud.changeContent("virtualPatient", (stored) => ({
    currentSession,
    savedCases: mergeSavedCaseLists(savedCases, normalizePatientHistory(recordOf(stored).savedCases)),
  }));
}

/** Copies what the device holds to the cloud, once after each start or sign-in: it makes up for writes that failed. */
export async function uploadOnce(notebooks: Notebook[], isCancelled: () => boolean): Promise<void> {
  if ((await keyValueStore.getItem(UPLOADED)) === "1") return;
  for (const notebook of notebooks) {
    if (isCancelled()) return;
    await uploadContent(notebook);
  }
  if (!isCancelled()) await keyValueStore.setItem(UPLOADED, "1");
}

export function forgetUpload(): void {
  keyValueStore.removeItem(UPLOADED).catch(ignore);
}
