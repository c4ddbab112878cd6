import { parseJson } from "@/lib/json";
import { isSafeSegment, safeSegment } from "@/lib/safePath";
import { documentDirectory, ensureDirectory, fileExists, removeEntry } from "@/platform/files/fileSystem";
import { keyValueStore } from "@/platform/keyValueStore";

const BASE_KEYS = {
  CHAT_MESSAGES: "talyx_chat_messages",
  CHAT_HISTORY: "talyx_chat_history",
  CHAT_MESSAGE_DATA: "talyx_chat_message_data",
  CHAT_ACTIVE_THREAD: "talyx_chat_active_thread",
  CHAT_THREADS: "talyx_chat_threads",
  DOCUMENTS: "talyx_documents",
  SELECTED_DOCS: "talyx_selected_docs",
  FLASHCARDS: "talyx_flashcards",
  PODCASTS: "talyx_podcasts",
  INFOGRAPHICS: "talyx_infographics",
  PATIENT_SESSION: "talyx_patient_session",
  PATIENT_HISTORY: "talyx_patient_history",
  UNSENT_chat: "talyx_unsent_chat",
  UNSENT_documents: "talyx_unsent_documents",
  UNSENT_selectedDocs: "talyx_unsent_selected_docs",
  UNSENT_flashcards: "talyx_unsent_flashcards",
  UNSENT_podcasts: "talyx_unsent_podcasts",
  UNSENT_infographics: "talyx_unsent_infographics",
  UNSENT_virtualPatient: "talyx_unsent_patient",
  // Nothing writes it any more, but earlier versions did.
  PANEL_PREFS: "talyx_panel_prefs",
};

const FOLDERS = { documents: "documents", images: "images", podcasts: "audio/podcasts", tts: "audio/tts" };

type Entry = keyof typeof BASE_KEYS;
type Folder = keyof typeof FOLDERS;

/** A file name in pieces: its ids, which are joined with "_", and last its extension. */
export type FileName = [...ids: string[], extension: string];

export type NotebookSpace = ReturnType<typeof createNotebookSpace>;

/** The keys and folders of one notebook. Ids come from the AI service and the cloud, so each is checked before use. */
export function createNotebookSpace(notebookId: string) {
  let deleted = false;

  const keyOf = (base: string) => `${base}_nb_${notebookId}`;
  const key = (entry: Entry) => keyOf(BASE_KEYS[entry]);
  const getNotebookDir = () => `${documentDirectory}talyx/${safeSegment(notebookId)}`;
  const folderPath = (folder: Folder) => `${getNotebookDir()}/${FOLDERS[folder]}`;

  function filePath(folder: Folder, name: FileName): string {
    const pieces = name.map(safeSegment);
    return `${folderPath(folder)}/${pieces.slice(0, -1).join("_")}.${pieces.at(-1)}`;
  }

  /** The file's path when it exists. */
  function findFile(folder: Folder, name: FileName): string | null {
    if (![notebookId, ...name].every(isSafeSegment)) return null;
    const path = filePath(folder, name);
    return fileExists(path) ? path : null;
  }

  async function writeTexts(texts: [Entry, string][]): Promise<void> {
    if (!deleted) await keyValueStore.multiSet(texts.map(([entry, text]) => [key(entry), text]));
  }

  return {
    isDeleted: () => deleted,

    async readTexts(entries: Entry[]): Promise<(string | null)[]> {
      return (await keyValueStore.multiGet(entries.map(key))).map(([, text]) => text);
    },
    /** Undefined when nothing usable is stored. Rejects when the store could not be read. */
    readJson: async (entry: Entry): Promise<unknown> => parseJson(await keyValueStore.getItem(key(entry))),
    writeTexts,
    writeJson: (entry: Entry, value: unknown) => writeTexts([[entry, JSON.stringify(value)]]),
    remove: (entry: Entry) => keyValueStore.removeItem(key(entry)),

    folderPath,
    findFile,
    /** The path for a file about to be written, with its folder in place. */
    prepareFile(folder: Folder, name: FileName): string {
      if (deleted) throw new Error("El cuaderno fue eliminado.");
      const path = filePath(folder, name);
      ensureDirectory(folderPath(folder));
      return path;
    },
    deleteFiles(folder: Folder, names: FileName[]): void {
      for (const name of names) {
        const path = findFile(folder, name);
        if (path) removeEntry(path);
      }
    },

    /** From here on nothing is written, so that work still under way cannot bring the notebook back. */
    async clearNotebookData(): Promise<void> {
      deleted = true;
      try {
        // A notebook with any other id never had a folder. It goes first: without free space the store refuses the rest.
        if (isSafeSegment(notebookId)) removeEntry(getNotebookDir());
        await keyValueStore.multiRemove(Object.values(BASE_KEYS).map(keyOf));
      } catch (error) {
        deleted = false;
        throw error;
      }
    },
  };
}
