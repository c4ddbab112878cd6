import { NoteModal } from "@/features/notes/NoteModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function NoteRoute() {
  const {
    noteData,
    productID = "",
    productType = "",
    title = "",
    loadingNoteInfo,
  } = useRouteParams<"/(modals)/note">();
  return <NoteModal {...{ noteData, productID, productType, title }} loadingNoteInfo={loadingNoteInfo === "true"} />;
}
