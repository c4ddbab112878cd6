import type { AudioPlayer, AudioStatus } from "expo-audio";
import { useEffect, useMemo, useState } from "react";
import { warn } from "@/lib/log";
import { useAudioMode } from "@/platform/audioMode";
import { openAudioPlayer, releasePlayer } from "@/platform/audioPlayer";
import { displayUri } from "@/platform/files/fileSystem";
import { letBeHeard } from "@/platform/oneVoice";
import { playAudio } from "@/platform/playAudio";
import { tryPlayer } from "@/platform/tryPlayer";
import { useNotebooks } from "../../notebooks/NotebookContext";
import type { NotebookStorage } from "../../storage/notebookStorage";
import { measureDurations } from "./measureDurations";
import { activeSegment, hasEnded, layOutTimeline } from "./timeline";

export const DEFAULT_PODCAST_TITLE = "Podcast OzmiIA";

type Options = { title?: string; autoPlay?: boolean; playbackRate: number };

function openJoinedFile(storage: NotebookStorage, podcastId: string, sources: string[]): AudioPlayer | null {
  try {
    const file = storage.concatenatePodcastAudio(podcastId, sources);
    return file ? openAudioPlayer(displayUri(file), 250) : null;
  } catch (error) {
    warn("[TalyxStudio] the podcast could not be joined", { error });
    return null;
  }
}

/** A podcast's segments as one programme. There is a source for each segment, and a silent one's is empty. */
export function useUnifiedTimeline(podcastId: string | undefined, sources: string[], options: Options) {
  const { title, autoPlay = false, playbackRate } = options;
  const storage = useNotebooks().notebook?.storage;
  const [player, setPlayer] = useState<AudioPlayer | null>(null);
  const [status, setStatus] = useState<AudioStatus | null>(null);
  const [durations, setDurations] = useState<(number | null)[]>([]);
  // The list is a new one whenever its podcast changes at all, but only other files should restart playback.
  const sourceLines = sources.join("\n");

  useAudioMode("exclusive");

  useEffect(() => measureDurations(sourceLines.split("\n"), setDurations), [sourceLines]);

  // The joined file keeps its name when it gains segments, so the player is made here and not by its address.
  useEffect(() => {
    const files = sourceLines.split("\n").filter(Boolean);
    const opened = storage && podcastId && files.length > 0 ? openJoinedFile(storage, podcastId, files) : null;
    setPlayer(opened);
    setStatus(null);
    if (!opened) return;
    const subscription = opened.addListener("playbackStatusUpdate", setStatus);
    return () => {
      subscription.remove();
      tryPlayer(() => opened.clearLockScreenControls());
      releasePlayer(opened);
    };
  }, [storage, podcastId, sourceLines]);

  useEffect(() => {
    const nowPlaying = { title: title || DEFAULT_PODCAST_TITLE, artist: "OzmiIA" };
    tryPlayer(() =>
      player?.setActiveForLockScreen(true, nowPlaying, { showSeekForward: true, showSeekBackward: true }),
    );
  }, [player, title]);

  useEffect(() => void tryPlayer(() => player?.setPlaybackRate(playbackRate, "high")), [player, playbackRate]);

  // Once for each player: some report "not loaded" again while they seek, which must not undo a pause.
  const [loadedPlayer, setLoadedPlayer] = useState<AudioPlayer | null>(null);
  if (status?.isLoaded && loadedPlayer !== player) setLoadedPlayer(player);
  useEffect(() => {
    if (autoPlay && loadedPlayer) playAudio(loadedPlayer);
  }, [autoPlay, loadedPlayer]);

  const playing = status?.playing ?? false;
  useEffect(() => {
    if (playing && player) letBeHeard(player);
  }, [playing, player]);

  const fileDuration = status?.duration ?? 0;
  const totalElapsed = status?.currentTime ?? 0;
  // The offsets are reported upwards from an effect, which a new list at each render would run for ever.
  const { segmentOffsets, totalDuration } = useMemo(
    () => layOutTimeline(durations, fileDuration),
    [durations, fileDuration],
  );

  function seekTo(seconds: number) {
    // Without tolerances the system may stop short, in the previous speaker's segment.
    tryPlayer(() => player?.seekTo(Math.min(totalDuration, Math.max(0, seconds)), 0, 0));
  }

  function togglePlayPause() {
    if (!player) return;
    if (playing) return tryPlayer(() => player.pause());
    if (hasEnded(totalElapsed, fileDuration)) seekTo(0);
    playAudio(player);
  }

  const activeIndex = activeSegment(durations, totalElapsed);
  return { playing, totalElapsed, totalDuration, segmentOffsets, activeIndex, seekTo, togglePlayPause };
}
