/*
 * Turns a tree of document nodes into an HTML string and wraps a finished body in a full page.
 * serialize walks the tree depth first: leaves are escaped and marked, and each element receives
 * the finished HTML of its children together with the theme. All looks are inline styles. Texts
 * and addresses from the document are escaped where they are inserted, because later steps treat
 * their input as ready HTML.
 */
import { escapeHtml } from "@/lib/html";
import { safeWebAddress } from "@/lib/safeAddress";
import { CHARCOAL, type RichTextTheme } from "./richTextTheme";
import type { SlateElement, SlateLeaf, SlateNode } from "./slate";

// The page loads no font files, so each name is followed by the nearest font that a phone has.
const SANS = "font-family: 'HelveticaNeue Light', 'Helvetica Neue', Roboto, Helvetica, Arial, sans-serif";
/**
 * Font names are in single quotes or none, since every style ends up inside a double-quoted
 * attribute.
 */
const QUOTE = "font-family: LibreBaskerville-Italic, Baskerville, Georgia, serif !important; font-style: italic";
const READING = `${SANS}; letter-spacing: -0.003em; line-height: 1.47059`;
const HEADING = `${SANS}; letter-spacing: .004em`;
const MEDIA_BLOCK = "display: flex; justify-content: center; width: 100%; background: transparent";
/**
 * Used for links only. For a media source the list is left out, so the default of safeWebAddress
 * applies.
 */
const LINK_SCHEMES = ["http", "https", "mailto", "tel"];

/**
 * Writes all its arguments as they are, so document text must be escaped before it gets here.
 * Extra attributes bring their own leading space.
 */
const tag = (name: string, style: string, inner: string, attributes = "") =>
  `<${name}${attributes} style="${style}">${inner}</${name}>`;

/** Nothing for an address that must not be opened. */
function addressAttribute(name: "href" | "src", url: string | undefined): string {
  // An address that is refused yields an empty string, which lets the callers drop the attribute
  // or the whole media element.
  const address = safeWebAddress(url, name === "href" ? LINK_SCHEMES : undefined);
  return address ? ` ${name}="${escapeHtml(address)}"` : "";
}

/**
 * Escaping comes before the marks, or their tags would be escaped as well. Each mark wraps the
 * result so far: bold text a<b is first escaped, then put in strong, then in em if it is also
 * italic.
 */
function leafHtml({ text, bold, italic, underline, ref }: SlateLeaf): string {
  let html = escapeHtml(text);
  if (bold) html = `<strong>${html}</strong>`;
  if (italic) html = `<em>${html}</em>`;
  if (underline) html = `<u>${html}</u>`;
  return ref ? tag("span", "font-size: 1rem", html) : html;
}

/**
 * Without a usable address this is an empty string, so the element keeps its wrapper and children
 * but gets no broken picture.
 */
function imageHtml(url: string | undefined): string {
  const src = addressAttribute("src", url);
  return (
    src &&
    `<img${src} alt="" style="padding: 0; width: 40%; max-width: 300px; object-fit: contain; pointer-events: all">`
  );
}

/**
 * As with images, no frame is made without a usable address. The text inside the iframe is a
 * fallback.
 */
function videoHtml(url: string | undefined): string {
  const src = addressAttribute("src", url);
  const style = "margin-top: 2rem; border: 0; border-radius: 1rem; padding: 0; width: 100%; max-width: 300px";
  return src && tag("iframe", style, "Tu navegador no soporta video html", `${src} allowfullscreen`);
}

/**
 * The code comes from the document and is escaped as text; a missing one leaves the offer's
 * sentence without a code.
 */
function promoHtml({ url, code = "" }: SlateElement, theme: RichTextTheme): string {
  const offer = `Obtén un 10% de descuento en la compra del libro con el código&nbsp;${escapeHtml(code)}`;
  const lines =
    tag("p", `${SANS}; color: ${theme.text}`, "Para seguir leyendo contenido de este tipo, ingresa aquí &gt;") +
    tag("p", `${SANS}; color: ${theme.link}`, offer);
  // The whole offer is one link. If its address is refused, the text still shows but the anchor
  // has no target.
  const link = tag("a", "text-decoration: none", tag("div", "padding: 1.5rem", lines), addressAttribute("href", url));
  const box =
    "display: flex; overflow-wrap: anywhere; color: blue; font-size: .8rem; border-radius: .4rem; width: 100%";
  return tag("div", `${box}; background: ${theme.promoBackground}`, link);
}

