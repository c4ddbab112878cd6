/*
 * Draws a picture from any asset form through expo-image, and gives way to the fallback when there
 * is no address or the load has failed.
 */
import { Image, type ImageProps } from "expo-image";
import { type ReactNode, useState } from "react";
import { type MiniGameAsset, resolveMiniGameAssetUri } from "./assets";

type Props = Omit<ImageProps, "source"> & {
  asset: MiniGameAsset;
  /** What stands in for a picture that has no address or cannot be loaded. */
  fallback?: ReactNode;
};

export function GameImage({ asset, fallback, contentFit = "cover", onError, ...props }: Props) {
  const uri = resolveMiniGameAssetUri(asset);
  const [failed, setFailed] = useState<string | null>(null);
  // The failed address is remembered rather than a flag, so a new asset gets its own try. Without
  // a fallback, the image stays mounted after an error.
  if (!uri || (fallback && failed === uri)) return fallback;
  return (
    <Image
      source={typeof asset === "number" ? asset : { uri }}
      contentFit={contentFit}
      draggable={false}
      onError={(event) => {
        setFailed(uri);
        onError?.(event);
      }}
      {...props}
    />
  );
}
