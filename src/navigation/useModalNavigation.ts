import type { UserNote } from "@/backend/notes/userNotes";
import { useModalCallbacks } from "./ModalContext";
import { openModal } from "./modalRoutes";

type NoteRequest = {
  note: UserNote | null | undefined;
  /** Receives the note once the editor has created it. */
  setNote: (note: UserNote) => void;
  productType: string;
  productID: string;
  title?: string | null;
  loadingNoteInfo?: boolean;
};

export function useModalNavigation() {
  const { setCallback } = useModalCallbacks();

  function openNote({ note, setNote, productType, productID, title, loadingNoteInfo }: NoteRequest) {
    setCallback("setNote", setNote);
    openModal("note", {
      ...(note && { noteData: JSON.stringify(note) }),
      productType,
      productID,
      title: title ?? "",
      loadingNoteInfo: loadingNoteInfo ? "true" : "false",
    });
  }

  return {
    openNote,
    openComments: (productId: string, productType: string) => openModal("comments", { productId, productType }),
    openPlaylistMenu: (productId: string, productType: string) =>
      openModal("playlist-menu", { productId, productType }),
    /** The sheet leads to the event's lesson only when it is told the program. */
    openCalendarEvent: (event: object, programId?: string) =>
      openModal("calendar-event", { eventData: JSON.stringify(event), ...(programId && { programId }) }),
    openFeatureRequest: () => openModal("feature-request", {}),
    openProfileEdit: () => openModal("profile-edit", {}),
    openDailyChallenge: () => openModal("daily-challenge", {}),
  };
}
