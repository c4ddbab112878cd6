import silence from "@assets/sounds/silence.wav";
import type { AudioPlayer } from "expo-audio";
import { warn } from "@/lib/log";
import { holdAudioMode } from "@/platform/audioMode";
import { openAudioPlayer, releasePlayer } from "@/platform/audioPlayer";
import { playAudio } from "@/platform/playAudio";

// The system suspends an app that has been put away, and its requests with it, unless it is playing sound.

let holders = 0;
let mode: ReturnType<typeof holdAudioMode> | undefined;
let player: AudioPlayer | undefined;

/** Never rejects: without the sound, work still goes on while the app is in front. */
export async function startKeepAlive(): Promise<void> {
  holders += 1;
  mode ??= holdAudioMode("background");
  try {
    await mode.ready;
    if (player || holders === 0) return;
    player = openAudioPlayer(silence, 10_000);
    player.loop = true;
    player.volume = 0;
    playAudio(player);
  } catch (error) {
    warn("[TalyxStudio] cannot stay awake in the background", { error });
  }
}

export function stopKeepAlive(): void {
  holders = Math.max(0, holders - 1);
  if (holders > 0) return;
  if (player) releasePlayer(player);
  mode?.release();
  player = undefined;
  mode = undefined;
}
