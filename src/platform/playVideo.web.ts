import type * as Phone from "./playVideo";

// The library drops the promise of each element's play(), so a refusal or a quick pause would be an uncaught error.
export const playVideo: typeof Phone.playVideo = async (player) => {
  const mounted = "_mountedVideos" in player && player._mountedVideos instanceof Set ? [...player._mountedVideos] : [];
  const elements = mounted.filter((element) => element instanceof HTMLVideoElement);
  try {
    await Promise.all(elements.map((element) => element.play()));
    return true;
  } catch (error) {
    return !(error instanceof DOMException && error.name === "NotAllowedError");
  }
};
