import type { SourceSelection, TalyxDocument } from "../../storage/sourceRecords";

/** Sources of every status count. */
export const DOCUMENT_LIMIT = 5;

const TEXT_BUDGET = 24_000;
const LARGEST_SHARE = 6000;
const RESERVED_SHARE = 1200;
const CUT_MARKER = "\n[Contenido recortado por longitud]";
const SEPARATOR = "\n\n";

export const isReady = (source: TalyxDocument) => source.status === "ready";

const hasText = (source: TalyxDocument) => isReady(source) && /\S/.test(source.extractedText);

/** For views: the React Compiler takes `useAll` for a hook, and gives up on a component that reads it. */
export const usesAllSources = (selection: SourceSelection) => selection.useAll;

export const isChosen = ({ selectedIds, useAll }: SourceSelection, id: string) => useAll || selectedIds.includes(id);

export function findActiveDocuments(documents: TalyxDocument[], selection: SourceSelection) {
  return documents.filter((source) => hasText(source) && isChosen(selection, source.id));
}

/** The sources' texts under their names, cut so that a long one leaves room for those after it. */
export function buildSelectedDocumentContext(documents: TalyxDocument[]): string {
  const sources = documents.filter(hasText);
  const parts: string[] = [];
  let remaining = TEXT_BUDGET;
  for (const [index, { name, extractedText }] of sources.entries()) {
    const reserve = RESERVED_SHARE * (sources.length - index - 1);
    const share = sources.length === 1 ? remaining : Math.min(LARGEST_SHARE, remaining - reserve);
    const header = `--- ${name} ---\n`;
    const room = share - header.length;
    if (room <= 0) continue;
    const text = extractedText.trim();
    const part = header + text.slice(0, room) + (text.length > room ? CUT_MARKER : "");
    parts.push(part);
    remaining -= part.length + SEPARATOR.length;
  }
  return parts.join(SEPARATOR);
}

export function toggleSelection({ selectedIds, useAll }: SourceSelection, id: string): SourceSelection {
  if (useAll) return { selectedIds: [id], useAll: false };
  const others = selectedIds.filter((other) => other !== id);
  return { selectedIds: selectedIds.includes(id) ? others : [...others, id], useAll };
}

export const processingFallback = (name: string) => `No pudimos procesar "${name}". Inténtalo de nuevo.`;

/** For a list that has just been read: whatever extraction its sources were waiting for has ended with that run. */
export function failInterrupted(documents: TalyxDocument[]): TalyxDocument[] {
  return documents.map((source) =>
    source.status === "processing" ? { ...source, status: "error", error: processingFallback(source.name) } : source,
  );
}
