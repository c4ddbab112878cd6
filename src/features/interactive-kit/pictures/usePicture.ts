/*
 * Gives a component a decoded picture together with its loading state. The asset becomes an
 * address, the address keys a request, and the request starts Skia and decodes. A failure comes
 * back as a state, not as an exception.
 */
import type { SkImage } from "@shopify/react-native-skia";
import { warn } from "@/lib/log";
import { loadSkia } from "@/platform/skiaRuntime";
import { loadedValue, useRequest } from "@/ui/useRequest";
import { type MiniGameAsset, resolveMiniGameAssetUri } from "./assets";

/**
 * Checking for "ready" is enough to narrow both the image and the aspect ratio to non-null.
 */
export type Picture =
  | { status: "none" | "loading" | "failed"; image: null; aspectRatio: null }
  | { status: "ready"; image: SkImage; aspectRatio: number };

const NONE: Picture = { status: "none", image: null, aspectRatio: null };
const LOADING: Picture = { ...NONE, status: "loading" };
const FAILED: Picture = { ...NONE, status: "failed" };

async function loadPicture(uri: string): Promise<Picture> {
  try {
    await loadSkia();
    // The decoder imports Skia at its top, so it is imported only after the engine has loaded.
    const { decodePicture } = await import("./decodePicture");
    const image = await decodePicture(uri);
    return { status: "ready", image, aspectRatio: image.width() / image.height() };
  } catch (error) {
    warn("[MiniGame] a picture could not be loaded", { error });
    return FAILED;
  }
}

/** Loads a picture into the 2D canvas, for its size, its pixels or to draw it there. It starts the engine itself. */
export function usePicture(asset: MiniGameAsset): Picture & { retry: () => void } {
  const uri = resolveMiniGameAssetUri(asset);
  // The address is the request's key. Without one the request is disabled, and the empty string
  // only satisfies the types.
  const { outcome, retry } = useRequest(() => loadPicture(uri ?? ""), uri ?? "", { enabled: Boolean(uri) });
  return { ...(uri ? (loadedValue(outcome) ?? LOADING) : NONE), retry };
}
