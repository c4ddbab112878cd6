/*
 * Builds a fixed fragment of two Slate blocks when the module loads, with one sentence split into
 * plain text nodes and two inline links. The link addresses are read from the settings at that
 * moment. `loadArticle.ts` spreads the blocks into a new array after the translated text, so this
 * shared list stays unchanged.
 */
import { settings } from "@/backend/settings/settings";
import type { SlateNode } from "@/ui/richText/slate";

/**
 * The label is a child text node, not a property: `link("aquí", url)` gives `{ type: "link", url,
 * children: [{ text: "aquí" }] }`.
 */
const link = (text: string, url: string): SlateNode => ({ type: "link", url, children: [{ text }] });

/** Closes every translated article, as the source's licence requires. */
export const DISCLAIMER: SlateNode[] = [
  { type: "par2", children: [{ text: "Descargo de responsabilidad:" }] },
  {
    type: "par2",
    children: [
      {
        text: "El contenido de este artículo es solo para fines informativos y no pretende diagnosticar, tratar, curar o prevenir ninguna afección o enfermedad. Los autores y editores no garantizan que la información sea completa o precisa. Este artículo es una traducción del contenido disponible ",
      },
      link("aquí", settings.links.articleSource),
      { text: " y se distribuye bajo los términos de la licencia " },
      link("Creative Commons Attribution 4.0 International", settings.links.articleLicence),
      {
        text: ". Los editores, autores originales y el contenido presentado en el artículo bajo ningún supuesto respaldan, representan, patrocinan u otorgan un estatus oficial a Calvetra",
      },
    ],
  },
];
