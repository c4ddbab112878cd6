/** For each kind of item: its screen's name, its path on the web site and the prefix of its search records. */
export const ozmiProducts = {
  Surgery: { screen: "Qx", path: "/qx/", algoliaPrefixIndex: "s_" },
  Course: { screen: "Course", path: "/curso/", algoliaPrefixIndex: "c_" },
  Talk: { screen: "Talk", path: "/pm/", algoliaPrefixIndex: "t_" },
  Webinar: { screen: "WebinarScreen", path: "/sesiones-academicas/", algoliaPrefixIndex: "w_" },
  Quiz: { screen: "Dx", path: "/dx/", algoliaPrefixIndex: "q_" },
  Article: { screen: "Article", path: "/texto/", algoliaPrefixIndex: "a_" },
  Playlist: { screen: "Playlist", path: "/playlists/", algoliaPrefixIndex: "pl_" },
  Master: { screen: "Diplomado", path: "/diplomado/", algoliaPrefixIndex: "di_" },
} as const;

export type ProductKind = keyof typeof ozmiProducts;

export function isProductKind(kind: unknown): kind is ProductKind {
  return typeof kind === "string" && Object.hasOwn(ozmiProducts, kind);
}

/** The id of an item's record in the search index. */
export function searchRecordId(kind: ProductKind, id: string): string {
  return ozmiProducts[kind].algoliaPrefixIndex + id;
}

export interface KindFacts {
  type: ProductKind;
  path: string;
  screen: string;
}

/** The items with their kind's path and screen. An item of an unknown kind could not be opened, so it is left out. */
export function withKindFacts<Item extends { type?: string | null }>(items: readonly Item[]): (Item & KindFacts)[] {
  return items.flatMap((item) => {
    const { type } = item;
    if (!isProductKind(type)) return [];
    return { ...item, type, path: ozmiProducts[type].path, screen: ozmiProducts[type].screen };
  });
}
