import { SearchScreen } from "@/features/feed/search/SearchScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function Search() {
  const { playlist } = useRouteParams<"/search">();
  return <SearchScreen playlist={playlist} />;
}
