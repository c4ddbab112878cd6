/*
 * Renders a small page description as a complete HTML response, used for the site's texts, item
 * pages and errors alike. The blocks become paragraphs and headings in order, inside one fixed
 * layout with its styles inlined, so the page needs no other request than its picture.
 */
import { escapeHtml } from "../../src/lib/html";

export interface Page {
  kicker: string;
  title: string;
  picture?: string;
  /** A text is a paragraph; a pair is a heading and its paragraph. */
  content: (string | [string, string])[];
}

const STYLE = `
  :root { color-scheme: dark }
  body { margin: 0; background: #121212; color: #d6dbe0; font: 16px/1.6 system-ui, sans-serif }
  header { padding: 16px 24px; background: linear-gradient(100deg, #38bdf8, #00ffd1); color: #06202a;
    font-size: 22px; font-weight: 800 }
  main { max-width: 640px; margin: auto; padding: 28px 24px 48px; overflow-wrap: anywhere }
  img { width: 100%; aspect-ratio: 16 / 9; object-fit: cover; border-radius: 16px; margin-bottom: 20px }
  small { color: #00ffd1; font-weight: 600; letter-spacing: .08em; text-transform: uppercase }
  h1 { margin: 4px 0 16px; color: #fff; font-size: 28px; line-height: 1.2 }
  h2 { margin: 24px 0 0; color: #fff; font-size: 17px }
  p { margin: 4px 0 12px }
  footer { margin-top: 36px; padding-top: 16px; border-top: 1px solid #2c2c2c; color: #8d8d8d; font-size: 13px }`;

export function pageResponse({ kicker, title, picture, content }: Page, status = 200): Response {
  // Texts are escaped here because they can come from records or from the address itself. The tag
  // name is not escaped, so it has to be a literal.
  const tag = (name: string, text: string) => `<${name}>${escapeHtml(text)}</${name}>`;
  const blocks = content.map((block) =>
    typeof block === "string" ? tag("p", block) : tag("h2", block[0]) + tag("p", block[1]),
  );
  const html = `<!doctype html><html lang="es"><meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    ${tag("title", `${title} · Ozmi`)}<style>${STYLE}</style>
    <header>Ozmi</header><main>${picture ? `<img src="${escapeHtml(picture)}" alt="">` : ""}
    ${tag("small", kicker)}${tag("h1", title)}${blocks.join("")}
    <footer>Página de muestra de la nube local. Su contenido es ficticio.</footer></main></html>`;
  return new Response(html, { status, headers: { "Content-Type": "text/html; charset=utf-8" } });
}

/**
 * The title can be replaced to say what was not found, while the 404 status stays, so that
 * programs can tell this page from a real one.
 */
export function notFoundPage(title = "No encontramos esta página"): Response {
  return pageResponse({ kicker: "Error 404", title, content: ["Revisa el enlace e inténtalo de nuevo."] }, 404);
}
