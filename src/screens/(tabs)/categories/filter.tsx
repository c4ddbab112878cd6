/*
 * Opens the filter screen for the route's `type`, which may be undefined.
 */
import { FilterScreen } from "@/features/feed/catalog/FilterScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function Filter() {
  const { type } = useRouteParams<"/(tabs)/categories/filter">();
  return <FilterScreen type={type} />;
}
