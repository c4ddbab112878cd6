/*
 * Shows the article with the route's `id` in `TextScreen`, set to its sheet form by `inSheet`.
 */
import { TextScreen } from "@/features/content/article/TextScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DownloadArticleModal() {
  return <TextScreen itemId={useRouteParams<"/(modals)/download-article">().id ?? ""} inSheet />;
}
