import { useRef, useState } from "react";
import { getUserNotes, type NoteEntry, readBody } from "@/backend/notes/savedNotes";
import type { UserNote } from "@/backend/notes/userNotes";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { usePagedList } from "@/ui/paging/usePagedList";

/** The user's notes, page by page, and the one that is shown under them. */
export function useMyNotes() {
  const list = usePagedList("notes", getUserNotes);
  const { openNote } = useModalNavigation();
  const [selectedId, setSelectedId] = useState<string | null>(null);
  const [readingIds, setReadingIds] = useState<string[]>([]);
  const reading = useRef(new Set<string>());
  const selectedNote = list.items.find(({ id }) => id === selectedId) ?? null;

  function setContent({ id, content }: Pick<UserNote, "id" | "content">) {
    if (content) list.setItems((notes) => notes.map((note) => (note.id === id ? { ...note, content } : note)));
  }

  /** The choice is made at once, so a body that arrives late fills its own note and displaces no other. */
  async function selectNote(note: NoteEntry) {
    setSelectedId(note.id);
    if (note.content || reading.current.has(note.id)) return;
    setReadingIds([...reading.current.add(note.id)]);
    setContent({ id: note.id, content: await readBody(note) });
    reading.current.delete(note.id);
    setReadingIds([...reading.current]);
  }

  function handleModalNoteSnapPress() {
    if (!selectedNote) return;
    const { id, content, productID, productType } = selectedNote;
    // The card offers to read the body again while it has none.
    if (!content) return void selectNote(selectedNote);
    openNote({
      productID,
      productType,
      title: content.title,
      // What the editor hands back knows nothing of the item or the cards: only its text is news.
      setNote: (saved) => setContent({ id, content: saved.content }),
    });
  }

  return {
    notes: list.items,
    loading: list.loading,
    hasMore: list.hasMore || list.failed,
    loadingNextNotes: list.loadingMore,
    loadUserNotes: list.hasMore ? list.loadMore : list.reload,
    selectedNote,
    loadingSelectedNote: selectedId !== null && readingIds.includes(selectedId),
    selectNote,
    handleModalNoteSnapPress,
  };
}

export type MyNotes = ReturnType<typeof useMyNotes>;
