import { ListOptions } from "@/features/account/wizard/ListOptions";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function ListOptionsScreen() {
  const { itemId, current_value } = useRouteParams<"/list-options">();
  return <ListOptions itemId={itemId} current_value={current_value} />;
}
