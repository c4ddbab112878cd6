import type { CatalogType } from "@/navigation/routes";

/** The kinds of catalog list, with their titles. */
export const CATALOG_TITLES: Record<CatalogType, string> = {
  courses: "Cursos en Línea",
  surgeries: "Cirugías en Video",
  talks: "Pláticas Médicas",
  webinars: "Sesiones Académicas",
  all_articles: "Artículos",
  quizzes: "Casos Clínicos",
  podcasts: "Podcast",
  playlists: "Playlists",
};

export const isCatalogType = (type: unknown): type is CatalogType =>
  typeof type === "string" && Object.hasOwn(CATALOG_TITLES, type);

/** 1 on a phone, 2 and 4 on ever wider windows. */
export function widthClass(windowWidth: number): number {
  if (windowWidth >= 900) return 4;
  return windowWidth > 590 ? 2 : 1;
}
