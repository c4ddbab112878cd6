/*
 * Builds a complete HTML page from a note as one string, with its styles inside, so that the logo
 * is the only thing it has to fetch. Each text and the logo's address pass through escapeHtml
 * before they are put into the markup. The note's images are not printed.
 */
import type { NoteContent } from "@/backend/notes/noteContent";
import { escapeHtml } from "@/lib/html";

/**
 * Line breaks in a note stay plain newlines in the HTML, and `pre-wrap` is what makes them show.
 * The columns take 4 and 8 of the grid's 12 tracks, and the header's wide right padding keeps a
 * long title from running under the logo.
 */
const STYLE = `
  * { box-sizing: border-box; margin: 0; }
  body { display: flex; flex-direction: column; justify-content: space-between; min-height: 100vh; background: white;
    color: black; font-family: "Helvetica Neue", Helvetica, Arial, sans-serif; line-height: 1.5; overflow-wrap: anywhere; }
  img { position: absolute; top: 2.5rem; right: 2.5rem; height: 2.5rem; filter: brightness(0); }
  h2 { font-size: 1.5rem; line-height: 2rem; font-weight: 600; }
  p { white-space: pre-wrap; }
  ul { padding: 0; list-style: disc inside; font-weight: 300; }
  header, section, footer { padding: 2.5rem; border: 0 solid rgb(163, 163, 163); }
  header { min-height: 10vh; padding-right: 12rem; border-bottom-width: 1px; }
  main { display: grid; flex-grow: 1; grid-template-columns: repeat(12, minmax(0, 1fr)); min-height: 60vh; }
  .ideas { grid-column: span 4; border-right-width: 1px; }
  .notes { grid-column: span 8; }
  footer { min-height: 15vh; border-top-width: 1px; }`;

/** The note as a Cornell page: key ideas beside the notes, and the summary under both. */
export function printedNote({ title, keyIdeas, body, summary }: NoteContent, logoAddress: string): string {
  // Each idea is escaped before it is wrapped, as escaping the joined list would turn the `li`
  // tags into text.
  const ideas = keyIdeas.map(({ value }) => `<li>${escapeHtml(value)}</li>`).join("");
  return `<!DOCTYPE html>
<html lang="es">
  <head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><style>${STYLE}</style></head>
  <body>
    <img src="${escapeHtml(logoAddress)}" alt="Workflow">
    <header><h2>Título de la Nota:</h2><p>${escapeHtml(title)}</p></header>
    <main>
      <section class="ideas"><h2>Ideas:</h2><ul>${ideas}</ul></section>
      <section class="notes"><h2>Notas:</h2><p>${escapeHtml(body)}</p></section>
    </main>
    <footer><h2>Resumen:</h2><p>${escapeHtml(summary)}</p></footer>
  </body>
</html>`;
}
