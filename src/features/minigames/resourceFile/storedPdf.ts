import { normalizeAssetUrl } from "@/backend/games/gameSettings";
import { getStaticUrlPdf } from "@/backend/storage/objects";
import { firstText } from "@/features/interactive-kit/content";
import { warn } from "@/lib/log";
import { recordOf } from "@/lib/looseValues";
import type { Route } from "@/navigation/routes";

/** Either part may be empty: the viewer can fetch a file by its key alone. */
export interface StoredPdf {
  key: string;
  url: string;
}

/** An author gives a file as a stored reference, or as its address. */
export function readPdf(value: unknown): StoredPdf {
  const { key, url } = recordOf(value);
  return { key: firstText(key), url: normalizeAssetUrl(typeof value === "string" ? value : firstText(url)) ?? "" };
}

export const lacksAddress = ({ key, url }: StoredPdf) => key !== "" && url === "";

/** Signs a key that could not be signed when the game loaded. A failure leaves the file as it was. */
export async function withAddress(pdf: StoredPdf, logTag: string): Promise<StoredPdf> {
  if (!lacksAddress(pdf)) return pdf;
  const url = await getStaticUrlPdf(pdf.key);
  if (!url) warn(`[${logTag}] Error resolving PDF URL`, { key: pdf.key });
  return { ...pdf, url: url ?? "" };
}

export function pdfRoute({ key, url }: StoredPdf, title: string): Route {
  return {
    pathname: "/(modals)/lesson-pdf",
    params: { title, ...(key ? { s3Key: key } : {}), ...(url ? { url } : {}) },
  };
}
