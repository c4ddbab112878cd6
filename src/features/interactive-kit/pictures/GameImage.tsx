import { Image, type ImageProps } from "expo-image";
import { type MiniGameAsset, resolveMiniGameAssetUri } from "./assets";

type Props = Omit<ImageProps, "source"> & { asset: MiniGameAsset };

/** Draws nothing when the asset gives no address. */
export function GameImage({ asset, contentFit = "cover", ...props }: Props) {
  const uri = resolveMiniGameAssetUri(asset);
  if (!uri) return null;
  return (
    <Image source={typeof asset === "number" ? asset : { uri }} contentFit={contentFit} draggable={false} {...props} />
  );
}
