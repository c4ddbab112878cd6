/*
 * Shows `DxScreen` in its sheet form for the route's `id`, or for an empty one.
 */
import { DxScreen } from "@/features/content/quiz/DxScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DownloadDxModal() {
  return <DxScreen itemId={useRouteParams<"/(modals)/download-dx">().id ?? ""} inSheet />;
}
