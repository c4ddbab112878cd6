/*
 * Chooses feed items at random and turns them into banner slides. Both exported builders go
 * through draw, which picks items, adds the fixed texts of their kind and drops those without a
 * picture. The random source is passed in, and no state is kept between calls.
 */
import { present } from "@/lib/lists";
import type { CatalogType } from "@/navigation/routes";
import type { FeedItems } from "../state/feedState";

export type BannerItem = FeedItems["surgeries" | "webinars" | "courses" | "talks"];

const KINDS = {
  Surgery: { legend: "Aprende el paso a paso", button: "Cirugía", type: "surgeries" },
  Webinar: { legend: "Nueva Sesión Académica", button: "Sesión", type: "webinars" },
  Course: { legend: "Nuevo Curso", button: "Curso", type: "courses" },
  Talk: { legend: "Nueva Plática", button: "Plática", type: "talks" },
} as const;

export type BannerSlide = {
  kind: keyof typeof KINDS;
  legend: string;
  button: string;
  type: CatalogType;
  item: BannerItem;
  imageKey: string;
  subtitle: string | null;
  description: string | null;
};

type Random = () => number;
type Items = readonly BannerItem[];

/**
 * Takes elements out of a copy, so the given list stays as it was and no position is drawn twice.
 * The slice limits the turns to what the list holds: count 4 with 2 items makes 2 turns. random
 * must stay below 1; with 3 left, 0.7 gives index 2.
 */
function pickRandomUniqueItems<Item>(list: readonly Item[], count: number, random: Random): Item[] {
  const left = [...list];
  return list.slice(0, count).flatMap(() => left.splice(Math.floor(random() * left.length), 1));
}

/** Null for an item that lacks the picture. */
function slideOf(kind: BannerSlide["kind"], item: BannerItem): BannerSlide | null {
  const isCourse = "description" in item;
  const imageKey = (isCourse ? item.phone_img : item.banner_mobile_img)?.key;
  if (!imageKey) return null;
  const texts = isCourse
    ? { subtitle: item.subtitle, description: item.description }
    : { subtitle: null, description: item.desc };
  return { kind, ...KINDS[kind], item, imageKey, ...texts };
}

/**
 * Pictures are checked after the pick, so the result can be shorter than count.
 */
const draw = (kind: BannerSlide["kind"], items: Items, count: number, random: Random) =>
  present(pickRandomUniqueItems(items, count, random).map((item) => slideOf(kind, item)));

export const surgerySlides = (surgeries: Items, count: number, random: Random) =>
  draw("Surgery", surgeries, count, random);

/** At most one slide of each kind, in random order. */
export function mixedSlides(webinars: Items, courses: Items, talks: Items, random: Random): BannerSlide[] {
  const slides = [
    ...draw("Webinar", webinars, 1, random),
    ...draw("Course", courses, 1, random),
    ...draw("Talk", talks, 1, random),
  ];
  // Picking as many as there are amounts to a shuffle.
  return pickRandomUniqueItems(slides, slides.length, random);
}
