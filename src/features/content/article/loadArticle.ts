import { readArticle, type StoredArticle } from "@/backend/catalog/items";
import { required } from "@/backend/graphql/required";
import { getStaticUrlImg } from "@/backend/storage/addresses";
import type { ActionItem } from "@/features/actions/actionItem";
import { readLocalCopy } from "@/features/downloads/downloadFiles";
import type { Downloadable } from "@/features/downloads/downloadItem";
import { articleDateLine } from "@/lib/articleDate";
import { parseJson } from "@/lib/json";
import { numberOf, recordOf, textOf } from "@/lib/looseValues";
import { withTimeLimit } from "@/lib/time";
import { readSlateDocument, type SlateNode } from "@/ui/richText/slate";
import { FAILURE_DOCUMENT, loadArticleContent, translateHtmlContent } from "./articleContent";
import { DISCLAIMER } from "./disclaimer";

export type Reading = {
  article: ActionItem & Downloadable & { number_of_comments?: number | null };
  body: SlateNode[];
  /** False when the body only apologises for a text that could not be had. */
  hasText: boolean;
  dateLine: string;
  cover?: string;
};

async function loadText(article: StoredArticle): Promise<SlateNode[] | null> {
  const { id, version, translated, content, content_in_S3, slate_content } = article;
  if (version === 1) {
    return readSlateDocument(content_in_S3 ? await loadArticleContent(content_in_S3.key) : parseJson(content));
  }
  if (translated === 1) return readSlateDocument(await loadArticleContent(slate_content?.key));
  const source = await loadArticleContent(content_in_S3?.key);
  return source === null ? null : translateHtmlContent(id, textOf(recordOf(source).html_content) ?? "");
}

/** Null for an unknown id. Rejects when the record or its stored text cannot be read. */
async function fetchArticle(id: string): Promise<Reading | null> {
  const article = await readArticle(id);
  if (!article) return null;
  const text = required(await loadText(article));
  const reading = { article, hasText: text !== FAILURE_DOCUMENT, dateLine: articleDateLine(article) };
  return article.version === 1
    ? { ...reading, body: text, cover: getStaticUrlImg(article.img?.key) }
    : { ...reading, body: [...text, ...DISCLAIMER] };
}

/** Null when there is no usable offline copy. */
async function readSavedArticle(id: string): Promise<Reading | null> {
  const copy = await readLocalCopy("articles", id);
  const body = readSlateDocument(copy?.main_content);
  if (!body) return null;
  const saved = recordOf(copy?.article_data);
  const article = {
    id,
    type: "Article",
    title: textOf(saved.title),
    subtitle: textOf(saved.subtitle),
    author: textOf(saved.author),
    abstract: textOf(saved.abstract),
    version: numberOf(saved.version),
  };
  return { article, body, hasText: true, dateLine: textOf(saved.date) ?? "" };
}

/** How long a saved article waits for a newer one. A network can be there and answer nothing. */
const NEWER_LIMIT_MS = 5000;

/** The article as it is now. The offline copy serves without network, and whenever the article cannot be had. */
export async function loadArticle(id: string, offline: boolean): Promise<Reading | null> {
  const saved = await readSavedArticle(id);
  if (offline) return saved;
  const request = fetchArticle(id);
  const current = await (saved ? withTimeLimit(request, NEWER_LIMIT_MS) : request).catch(() => null);
  return current?.hasText ? current : (saved ?? current);
}
