import { warn } from "@/lib/log";
import { loadSkia } from "@/platform/skiaRuntime";
import { loadedValue, useRequest } from "@/ui/useRequest";
import { dominantColor, edgeColors, type PixelSource, type SamplingOptions } from "./imageColors";

type Sampler<Colors> = (picture: PixelSource, options: SamplingOptions) => Colors | null;

async function sampleAt<Colors>(source: string, sample: (picture: PixelSource) => Colors | null, subject: string) {
  try {
    await loadSkia();
    const { withPixels } = await import("./decodePicture");
    return await withPixels(source, sample);
  } catch (error) {
    warn(`[MiniGame imageColor] Error extracting image ${subject}`, { error });
    return null;
  }
}

/** The latest result, with the address that it belongs to. Equal options in a new object start no new sampling. */
function useSample<Colors>(source: string | null, options: SamplingOptions, sampler: Sampler<Colors>, subject: string) {
  async function sample() {
    return source ? { source, colors: await sampleAt(source, (picture) => sampler(picture, options), subject) } : null;
  }
  const refresh = { enabled: Boolean(source), refreshKey: JSON.stringify([source, options]) };
  return loadedValue(useRequest(sample, Boolean(source), refresh).outcome);
}

/** Keeps the last picture's colour while the next one loads, so that a page does not flash between two. */
export function useImageDominantColor(source: string | null, options: SamplingOptions = {}) {
  return useSample(source, options, dominantColor, "color")?.colors ?? null;
}

export function useImageEdgeColors(source: string | null, options: SamplingOptions = {}) {
  const sampled = useSample(source, options, edgeColors, "edge colors");
  return sampled && sampled.source === source ? sampled.colors : null;
}
