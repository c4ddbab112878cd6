import { router } from "expo-router";

const ROUTE_OF_KIND = new Map([
  ["Surgery", "/qx/[id]"],
  ["Course", "/course/[id]"],
  ["Talk", "/talk/[id]"],
  ["Webinar", "/webinar/[id]"],
  ["Quiz", "/dx/[id]"],
  ["Article", "/article/[id]"],
  ["Playlist", "/playlist/[id]"],
  ["Master", "/diploma/[id]/detail"],
]);

type Optional = string | null | undefined;
type Params = Record<string, string>;

/** The detail screen of a catalog item, or null for an unknown kind or a missing id. */
export function productRoute(kind: Optional, id: Optional, params: Params = {}) {
  const pathname = ROUTE_OF_KIND.get(kind ?? "");
  return pathname && id ? { pathname, params: { ...params, id } } : null;
}

/** Opens a catalog item. An unknown kind opens nothing. */
export function openProduct(kind: Optional, id: Optional, params?: Params): void {
  const route = productRoute(kind, id, params);
  if (route) router.push(route);
}
