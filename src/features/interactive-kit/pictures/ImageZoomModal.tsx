/*
 * Shows one picture whole, not cropped, inside the zoom modal. An asset without an address leaves
 * the modal without a picture, since no fallback is given.
 */
import { StyleSheet } from "react-native";
import { ZoomModal } from "@/ui/zoom/ZoomModal";
import type { MiniGameAsset } from "./assets";
import { GameImage } from "./GameImage";

type Props = { visible: boolean; asset: MiniGameAsset; onClose: () => void };

export function ImageZoomModal({ visible, asset, onClose }: Props) {
  // Downscaling is off so that detail is still there when the picture is enlarged.
  return (
    <ZoomModal visible={visible} onClose={onClose}>
      <GameImage asset={asset} contentFit="contain" allowDownscaling={false} style={styles.picture} />
    </ZoomModal>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1 },
});
