/*
 * Lists the categories that the grid offers and the route behind each. The full and the offline
 * list share one calculators entry, so its badge, picture and route cannot drift apart. Catalog
 * lists get their route from catalogRoute by kind; the other routes are written out.
 */
import calculators from "@assets/images/categories/calculators.webp";
import courses from "@assets/images/categories/courses.webp";
import diplomados from "@assets/images/categories/diplomados.webp";
import interactive from "@assets/images/categories/interactive.webp";
import notebooks from "@assets/images/categories/notebooks.webp";
import playlists from "@assets/images/categories/playlists.webp";
import podcasts from "@assets/images/categories/podcasts.webp";
import quizzes from "@assets/images/categories/quizzes.webp";
import surgeries from "@assets/images/categories/surgeries.webp";
import talks from "@assets/images/categories/talks.webp";
import webinars from "@assets/images/categories/webinars.webp";
import type { Route } from "@/navigation/routes";
import { catalogRoute } from "@/navigation/routes";

export type CategoryTile = {
  /**
   * Also the React key of the tile, so it must be unique within its list.
   */
  title: string;
  /**
   * Opened as it stands when the tile is pressed.
   */
  href: Route;
  /**
   * Short text over the corner of the square; without it nothing is drawn there.
   */
  badge?: string;
  /** Only the tile that asks for a new category has none. */
  image?: number;
};

const CALCULATORS: CategoryTile = {
  title: "Calculadoras",
  badge: "BETA",
  image: calculators,
  href: "/(tabs)/categories/calculators",
};

/**
 * Replaces the full list, rather than filtering it, while the user is in offline mode.
 */
export const OFFLINE_TILES: CategoryTile[] = [CALCULATORS];

/**
 * The array order is the order on screen: twelve entries fill four rows of three, with the
 * suggestion tile last.
 */
export const TILES: CategoryTile[] = [
  { title: "Cirugías", image: surgeries, href: catalogRoute("surgeries") },
  CALCULATORS,
  { title: "Cursos", image: courses, href: catalogRoute("courses") },
  { title: "Diplomados", image: diplomados, href: "/diplomado-landing" },
  { title: "Aprendizaje interactivo", image: interactive, href: "/aprendizaje-interactivo" },
  { title: "Cuadernos", image: notebooks, href: "/(tabs)/ai" },
  { title: "Sesiones", image: webinars, href: catalogRoute("webinars") },
  { title: "Pláticas", image: talks, href: catalogRoute("talks") },
  { title: "Playlists", image: playlists, href: catalogRoute("playlists") },
  { title: "Casos", image: quizzes, href: catalogRoute("quizzes") },
  { title: "Podcast", image: podcasts, href: catalogRoute("podcasts") },
  { title: "Crea tu siguiente categoría", href: "/(modals)/feature-request" },
];
