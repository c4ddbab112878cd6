/*
 * Reads the settings of the hidden objects game into indicators with one fixed shape. Several
 * spellings are accepted for each field, and the first usable one wins. Positions and sizes go
 * through reachableSpan, which keeps each object where it can be pressed, and the finished list
 * gets distinct ids.
 */
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { asArray, firstNonEmpty, firstText, textValue, withDistinctIds } from "@/features/interactive-kit/content";
import { resolveMiniGameAssetUri } from "@/features/interactive-kit/pictures/assets";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";

/** Its box is in percent of the picture's frame. */
export interface ImageIndicator {
  id: unknown;
  title: string;
  description: string;
  details: string[];
  image: string | null;
  x: number;
  y: number;
  width: number;
  height: number;
}

const DEFAULT_SIZE = 12;
const LEAST_IN_FRAME = 4;

/**
 * " 30 % " gives 30 and 7 stays 7, while "30px" is not a number and gives the fallback.
 */
export function percentToNumber(value: unknown, fallback: number): number {
  // Number() throws on an object that cannot be turned into a primitive, so objects and arrays are
  // turned away first.
  if (value !== null && typeof value === "object") return fallback;
  const number = Number(typeof value === "string" ? value.trim().replace(/%$/, "") : value);
  return Number.isFinite(number) ? number : fallback;
}

/** A box without size or outside the frame could never be found, and the chapter never be left. */
function reachableSpan(start: unknown, length: unknown): [start: number, length: number] {
  const authored = percentToNumber(length, DEFAULT_SIZE);
  const size = authored > 0 ? authored : DEFAULT_SIZE;
  // At least 4 percent of the box stays in the frame, or all of it if it is smaller. With size 12
  // the start may run from -8 to 96, and with size 30 a start of 130 becomes 96.
  const least = Math.min(size, LEAST_IN_FRAME);
  return [Math.min(100 - least, Math.max(least - size, percentToNumber(start, 50))), size];
}

function normalizeIndicator(entry: unknown, position: number): ImageIndicator {
  const raw = recordOf(entry);
  const info = recordOf(raw.info);
  const place = recordOf(firstNonEmpty(raw.posicion, raw.position));
  // The ?? operator lets an authored 0 stand, where || would pass on to the next name.
  const [x, width] = reachableSpan(
    raw.x ?? raw.left ?? raw.posicionLeft ?? place.left,
    raw.width ?? raw.posicionWidth ?? place.width,
  );
  const [y, height] = reachableSpan(
    raw.y ?? raw.top ?? raw.posicionTop ?? place.top,
    raw.height ?? raw.posicionHeight ?? place.height,
  );
  // A missing, empty or zero id is replaced by one made from the position, counted from 0, whereas
  // the default title counts from 1.
  return {
    id: raw.id || `indicator-${position}`,
    title: firstText(raw.infoTitle, info.titulo, raw.nombre, raw.title, raw.label, `Elemento ${position + 1}`),
    description: firstText(raw.infoDescription, info.descripcion, raw.description, raw.text, raw.descripcion),
    details: asArray(firstNonEmpty(info.detalles, raw.detalles, raw.details, raw.infoDetails))
      .map(textValue)
      .filter(Boolean),
    image: resolveMiniGameAssetUri(firstNonEmpty(raw.image, raw.imagen, raw.img)),
    x,
    y,
    width,
    height,
  };
}

export function readHiddenObjects(settings: UnknownRecord) {
  // The lists are alternatives and are not merged: one of them is taken whole.
  const listed = firstNonEmpty(settings.indicators_array, settings.elements_array, settings.hotspots_array);
  return {
    title: firstText(settings.title),
    picture: resolveMiniGameAssetUri(firstNonEmpty(settings.bg_image, settings.image, settings.img)),
    /** Null leaves the choice to the picture. */
    backgroundColor: normalizeMiniGameColor(settings.backgroundColor, null),
    indicators: withDistinctIds(asArray(listed).map(normalizeIndicator)),
  };
}
