/*
 * Draws a picture in shades of grey with Skia, at a given size, and nothing until the image is
 * there.
 */
import { Canvas, ColorMatrix, FilterMode, Image, MipmapMode } from "@shopify/react-native-skia";
import { usePicture } from "@/features/interactive-kit/pictures/usePicture";

const LUMA = [0.21, 0.72, 0.07, 0, 0];
/**
 * Four rows of five for red, green, blue and alpha. The weights add up to 1, so white stays white,
 * while pure red becomes 0.21 in all three channels. The last row keeps alpha.
 */
const GREY = [...LUMA, ...LUMA, ...LUMA, 0, 0, 0, 1, 0];
const SMOOTH = { filter: FilterMode.Linear, mipmap: MipmapMode.Linear };

export function GreyPicture({ uri, width, height }: { uri: string; width: number; height: number }) {
  const { image } = usePicture(uri);
  if (!image) return null;
  return (
    // A browser allows only a few drawing contexts, and a scene can hold many objects.
    <Canvas __destroyWebGLContextAfterRender style={{ width, height }}>
      <Image image={image} fit="cover" x={0} y={0} width={width} height={height} sampling={SMOOTH}>
        <ColorMatrix matrix={GREY} />
      </Image>
    </Canvas>
  );
}
