import type { AudioPlayer } from "expo-audio";
import { openAudioPlayer, releasePlayer } from "@/platform/audioPlayer";
import { displayUri } from "@/platform/files/fileSystem";
import { tryPlayer } from "@/platform/tryPlayer";

/** Each player holds one of the phone's few decoders. */
const AT_ONCE = 4;

/**
 * Reports the sources' lengths in seconds, at once and after each measurement: null until known, and 0 for an empty
 * source. Returns the function that stops it.
 */
export function measureDurations(sources: string[], report: (durations: (number | null)[]) => void): () => void {
  const durations = sources.map((source): number | null => (source ? null : 0));
  const waiting = [...sources.entries()].filter(([, source]) => source);
  const measuring = new Map<AudioPlayer, { remove: () => void }>();

  function finish(player: AudioPlayer) {
    measuring.get(player)?.remove();
    measuring.delete(player);
    releasePlayer(player);
  }

  function measure(index: number, source: string) {
    const player = openAudioPlayer(displayUri(source), 100);
    const subscription = player.addListener("playbackStatusUpdate", ({ isLoaded, duration }) => {
      if (!measuring.has(player) || !isLoaded || !(duration > 0)) return;
      finish(player);
      durations[index] = duration;
      report([...durations]);
      startNext();
    });
    measuring.set(player, subscription);
  }

  function startNext() {
    const next = waiting.shift();
    if (next) tryPlayer(() => measure(...next));
  }

  report([...durations]);
  for (let started = 0; started < AT_ONCE; started++) startNext();
  return () => {
    for (const player of [...measuring.keys()]) finish(player);
  };
}
