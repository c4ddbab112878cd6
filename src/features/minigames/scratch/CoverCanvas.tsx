/*
 * Paints the cover, a picture or a flat colour, and cuts the rubbed path out of it.
 */
import { Canvas, Image, Mask, Path, Rect, type SkImage } from "@shopify/react-native-skia";
import type { SharedValue } from "react-native-reanimated";
import { BRUSH_RADIUS } from "./scratching";

type Props = { width: number; height: number; color: string; image: SkImage | null; erased: SharedValue<string> };

export function CoverCanvas({ width, height, color, image, erased }: Props) {
  const card = { x: 0, y: 0, width, height };
  // In a luminance mask white keeps the cover and black removes it. The path runs along the middle
  // of the brush, so the stroke is twice the radius wide.
  const mask = (
    <>
      <Rect {...card} color="white" />
      <Path
        path={erased}
        color="black"
        style="stroke"
        strokeWidth={2 * BRUSH_RADIUS}
        strokeCap="round"
        strokeJoin="round"
      />
    </>
  );
  return (
    <Canvas style={{ width, height }}>
      <Mask mode="luminance" clip={false} mask={mask}>
        {image ? <Image {...card} image={image} fit="cover" /> : <Rect {...card} color={color} />}
      </Mask>
    </Canvas>
  );
}