/**
 * The children arrive as finished HTML in inner, so escaping them here would show their tags as
 * text.
 */
function elementHtml(element: SlateElement, inner: string, theme: RichTextTheme): string {
  const ink = `color: ${theme.text}`;
  switch (element.type) {
    case "paragraph":
      return tag("p", `${ink}; font-size: 15px; ${READING}`, inner);
    case "par2":
      return tag("p", `${ink}; font-size: 12px; ${READING}`, inner);
    case "heading-one":
      return tag("h1", `${ink}; font-size: 24px; font-weight: 600; ${HEADING}`, inner);
    case "heading-two":
      return tag("h2", `${ink}; font-size: 20px; font-weight: 500; ${HEADING}`, inner);
    case "heading-three":
      return tag("h3", `${ink}; font-size: 18px; font-weight: 400; ${HEADING}`, inner);
    case "heading-four":
      return tag("h4", `${ink}; font-size: 18px; font-weight: 300; ${HEADING}`, inner);
    // Drawn as a paragraph with the quote font, so the browser's own blockquote indent does not
    // apply.
    case "block-quote":
      return tag("p", `${ink}; font-size: 18px; ${QUOTE}`, inner);
    case "bulleted-list":
      return tag("ul", `${ink}; font-size: 1.3rem`, inner);
    case "numbered-list":
      return tag("ol", `${ink}; font-size: 16px`, inner);
    case "lettered-list":
      return tag("ol", `${ink}; font-size: 16px`, inner, ' type="a"');
    case "list-item":
      return tag("li", `${ink}; font-size: ${theme.listItemSize}px; ${SANS}`, inner);
    case "desc-list":
      return tag("dl", `${ink}; font-size: 12px; ${READING}`, inner);
    // Floating the term left lets its description begin on the same line.
    case "desc-term":
      return tag("dt", `float: left; font-size: 12px; margin-right: 0; ${SANS}`, inner);
    case "desc-desc":
      return tag("dd", "margin-left: 1.3rem", inner);
    case "link":
      return tag(
        "a",
        `color: ${theme.link}; overflow-wrap: anywhere; ${SANS}`,
        inner,
        addressAttribute("href", element.url),
      );
    case "image":
      // The wrapper spans the full width but ignores touches; the image inside turns them back on
      // for itself.
      return tag("div", `${MEDIA_BLOCK}; pointer-events: none`, imageHtml(element.url) + inner);
    case "video":
      return tag("div", MEDIA_BLOCK, videoHtml(element.url) + inner);
    case "promo":
      return `<div>${promoHtml(element, theme)}${inner}</div>`;
    // An element of an unknown type loses its wrapper but keeps its content.
    default:
      return inner;
  }
}

/** The HTML of a node. A whole document is `{ children: nodes }`. */
export function serialize(node: SlateNode, theme: RichTextTheme): string {
  // A node with a text property is a leaf; anything else must have children, which are serialized
  // in order before their parent is built.
  if ("text" in node) return leafHtml(node);
  return elementHtml(node, node.children.map((child) => serialize(child, theme)).join(""), theme);
}

/** The page around an article's body. `color` is the background of its text in the dark look. */
export function generateHtml(body: string, isDark: boolean, color = CHARCOAL): string {
  // `flow-root` keeps the margins of the first and last paragraph inside the coloured block.
  const block = `display: flow-root; padding: 0 2rem; background: ${isDark ? escapeHtml(color) : "white"}`;
  // The page itself stays charcoal in the dark look even when a colour is given, because that
  // colour covers the content block only. In the light look the colour is ignored and both are
  // white.
  return `<!DOCTYPE html>
<html lang="es">
<head>
<title>Web View</title>
<meta http-equiv="content-type" content="text/html; charset=utf-8">
<meta name="viewport" content="width=device-width, user-scalable=no">
<style>body { margin: 0; padding: 0; background: ${isDark ? CHARCOAL : "white"}; }</style>
</head>
<body>${tag("div", block, body, ' id="new_div"')}</body>
</html>`;
}
