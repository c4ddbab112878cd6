/*
 * Shows a picture as a button that opens the same asset in a zoom modal. The open flag lives here,
 * set by a press and cleared by the modal's `onClose`.
 */
import { useState } from "react";
import { Pressable } from "react-native";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { type MiniGameAsset, resolveMiniGameAssetUri } from "@/features/interactive-kit/pictures/assets";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { ImageZoomModal } from "@/features/interactive-kit/pictures/ImageZoomModal";

/** An illustration, drawn whole, that opens over the whole screen. */
export function ZoomablePicture({ asset }: { asset: MiniGameAsset }) {
  const [open, setOpen] = useState(false);
  // An asset without an address draws nothing, not even an empty button. The check comes after
  // `useState` because hooks must run in the same order on every render.
  if (!resolveMiniGameAssetUri(asset)) return null;

  const enlarge = () => {
    playMiniGameHaptic("select");
    setOpen(true);
  };

  return (
    <>
      <Pressable role="button" aria-label="Ampliar imagen" onPress={enlarge}>
        <GameImage asset={asset} contentFit="contain" style={gameStyles.heroImage} />
      </Pressable>
      <ImageZoomModal visible={open} asset={asset} onClose={() => setOpen(false)} />
    </>
  );
}
