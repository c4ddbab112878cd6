import { FilterScreen } from "@/features/feed/catalog/FilterScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function Filter() {
  const { type } = useRouteParams();
  return <FilterScreen type={type} />;
}
