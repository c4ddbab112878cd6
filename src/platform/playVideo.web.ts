import type { VideoPlayer } from "expo-video";
import { ignore } from "@/lib/errors";
import type * as Phone from "./playVideo";
import { tryPlayer } from "./tryPlayer";

function elementsOf(player: VideoPlayer): HTMLVideoElement[] {
  const mounted = "_mountedVideos" in player && player._mountedVideos instanceof Set ? [...player._mountedVideos] : [];
  return mounted.filter((element) => element instanceof HTMLVideoElement);
}

// The library drops the promise of each element's play(), so a refusal or a quick pause would be an uncaught error.
export const playVideo: typeof Phone.playVideo = async (player) => {
  try {
    await Promise.all(elementsOf(player).map((element) => element.play()));
    return true;
  } catch (error) {
    return !(error instanceof DOMException && error.name === "NotAllowedError");
  }
};

export const pauseVideo: typeof Phone.pauseVideo = (player) => tryPlayer(() => player.pause());

export const reloadVideo: typeof Phone.reloadVideo = async (player) => {
  // Without an error it is loading again already, and would start over.
  for (const element of elementsOf(player).filter(({ error }) => error)) {
    const { paused, currentTime } = element;
    element.load();
    element.currentTime = currentTime;
    if (!paused) element.play().catch(ignore);
  }
};

export const leaveFullScreen: typeof Phone.leaveFullScreen = async () => undefined;

// A browser keeps an element that has left the page, with its decoder and its download, for as long as it has a source.
export const followPlayer: typeof Phone.followPlayer = (player) => {
  const elements = elementsOf(player);
  return () => {
    for (const element of elements.filter(({ isConnected }) => !isConnected)) {
      element.removeAttribute("src");
      element.load();
    }
  };
};
