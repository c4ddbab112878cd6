import { isRecord, parseNestedJson, type UnknownRecord } from "@/lib/json";
import { settings } from "../settings/settings";
import { getStaticUrlImg } from "../storage/addresses";
import { getStaticUrlPdf } from "../storage/objects";

/** The object in a stored JSON value. Some editors encode it twice; anything unreadable is the fallback. */
export function parseJSON(value: unknown, fallback: UnknownRecord = {}): UnknownRecord {
  const parsed = parseNestedJson(value);
  return isRecord(parsed) ? parsed : fallback;
}

/** The value with a `url` beside the `key` of every stored reference in it. */
async function resolveAssetValue(value: unknown): Promise<unknown> {
  if (Array.isArray(value)) return Promise.all(value.map(resolveAssetValue));
  return isRecord(value) ? resolveAssetRecord(value) : value;
}

export async function resolveAssetRecord(record: UnknownRecord): Promise<UnknownRecord> {
  const { key, url } = record;
  if (key && typeof key === "string" && !url) {
    return { ...record, url: key.toLowerCase().endsWith(".pdf") ? await getStaticUrlPdf(key) : getStaticUrlImg(key) };
  }
  const entries = Object.entries(record).map(async ([name, value]) => [name, await resolveAssetValue(value)] as const);
  return Object.fromEntries(await Promise.all(entries));
}

/** The address of an authored asset: a whole address, a path on the product's site, or a stored reference. */
export function normalizeAssetUrl(asset: unknown): string | null {
  if (isRecord(asset)) {
    if (asset.url) return typeof asset.url === "string" ? normalizeAssetUrl(asset.url) : null;
    return asset.key && typeof asset.key === "string" ? getStaticUrlImg(asset.key) : null;
  }
  const text = typeof asset === "string" ? asset.trim() : "";
  if (text.startsWith("/")) return settings.hosts.site + text;
  if (text.startsWith("images/")) return `${settings.hosts.site}/${text}`;
  return text || null;
}
