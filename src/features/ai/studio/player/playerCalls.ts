import type { AudioPlayer } from "expo-audio";
import { ignore } from "@/lib/errors";

/** A player throws once it has been released or has lost the audio session, and the user can do nothing about either. */
export function attempt(call: () => unknown): void {
  void (async () => call())().catch(ignore);
}

export function releasePlayer(player: AudioPlayer): void {
  attempt(() => player.pause());
  attempt(() => player.remove());
  attempt(() => player.release());
}
