import { useEffect, useState } from "react";
import { useStore } from "@/lib/store";
import { useVoiceRecorder } from "@/platform/voiceRecorder";
import { createVoiceInput } from "./voiceInput";

/** Dictation for a composer. The operations keep their identity; the state changes many times a second while recording. */
export function useTalyxAudioInput() {
  const recorder = useVoiceRecorder();
  const [{ store, actions, attach }] = useState(() => createVoiceInput(recorder));
  useEffect(attach, [attach]);
  const state = useStore(store);
  return { ...state, ...actions };
}
