/*
 * Fetches CanvasKit, the WebAssembly build of Skia that a browser needs before Skia can draw.
 */
import type * as Phone from "./skiaRuntime";

export const loadSkia: typeof Phone.loadSkia = async () => {
  const { LoadSkiaWeb } = await import("@shopify/react-native-skia/lib/module/web/LoadSkiaWeb");
  // The library asks for its file by name, so `canvaskit.wasm` is requested as
  // `/generated/canvaskit.wasm`.
  await LoadSkiaWeb({ locateFile: (file: string) => `/generated/${file}` });
};
