import { postToApi } from "@/backend/rest";
import { readSigned } from "@/backend/storage/objects";
import { parseJson } from "@/lib/json";
import { recordOf } from "@/lib/looseValues";
import { readSlateDocument, type SlateNode } from "@/ui/richText/slate";

/** What a conversion gives in place of the text when it fails. Always this very list, so it can be told apart. */
export const FAILURE_DOCUMENT: SlateNode[] = [
  { type: "paragraph", children: [{ text: "No se pudo cargar el artículo correctamente, inténtalo más tarde" }] },
];

/** The JSON of a stored document, read through a signed address. Null on any failure. */
export function loadArticleContent(key: string | undefined): Promise<unknown> {
  return readSigned(key, async (reply) => parseJson((await reply.text()) || "{}") ?? null);
}

async function convert(path: string, request: Record<string, string>, field: string): Promise<SlateNode[]> {
  const reply = await postToApi("master", path, request).catch(() => null);
  return readSlateDocument(recordOf(reply)[field]) ?? FAILURE_DOCUMENT;
}

export function translateHtmlContent(articleId: string, html: string): Promise<SlateNode[]> {
  return convert("/translateHtmlContent", { html_content: html, article_id: articleId }, "slate_content");
}

/**
 * Converts without translating.
 * @public
 */
export function transformFromHtmlToSlate(sourceHtml: string): Promise<SlateNode[]> {
  return convert("/transformFromHtmlToSlate", { sourceHtml }, "slate");
}
