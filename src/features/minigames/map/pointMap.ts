/*
 * Turns a chapter's loosely typed settings into what the map screen draws. Authored points, or the
 * demonstration ones when there are none, go through the same normalizing, so later code meets a
 * single shape. Ids are made distinct last, once the missing ones have been filled in.
 */
import defaultMap from "@assets/images/minGame/mapa.webp";
import { asArray, firstNonEmpty, firstText, withDistinctIds } from "@/features/interactive-kit/content";
import type { MiniGameAsset } from "@/features/interactive-kit/pictures/assets";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { DEMO_DESCRIPTION, DEMO_POINTS } from "./demonstration";

export interface MapPoint {
  /** As stored, so a numeric id stays a number. */
  id: unknown;
  label: string;
  /** In per cent of the stage. */
  x: number;
  y: number;
  image: MiniGameAsset;
  description: string;
  stats: string;
}

/** A number, with or without "%", held within 0 to 100. */
function toPercent(value: unknown, fallback: number): number {
  // " 47 % " is cut to " 47 ", and Number ignores the spaces around it.
  const written = typeof value === "string" && value.trim().endsWith("%") ? value.split("%")[0] : value;
  const percent = Number(written);
  // The fallback is for what is not a finite number; a number out of range goes to the nearer
  // edge.
  return Number.isFinite(percent) ? Math.min(100, Math.max(0, percent)) : fallback;
}

function normalizePoint(entry: unknown, position: number): MapPoint {
  const point = recordOf(entry);
  // A missing, empty or 0 id is replaced by one from the zero-based position, while the label
  // counts from one: the first entry is map-0 and Punto 1.
  return {
    id: point.id || `map-${position}`,
    label: firstText(point.label, point.name, point.title, `Punto ${position + 1}`),
    x: toPercent(point.x, 50),
    y: toPercent(point.y, 50),
    image: point.image,
    description: firstText(point.description, point.text),
    stats: firstText(point.stats, point.metric),
  };
}

export function readMap(settings: UnknownRecord, chapterTitle: string) {
  const authored = asArray(settings.mapItems_array);
  const isDemo = authored.length === 0;
  return {
    title: firstText(settings.title, chapterTitle, "Mapa interactivo"),
    description: firstText(
      settings.description,
      isDemo ? DEMO_DESCRIPTION : "Toca los puntos para ver más información.",
    ),
    picture: firstNonEmpty(settings.mapImage, settings.bg_image, defaultMap),
    backgroundColor: settings.backgroundColor || "#F8FAFC",
    points: withDistinctIds((isDemo ? DEMO_POINTS : authored).map(normalizePoint)),
  };
}
