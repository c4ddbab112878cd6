import { type AudioPlayer, type AudioSource, createAudioPlayer } from "expo-audio";
import { tryPlayer } from "./tryPlayer";

/** A player that reports its status every `updateInterval` milliseconds. Hand it to `releasePlayer` when done. */
export function openAudioPlayer(source: AudioSource, updateInterval: number): AudioPlayer {
  // Otherwise its pause or its end closes the app's one audio session on iOS, which stops a video or a dictation too.
  return createAudioPlayer(source, { updateInterval, keepAudioSessionActive: true });
}

export function releasePlayer(player: AudioPlayer): void {
  tryPlayer(() => player.pause());
  tryPlayer(() => player.remove());
  tryPlayer(() => player.release());
}
