import type { UserNote } from "@/backend/notes/userNotes";
import { useModalCallbacks } from "./ModalContext";
import { useNavigate } from "./useNavigate";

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
  const { open } = useNavigate();

  function openNote({ note, setNote, productType, productID, title, loadingNoteInfo }: NoteRequest) {
    setCallback("setNote", setNote);
    open({
      pathname: "/(modals)/note",
      params: {
        ...(note && { noteData: JSON.stringify(note) }),
        productType,
        productID,
        title: title ?? "",
        loadingNoteInfo: loadingNoteInfo ? "true" : "false",
      },
    });
  }

  return {
    openNote,
    openComments: (productId: string, productType: string) =>
      open({ pathname: "/(modals)/comments", params: { productId, productType } }),
    openPlaylistMenu: (productId: string, productType: string) =>
      open({ pathname: "/(modals)/playlist-menu", params: { productId, productType } }),
    /** The sheet leads to the event's lesson only when it is told the program. */
    openCalendarEvent: (event: object, programId?: string) =>
      open({
        pathname: "/(modals)/calendar-event",
        params: { eventData: JSON.stringify(event), ...(programId && { programId }) },
      }),
    openFeatureRequest: () => open("/(modals)/feature-request"),
    openProfileEdit: () => open("/(modals)/profile-edit"),
    openDailyChallenge: () => open("/(modals)/daily-challenge"),
  };
}
