/*
 * Connects the joined-file timeline to the playback controls. The speed lives here and goes into
 * `useUnifiedTimeline`, whose times and actions come back for the controls. The owner gets a seek
 * function through `seekRef` and the slower-changing status through `onStatusChange`.
 */
import { type Ref, useEffect, useImperativeHandle, useState } from "react";
import { PlayerControls } from "./PlayerControls";
import { useUnifiedTimeline } from "./useUnifiedTimeline";

export type Seek = (seconds: number) => void;

/** What the owner draws around the player. It leaves out the running time, which changes four times a second. */
export type ProgrammeStatus = { totalDuration: number; segmentOffsets: number[]; activeIndex: number };

export type UnifiedPlayerProps = {
  /**
   * While undefined, no file is joined and the controls have no player to act on.
   */
  podcastId: string | undefined;
  /** One for each segment; a silent segment's is empty. */
  sources: string[];
  title: string;
  autoPlay?: boolean;
  seekRef?: Ref<Seek>;
  onStatusChange?: (status: ProgrammeStatus) => void;
};

export function UnifiedPlayer({ podcastId, sources, title, autoPlay, seekRef, onStatusChange }: UnifiedPlayerProps) {
  const [playbackRate, setPlaybackRate] = useState(1);
  const timeline = useUnifiedTimeline(podcastId, sources, { title, autoPlay, playbackRate });
  // `seekTo` clamps to the programme, so the skip buttons may pass any sum: going back at second
  // 10 asks for -5 and lands on 0.
  const { totalElapsed, totalDuration, segmentOffsets, activeIndex, seekTo } = timeline;

  // Replaced along with `seekTo`, which clamps to the `totalDuration` of its own render. An old
  // one could cut a seek short at an earlier, smaller length.
  useImperativeHandle(seekRef, () => seekTo, [seekTo]);
  // `onStatusChange` should keep its identity, as a state setter does. An inline function that
  // stores the status would run this effect after every render.
  useEffect(() => {
    onStatusChange?.({ totalDuration, segmentOffsets, activeIndex });
  }, [onStatusChange, totalDuration, segmentOffsets, activeIndex]);

  return (
    <PlayerControls
      elapsed={totalElapsed}
      duration={totalDuration}
      onSeek={seekTo}
      playing={timeline.playing}
      onTogglePlay={timeline.togglePlayPause}
      back={{ icon: "rewind-15", label: "Retroceder 15 segundos", onPress: () => seekTo(totalElapsed - 15) }}
      forward={{ icon: "fast-forward-30", label: "Adelantar 30 segundos", onPress: () => seekTo(totalElapsed + 30) }}
      speed={playbackRate}
      onSpeedChange={setPlaybackRate}
    />
  );
}
