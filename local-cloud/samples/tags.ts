/*
 * Stores the topics a user can be linked to: the offered ones with status 1 and the retired one
 * with status 0, so that older links still find a record.
 */
import type { Cloud } from "../cloud";
import { slug } from "./builders/slug";

const OFFERED = [
  "Cardiología",
  "Cirugía general",
  "Ginecología y Obstetricia",
  "Infectología",
  "Medicina interna",
  "Neumología",
  "Neurología",
  "Oftalmología",
  "Pediatría",
  "Radiología e imagen",
  "Traumatología y Ortopedia",
  "Urgencias",
  "Urología",
  "Otro",
  "",
];

/** No longer offered, though a user may still be linked to it. */
export const RETIRED_TAG = "Telemedicina";

/**
 * A name with an empty slug gets `tema-sin-nombre` instead of a bare prefix.
 */
export const tagId = (name: string) => `tema-${slug(name) || "sin-nombre"}`;

export function addTags(cloud: Cloud) {
  for (const name of OFFERED) cloud.records.put("Tag", { id: tagId(name), name, status: 1 });
  cloud.records.put("Tag", { id: tagId(RETIRED_TAG), name: RETIRED_TAG, status: 0 });
}
