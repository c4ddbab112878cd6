import { Asset } from "expo-asset";
import { normalizeAssetUrl } from "@/backend/games/gameSettings";
import { isRecord } from "@/lib/json";

/** One of the app's own pictures, an address, a path on the site or a stored reference. Anything else is no picture. */
export type MiniGameAsset = unknown;

export function resolveMiniGameAssetUri(asset: MiniGameAsset): string | null {
  // The web build hands over the app's own pictures as `{ uri }` rather than as numbers.
  if (isRecord(asset) && typeof asset.uri === "string") return asset.uri;
  if (typeof asset !== "number") return normalizeAssetUrl(asset);
  try {
    const { localUri, uri } = Asset.fromModule(asset);
    return localUri ?? uri;
  } catch {
    return null;
  }
}
