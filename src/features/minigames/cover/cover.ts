/*
 * Turns a cover's loosely typed fields into the content to draw, with a fallback for what is
 * missing. readCover reads the title first, because readResource needs it to name the viewer.
 * readMenu sees to it that at least one item doesn't open the resources.
 */
import defaultPicture from "@assets/images/minGame/portada1.webp";
import { normalizeAssetUrl } from "@/backend/games/gameSettings";
import { normalizeMiniGameColor } from "@/features/interactive-kit/colors";
import { asArray, firstNonEmpty, firstText } from "@/features/interactive-kit/content";
import type { UnknownRecord } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { readPdf, type StoredPdf } from "../resourceFile/storedPdf";

export interface MenuItem {
  label: string;
  opensResources: boolean;
}

export interface CoverResource {
  title: string;
  /**
   * Falls back on the cover's title, not on a number: a nameless first entry under "Módulo" is
   * listed as "Recurso 1" but opens as "Módulo".
   */
  viewerTitle: string;
  description: string;
  isPdf: boolean;
  /** A picture has an address and no key. */
  file: StoredPdf;
}

const PLAY: MenuItem = { label: "Jugar", opensResources: false };
const RESOURCES: MenuItem = { label: "Recursos", opensResources: true };

/**
 * An entry that is no record, such as 7, ends up without a label and is filtered out with the
 * other unlabelled ones.
 */
function readMenu(value: unknown): MenuItem[] {
  const items = asArray(value)
    .map(recordOf)
    .map(({ id, label, action }) => ({
      label: firstText(label),
      opensResources: id === "resources" || action === "onResources",
    }))
    .filter(({ label }) => label);
  // Has to come before the check below, since every() is true for an empty array and would give a
  // menu of PLAY alone.
  if (items.length === 0) return [RESOURCES, PLAY];
  // The menu holds the only button that leaves the cover.
  return items.every(({ opensResources }) => opensResources) ? [...items, PLAY] : items;
}

function readResource(entry: unknown, position: number, coverTitle: string): CoverResource {
  // A type that is set decides isPdf by itself; without one, the presence of pdf does. The file
  // follows pdf alone, whatever the type says.
  const { title, description, type, pdf, image, thumbnail } = recordOf(entry);
  return {
    title: firstText(title, `Recurso ${position + 1}`),
    viewerTitle: firstText(title, coverTitle, "Material"),
    description: firstText(description),
    isPdf: type ? type === "pdf" : Boolean(pdf),
    file: pdf ? readPdf(pdf) : { key: "", url: normalizeAssetUrl(firstNonEmpty(image, thumbnail)) ?? "" },
  };
}

export function readCover(fields: UnknownRecord) {
  const title = firstText(fields.title);
  return {
    title,
    subtitle: firstText(fields.subtitle),
    backgroundColor: normalizeMiniGameColor(fields.backgroundColor, "#0EA5E9"),
    textColor: normalizeMiniGameColor(fields.textColor, null),
    picture: firstNonEmpty(fields.personImage, fields.image, fields.bg_image, defaultPicture),
    menu: readMenu(fields.menuItems),
    resources: asArray(fields.resources).map((entry, position) => readResource(entry, position, title)),
  };
}
