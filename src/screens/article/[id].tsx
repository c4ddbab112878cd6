/*
 * Shows the article from the path in `TextScreen`, here without `inSheet`.
 */
import { TextScreen } from "@/features/content/article/TextScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function Article() {
  return <TextScreen itemId={useRouteParams<"/article/[id]">().id ?? ""} />;
}
