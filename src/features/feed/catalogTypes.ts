import { router } from "expo-router";

/** The kinds of catalog list, with their titles. */
export const CATALOG_TITLES = {
  courses: "Cursos en Línea",
  surgeries: "Cirugías en Video",
  talks: "Pláticas Médicas",
  webinars: "Sesiones Académicas",
  all_articles: "Artículos",
  quizzes: "Casos Clínicos",
  podcasts: "Podcast",
  playlists: "Playlists",
};

export type CatalogType = keyof typeof CATALOG_TITLES;

export const isCatalogType = (type: unknown): type is CatalogType =>
  typeof type === "string" && Object.hasOwn(CATALOG_TITLES, type);

export function openCatalog(type: CatalogType): void {
  // The anchor keeps the grid beneath the list, so that the tab still leads to it.
  router.push({ pathname: "/(tabs)/categories/filter", params: { type } }, { withAnchor: true });
}

/** 1 on a phone, 2 and 4 on ever wider windows. */
export function widthClass(windowWidth: number): number {
  if (windowWidth >= 900) return 4;
  return windowWidth > 590 ? 2 : 1;
}
