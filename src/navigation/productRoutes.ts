import type { Route } from "./routes";

const ROUTE_OF_KIND = [
  ["Surgery", "/qx/[id]"],
  ["Course", "/course/[id]"],
  ["Talk", "/talk/[id]"],
  ["Webinar", "/webinar/[id]"],
  ["Quiz", "/dx/[id]"],
  ["Article", "/article/[id]"],
  ["Playlist", "/playlist/[id]"],
  ["Master", "/diploma/[id]/detail"],
] as const;

type Optional = string | null | undefined;

/** The detail screen of a catalog item, or null for an unknown kind or a missing id. */
export function productRoute(kind: Optional, id: Optional): Route | null {
  const pathname = ROUTE_OF_KIND.find(([name]) => name === kind)?.[1];
  return pathname && id ? { pathname, params: { id } } : null;
}
