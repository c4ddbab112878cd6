import type { VideoPlayer } from "expo-video";
import type * as Phone from "./playVideo";
import { tryPlayer } from "./tryPlayer";

/** The players that are to play. A browser pauses one that gives up on its source. */
const started = new WeakSet<VideoPlayer>();

function elementsOf(player: VideoPlayer): HTMLVideoElement[] {
  const mounted = "_mountedVideos" in player && player._mountedVideos instanceof Set ? [...player._mountedVideos] : [];
  return mounted.filter((element) => element instanceof HTMLVideoElement);
}

// The library drops the promise of each element's play(), so a refusal or a quick pause would be an uncaught error.
export const playVideo: typeof Phone.playVideo = async (player) => {
  started.add(player);
  try {
    await Promise.all(elementsOf(player).map((element) => element.play()));
    return true;
  } catch (error) {
    const refused = error instanceof DOMException && error.name === "NotAllowedError";
    if (refused) started.delete(player);
    return !refused;
  }
};

export const pauseVideo: typeof Phone.pauseVideo = (player) => {
  started.delete(player);
  tryPlayer(() => player.pause());
};

export const reloadVideo: typeof Phone.reloadVideo = async (player) => {
  // Without an error it is loading again already, and would start over.
  for (const element of elementsOf(player).filter(({ error }) => error)) {
    const { currentTime, playbackRate } = element;
    element.load();
    Object.assign(element, { currentTime, playbackRate });
    // Told to play sooner, it would report its position in a video of unknown length.
    element.onloadedmetadata = () => {
      element.onloadedmetadata = null;
      if (started.has(player)) void playVideo(player);
    };
  }
};

export const leaveFullScreen: typeof Phone.leaveFullScreen = async () => undefined;

// A browser keeps an element that has left the page, with its decoder and its download, for as long as it has a source.
export const followPlayer: typeof Phone.followPlayer = (player) => {
  const elements = elementsOf(player);
  const subscription = player.addListener("playingChange", ({ isPlaying }) => {
    if (isPlaying) started.add(player);
    else if (!elements.some(({ error }) => error)) started.delete(player);
  });
  return () => {
    subscription.remove();
    for (const element of elements.filter(({ isConnected }) => !isConnected)) {
      element.removeAttribute("src");
      element.load();
    }
  };
};
