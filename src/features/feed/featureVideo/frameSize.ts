const FEATURE_VIDEO_ASPECT = 6 / 13;
const MAX_WIDTH = 300;

/** The tallest portrait frame that fits between the sheet's headline and its benefit line. */
export function frameSize(window: { width: number; height: number }) {
  const availableHeight = Math.max(0, window.height * 0.92 - 164 - 96);
  const width = Math.min(availableHeight * FEATURE_VIDEO_ASPECT, window.width - 48, MAX_WIDTH);
  return { width: Math.round(width), height: Math.round(width / FEATURE_VIDEO_ASPECT) };
}
