/*
 * Stores the sample articles, each with its text in one of several storage forms. `addArticles`
 * walks `ARTICLES`, turns a row into a catalogue item and hands three titled sections to
 * `bodyFields`, which picks the form by the article's id or, failing that, by its place. The text
 * ends up either inline as a JSON string or in JSON files written through `addJson`. The fields
 * from `bodyFields` are spread last in the record, so they win over the general ones.
 */
import type { NewRecords } from "../../../src/backend/generated/records";
import { escapeHtml } from "../../../src/lib/html";
import type { Cloud } from "../../cloud";
import { imageAddress } from "../../images/address";
import { authorOf, type CatalogItem, catalogItem, listing, specialtyOf } from "../builders/catalogItem";
import { addJson, picture, videoPage } from "../builders/files";
import { link, list, node, paragraph, type RichNode, section } from "../builders/richText";
import { ids } from "../ids";
import { ARTICLES } from "./articleTexts";

type Sections = [heading: string, text: string][];

/** The rest of the first article, which uses every kind of node and mark. */
function appendicitisExtras(cloud: Cloud, item: CatalogItem): RichNode[] {
  const site = `${cloud.settings.hosts.site}/inicio/`;
  return [
    node("heading-one", "En la práctica"),
    { ...node("image", ""), url: imageAddress(cloud, picture(cloud, item.id, "bowel-operated", "square").key) },
    paragraph(
      "El dolor máximo se localiza en el ",
      { text: "punto de McBurney", bold: true },
      ". La analgesia temprana ",
      { text: "no enmascara", underline: true },
      " el diagnóstico. Los gérmenes habituales son ",
      { text: "Escherichia coli", italic: true },
      " y los anaerobios ",
      { text: "[1]", ref: true },
      ".",
    ),
    node("block-quote", "Ante la duda, vuelve a explorar al paciente unas horas después."),
    node("heading-three", "Signos que conviene buscar"),
    list("bulleted", ["Rebote en la fosa ilíaca derecha", "Signo de Rovsing", "Signos del psoas y del obturador"]),
    node("heading-three", "Antes del quirófano"),
    list("numbered", [
      "Ayuno, líquidos y analgesia",
      "Prueba de embarazo en edad fértil",
      "Antibiótico en la hora previa a la incisión",
    ]),
    node("heading-four", "Escala de Alvarado"),
    list("lettered", [
      "Menos de 5 puntos: poco probable",
      "De 5 a 6: observar o pedir imagen",
      "7 o más: valoración por cirugía",
    ]),
    { ...node("video", ""), url: videoPage(cloud, "surgery") },
    node("heading-three", "Referencias"),
    node(
      "desc-list",
      node("desc-term", "1."),
      node("desc-desc", "Lozano R. Urgencias del abdomen. 2.ª ed. Cuadernos Clínicos Ozmi; 2025."),
    ),
    { ...node("promo", ""), url: site, code: "OZMI10" },
    node("par2", "Texto con fines educativos. Consulta más temas en la ", link("biblioteca de Ozmi", site), "."),
  ];
}

/**
 * The checks on ids come first, so those articles keep their form wherever they stand in the list;
 * parity decides for the rest.
 */
function bodyFields(
  cloud: Cloud,
  item: CatalogItem,
  place: number,
  sections: Sections,
): Partial<NewRecords["Article"]> {
  const { id } = item;
  const body: RichNode[] = sections.flatMap(([heading, text]) => section(heading, text));
  // Writes the file when called, so just the branches that need an HTML source create one.
  const source = (html: string) => addJson(cloud, `${id}/fuente.json`, { html_content: html });
  // The same sections as `body`, in HTML. The text is escaped; the headings are the constants
  // passed by `addArticles`.
  const html = sections.map(([heading, text]) => `<h2>${heading}</h2><p>${escapeHtml(text)}</p>`).join("");
  const furtherReading = `<p>Consulta más temas en la <a href="${cloud.settings.hosts.site}/inicio/">biblioteca de Ozmi</a>.</p>`;

  // Body and extras are joined before serialising, so the record carries one array of nodes as a
  // string.
  if (id === ids.article.inline)
    return { version: 1, content: JSON.stringify([...body, ...appendicitisExtras(cloud, item)]) };
  // `img: null` replaces the banner that `addArticles` sets, so this article has no picture in its
  // record.
  if (id === ids.article.stored)
    return { version: 1, img: null, content_in_S3: addJson(cloud, `${id}/contenido.json`, body) };
  // `translated: 0` goes with the HTML source alone: no `slate_content` is written.
  if (id === ids.article.untranslated)
    return { version: 2, translated: 0, content_in_S3: source(html + furtherReading) };
  if (id === ids.article.unconvertible) return { version: 2, translated: 0, content_in_S3: source("") };
  // Place 4, unless its id was matched above, holds the nodes inline; place 5 stores both the HTML
  // and the converted nodes as files.
  if (place % 2 === 0) return { version: 1, content: JSON.stringify(body) };
  return {
    version: 2,
    translated: 1,
    content_in_S3: source(html),
    slate_content: addJson(cloud, `${id}/traduccion.json`, body),
  };
}

export function addArticles(cloud: Cloud, now: Date) {
  for (const [place, [row, presentation, diagnosis, treatment]] of ARTICLES.entries()) {
    const item = catalogItem("articulo", now, place, row);
    const day = new Date(item.createdAt).toLocaleDateString("es-MX", { dateStyle: "long" });
    // `status` is 1, except for the id `ids.article.unpublished`, where the comparison is false
    // and gives 0.
    cloud.records.put("Article", {
      ...listing(cloud, item),
      id: item.id,
      type: "Article",
      subtitle: `Revisión clínica · ${specialtyOf(item)}`,
      author: authorOf(item),
      abstract: item.description,
      preview: item.description,
      date: item.createdAt.slice(0, 10),
      lastUpdate: `Última actualización: ${day}`,
      img: picture(cloud, item.id, item.subject, "banner"),
      inFeed: 1,
      status: Number(item.id !== ids.article.unpublished),
      ...bodyFields(cloud, item, place, [
        ["Cuadro clínico", presentation],
        ["Diagnóstico", diagnosis],
        ["Tratamiento", treatment],
      ]),
    });
  }
}
