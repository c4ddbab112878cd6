import keyClick from "@assets/sounds/typewriter-key.wav";
import type { AudioPlayer } from "expo-audio";
import { ignore } from "@/lib/errors";
import { holdAudioMode } from "@/platform/audioMode";
import { openAudioPlayer, releasePlayer } from "@/platform/audioPlayer";
import { playAudio } from "@/platform/playAudio";

/** Any faster, and the clicks blur into a buzz. */
const SHORTEST_GAP_MS = 70;

let keyboard: { player: AudioPlayer; mode: ReturnType<typeof holdAudioMode> } | undefined;
let lastClickAt = 0;

function createKeyboard() {
  const player = openAudioPlayer(keyClick, 1000);
  player.volume = 0.32;
  return { player, mode: holdAudioMode("sound") };
}

/** One click, through a player that every chapter shares. Never rejects. */
export async function playTypewriterKeySound(): Promise<void> {
  const now = Date.now();
  if (now - lastClickAt < SHORTEST_GAP_MS) return;
  lastClickAt = now;
  try {
    keyboard ??= createKeyboard();
    const { player, mode } = keyboard;
    await mode.ready.catch(ignore);
    if (player.isLoaded) await player.seekTo(0);
    playAudio(player);
  } catch {
    // Typing goes on in silence.
  }
}

/**
 * Frees the player; the next click makes a new one.
 * @public
 */
export function releaseTypewriterKeySound(): void {
  if (!keyboard) return;
  keyboard.mode.release();
  releasePlayer(keyboard.player);
  keyboard = undefined;
}
