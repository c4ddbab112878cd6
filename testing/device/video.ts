import { Platform } from "react-native";
import { createIdlePlayer, nothing, usePlayerFor } from "./idlePlayer";

export const VideoView = "VideoView";

/** It starts with each system's own defaults, which are not always the documented ones. */
function createPlayer() {
  const ios = Platform.OS === "ios";
  let rate = 1;
  const fields = {
    playing: false,
    status: "idle",
    currentTime: 0,
    duration: 0,
    loop: false,
    muted: false,
    volume: 1,
    preservesPitch: ios,
    audioMixingMode: ios ? "doNotMix" : "auto",
    timeUpdateEventInterval: 0,
    staysActiveInBackground: false,
    showNowPlayingNotification: false,
    get playbackRate() {
      return rate;
    },
    // To iOS, playing is having a rate.
    set playbackRate(next: number) {
      rate = next;
      if (ios) setPlaying(true);
    },
  };
  const player = createIdlePlayer(fields, {
    // One that has given up on its source ignores it, without a word.
    play: () => fields.status !== "error" && setPlaying(true),
    pause: () => setPlaying(false),
    seekBy: nothing,
    replaceAsync: async () => void Object.assign(fields, { status: "loading", currentTime: 0 }),
  });

  function setPlaying(isPlaying: boolean): void {
    if (fields.playing === isPlaying) return;
    fields.playing = isPlaying;
    player.emit("playingChange", { isPlaying });
  }

  return Object.assign(player, {
    /** Has loaded a source of this many seconds. */
    load(duration: number) {
      Object.assign(player, { duration, status: "readyToPlay" });
      player.emit("statusChange", { status: "readyToPlay" });
    },
    /** Plays on to this second, without any of the app's timers having run. */
    playTo(currentTime: number) {
      setPlaying(true);
      player.currentTime = currentTime;
      if (fields.timeUpdateEventInterval > 0) player.emit("timeUpdate", { currentTime });
    },
    playToEnd() {
      player.currentTime = fields.duration;
      setPlaying(false);
      player.emit("playToEnd");
    },
  });
}

export const createVideoPlayer = jest.fn(createPlayer);

export function lastVideoPlayer(): ReturnType<typeof createPlayer> {
  return createVideoPlayer.mock.results.at(-1)?.value;
}

export function useVideoPlayer(source: unknown, setup?: (player: ReturnType<typeof createPlayer>) => void) {
  return usePlayerFor(source, () => {
    const player = createVideoPlayer();
    setup?.(player);
    return player;
  });
}
