/** From an entry's kind to the field that holds its item, and to the kind's label. */
const PlaylistProductKinds = [
  { productType: "Talk", link: "talk", label: "Plática Médica" },
  { productType: "Webinar", link: "product", label: "Sesión Académica" },
  { productType: "Course", link: "course", label: "Curso" },
  { productType: "Surgery", link: "surgery", label: "Cirugía" },
  { productType: "Quiz", link: "quiz", label: "Quiz" },
  { productType: "Lesson", link: "lesson", label: "Lección" },
  { productType: "Article", link: "article", label: "Artículo" },
] as const;

/** The search can add items of further kinds. If they are anywhere, it is among the generic products. */
const OTHER_KIND = { productType: null, link: "product", label: "Contenido" } as const;

type Link = (typeof PlaylistProductKinds)[number]["link"];
type Entry = { productType: string } & Partial<Record<Link, { title?: string | null } | null>>;

export function kindOf(productType: string) {
  return PlaylistProductKinds.find((kind) => kind.productType === productType) ?? OTHER_KIND;
}

export function entryTitle(entry: Entry): string {
  const item = entry[kindOf(entry.productType).link];
  return item ? (item.title ?? "") : "Contenido no disponible";
}
