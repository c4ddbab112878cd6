/*
 * Opens the note modal for the product in the route, with empty strings for missing parameters.
 */
import { NoteModal } from "@/features/notes/NoteModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function NoteRoute() {
  const { productID = "", productType = "", title = "" } = useRouteParams<"/(modals)/note">();
  // Another product remounts the modal, so state held for one note does not carry over to the
  // next.
  return <NoteModal key={productID} {...{ productID, productType, title }} />;
}
