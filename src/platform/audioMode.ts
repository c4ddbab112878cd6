import { type AudioMode, setAudioModeAsync } from "expo-audio";
import { useEffect } from "react";
import { warnAs } from "@/lib/log";
import { createTurns } from "@/lib/turns";

// The system keeps one audio mode for the whole app, and setting it resets whatever the call leaves out. So each user
// of sound holds what it needs here, and the mode is the sum: a key click cannot silence a job in the background.

/**
 * Every use plays with the silent switch on. "background" goes on when the app is left; "exclusive" does too, and
 * interrupts other apps, which the lock-screen controls require.
 */
export type AudioUse = "sound" | "recording" | "background" | "exclusive";

const holds = new Set<{ use: AudioUse }>();
const inTurn = createTurns();

function currentMode(): Partial<AudioMode> {
  const uses = new Set([...holds].map((hold) => hold.use));
  return {
    playsInSilentMode: true,
    allowsRecording: uses.has("recording"),
    shouldPlayInBackground: uses.has("background") || uses.has("exclusive"),
    interruptionMode: uses.has("exclusive") ? "doNotMix" : "mixWithOthers",
  };
}

/** One change at a time, so that an earlier one can never land last. */
function applyMode(): Promise<void> {
  const change = inTurn(() => setAudioModeAsync(currentMode()));
  // Most callers do not wait for it.
  change.catch(warnAs("[audio] the mode could not be set"));
  return change;
}

/** `ready` resolves once the mode is in force and rejects when the system refuses it; it need not be awaited. */
export function holdAudioMode(use: AudioUse): { ready: Promise<void>; release: () => void } {
  const hold = { use };
  holds.add(hold);
  return {
    ready: applyMode(),
    release() {
      if (holds.delete(hold)) void applyMode();
    },
  };
}

/** Holds a use while the component is mounted; null holds nothing. */
export function useAudioMode(use: AudioUse | null): void {
  useEffect(() => (use ? holdAudioMode(use).release : undefined), [use]);
}
