/*
 * Keeps a notebook's source files together with the stored list of sources and the selection. A
 * copy's name comes from the source's id and extension, so it can be found again from the record
 * alone. Loading the list runs this search for each source and replaces its stored address with
 * the result, or with null when no file is left.
 */
import { warn } from "@/lib/log";
import { readList } from "@/lib/looseValues";
import { copyFile, fileExists, readBytes, writeContent } from "@/platform/files/fileSystem";
import type { FileName, NotebookSpace } from "./notebookSpace";
import {
  getDocumentExtension,
  readDocument,
  readSelection,
  type SourceSelection,
  type TalyxDocument,
} from "./sourceRecords";

type SourceFile = Pick<TalyxDocument, "id" | "name" | "type">;

/**
 * Saving, finding and deleting all use this name, so a source's id and extension must stay the
 * same once its file is saved.
 */
const managedName = ({ id, name, type }: SourceFile): FileName => [id, getDocumentExtension(name, type)];

export const inaccessibleFile = (name: string) => new Error(`No se pudo acceder al archivo "${name}".`);

export function sourceStorage(space: NotebookSpace) {
  /** Copies a picked file into the notebook and gives the copy's address. */
  async function saveDocumentFile(source: SourceFile, uri: string): Promise<string> {
    const target = space.prepareFile("documents", managedName(source));
    try {
      await copyFile(uri, target);
    } catch {
      // Some document providers let a file be read but not copied.
      if (!fileExists(uri)) throw inaccessibleFile(source.name || source.id);
      // This way round holds the whole file in memory, so it comes second.
      writeContent(target, await readBytes(uri));
    }
    return target;
  }

  /** A stored address goes stale when the system moves the app's folder, so the file is looked for by its id first. */
  async function resolveStoredDocumentUri(source: TalyxDocument): Promise<string | null> {
    const managed = space.findFile("documents", managedName(source));
    if (managed) return managed;
    const { uri } = source;
    if (!uri || !fileExists(uri)) return null;
    try {
      // The slash at the end keeps a folder whose name merely begins alike from matching. A file
      // outside the folder is copied in now.
      return uri.startsWith(`${space.folderPath("documents")}/`) ? uri : await saveDocumentFile(source, uri);
    } catch (error) {
      warn("[sources] a file could not be copied into its notebook", { error });
      // The file was found to exist above, so its old address still serves when copying fails.
      return uri;
    }
  }

  return {
    saveDocumentFile,
    deleteDocumentFile: (source: SourceFile) => space.deleteFiles("documents", [managedName(source)]),

    saveDocuments: (documents: TalyxDocument[]) => space.writeJson("DOCUMENTS", documents),
    async loadDocuments(): Promise<TalyxDocument[]> {
      const documents = readList(await space.readJson("DOCUMENTS"), readDocument);
      return Promise.all(documents.map(async (source) => ({ ...source, uri: await resolveStoredDocumentUri(source) })));
    },

    saveSelectedDocs: (selection: SourceSelection) => space.writeJson("SELECTED_DOCS", selection),
    loadSelectedDocs: async () => readSelection(await space.readJson("SELECTED_DOCS")),
  };
}
