import type { UserNote } from "@/backend/notes/userNotes";
import { ignore } from "@/lib/errors";
import { useModalCallbacks } from "./ModalContext";
import { useNavigate } from "./useNavigate";

type NoteRequest = {
  productType: string;
  productID: string;
  title: string;
  /** Receives the note each time that the editor has saved it. */
  setNote?: (note: UserNote) => void;
};

export function useModalNavigation() {
  const { setCallback } = useModalCallbacks();
  const { open } = useNavigate();

  function openNote({ setNote = ignore, ...params }: NoteRequest) {
    if (open({ pathname: "/(modals)/note", params })) setCallback("setNote", setNote);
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
