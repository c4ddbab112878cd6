import { isRecord } from "@/lib/json";
import { readList, textOf } from "@/lib/looseValues";

const GLYPHS = ["IoSchoolOutline", "GiRibbonMedal", "TfiWorld", "PiCertificate"] as const;
export type Glyph = (typeof GLYPHS)[number];

export interface SellingPoint {
  /** A glyph, or a text such as an emoji. */
  icon: { glyph: Glyph } | string | null;
  title: string;
  description: string;
}

export const sellingPoints: SellingPoint[] = [
  {
    icon: { glyph: "IoSchoolOutline" },
    title: "Tutores de las mejores universidades",
    description: "Estudia completamente en línea, a la hora y en el lugar que elijas.",
  },
  {
    icon: { glyph: "GiRibbonMedal" },
    title: "Aprende de casos reales",
    description: "Analiza el trabajo de ganadores del premio Nobel y de investigadores líderes.",
  },
  {
    icon: { glyph: "TfiWorld" },
    title: "Experiencia en el mundo real",
    description: "Desarrolla tu propio proyecto de investigación con mentores de renombre.",
  },
  {
    icon: { glyph: "PiCertificate" },
    title: "Certificación internacional",
    description: "Acreditada en el Reino Unido y equivalente a una maestría.",
  },
];

function readBlock(block: string): SellingPoint {
  const find = (pattern: RegExp) => pattern.exec(block)?.[1];
  const name = find(/icon:\s*<\s*(\w+)/) ?? find(/icon:\s*["']([^"']+)["']/);
  const glyph = GLYPHS.find((known) => known === name);
  return {
    icon: glyph ? { glyph } : null,
    title: find(/title:\s*["']([^"']*)["']/) ?? "",
    description: find(/description:\s*["']([^"']*)["']/) ?? "",
  };
}

const saysSomething = ({ icon, title, description }: SellingPoint) => Boolean(icon || title || description);

/** Reads a list that an editor pasted as source text: `{ icon: <TfiWorld />, title: "…", description: "…" }`. */
function parseSellingPointsString(value: unknown): SellingPoint[] | null {
  const blocks = typeof value === "string" ? value.match(/\{[^}]*\}/g) : null;
  return blocks?.map(readBlock).filter(saysSomething) ?? null;
}

function readEntry(entry: unknown): SellingPoint | null {
  if (!isRecord(entry)) return null;
  return { icon: textOf(entry.icon), title: textOf(entry.title) ?? "", description: textOf(entry.description) ?? "" };
}

/** The points of a program's setting, or the default ones when it gives none. */
export function chooseSellingPoints(setting: unknown): SellingPoint[] {
  const points = Array.isArray(setting) ? readList(setting, readEntry) : parseSellingPointsString(setting);
  return points?.length ? points : sellingPoints;
}
