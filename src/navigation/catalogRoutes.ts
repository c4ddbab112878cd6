import { router } from "expo-router";

export type CatalogType =
  "courses" | "surgeries" | "talks" | "webinars" | "all_articles" | "quizzes" | "podcasts" | "playlists";

export const catalogRoute = (type: CatalogType) => ({ pathname: "/(tabs)/categories/filter", params: { type } });

/** Opens the list of one kind. */
export function openCatalog(type: CatalogType): void {
  // The anchor keeps the grid beneath the list, so that the tab still leads to it.
  router.push(catalogRoute(type), { withAnchor: true });
}
