import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { useStore } from "@/lib/store";
import { useVoiceRecorder } from "@/platform/voiceRecorder";
import { createVoiceInput } from "./voiceInput";

/** Dictation for a composer. The operations keep their identity; the state changes many times a second while recording. */
export function useTalyxAudioInput() {
  const recorder = useVoiceRecorder();
  const [{ store, actions, attach }] = useState(() => createVoiceInput(recorder));
  // A tab stays mounted when it is left, and a microphone must not go on where nobody sees it.
  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? attach() : undefined), [attach, isFocused]);
  const state = useStore(store);
  return { ...state, ...actions };
}
