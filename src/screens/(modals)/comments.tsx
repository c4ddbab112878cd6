/*
 * Opens the comments modal for the product in the route, with empty strings for a missing id or
 * type.
 */
import { CommentsModal } from "@/features/comments/CommentsModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function CommentsRoute() {
  const { productId = "", productType = "" } = useRouteParams<"/(modals)/comments">();
  return <CommentsModal productId={productId} productType={productType} />;
}
