/*
 * Keeps one playback record in state and returns the functions that change it. Reports from the
 * video come in through `videoLoaded` and `handleOnTimeUpdate`. Seeks and skips go out through
 * `myRef` and also update the record at once, without waiting for the next report.
 */
import { type RefObject, useState } from "react";
import { ignore } from "@/lib/errors";
import type { SeekHandle } from "../player/OzmiVideo";
import type { PlaybackStatus, SkipDirection } from "../player/playbackRules";
import { INITIAL_PLAYER_STATE, type PlayerState, positionAt, skipTarget } from "./playerState";

export type VideoControls = ReturnType<typeof useVideoPlayer>;

/** The playback record that the layers of an interactive video share. A new `video` starts it over. */
export function useVideoPlayer(myRef: RefObject<SeekHandle | null>, video: string) {
  const [playerState, setPlayerState] = useState(INITIAL_PLAYER_STATE);
  const [heldVideo, setHeldVideo] = useState(video);
  if (heldVideo !== video) {
    setHeldVideo(video);
    // A drag under way outlives the change of video.
    setPlayerState({ ...INITIAL_PLAYER_STATE, isScrolling: playerState.isScrolling });
  }

  const change = (changed: (state: PlayerState) => Partial<PlayerState>) =>
    setPlayerState((state) => ({ ...state, ...changed(state) }));

  const handleVideoTime = (target: number) => {
    myRef.current?.setPositionAsync(target).catch(ignore);
    // Uses the duration stored by `videoLoaded`: 30000 of 120000 ms gives 25 percent.
    change(({ duration }) => positionAt(target, duration));
  };

  return {
    playerState,
    togglePlay: (playing?: boolean) => change(({ isPlaying }) => ({ isPlaying: playing ?? !isPlaying })),
    toggleSlider: (dragged?: boolean) => change(({ isScrolling }) => ({ isScrolling: dragged ?? !isScrolling })),
    // Ticks change nothing during a drag, or they would pull the slider back to the playing
    // position.
    handleOnTimeUpdate: ({ positionMillis, durationMillis }: PlaybackStatus) =>
      change(({ isScrolling }) => (isScrolling ? {} : positionAt(positionMillis, durationMillis))),
    videoLoaded: ({ positionMillis, durationMillis }: PlaybackStatus) =>
      change(() => ({ ...positionAt(positionMillis, durationMillis), duration: durationMillis, loading: false })),
    handleVideoTime,
    handleForwardAndBackward: (direction: SkipDirection) =>
      handleVideoTime(skipTarget(playerState.currentTime, direction)),
  };
}
