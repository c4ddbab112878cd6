import type { VoiceRecorder } from "@/platform/voiceRecorder";
import { createVoiceInput, normalizeMetering } from "./voiceInput";

test("the microphone's level", () => {
  const levels = [undefined, -160, -57, -40, -20, 0].map((decibels) => Number(normalizeMetering(decibels).toFixed(4)));
  expect(levels).toEqual([0, 0, 0, 0.3622, 0.7266, 1]);
});

test("a microphone that was taken can be used once it is free", async () => {
  let isTaken = true;
  let isPrepared = false;
  // As Android's.
  const recorder = {
    async prepareToRecordAsync() {
      if (isPrepared) throw new Error("AudioRecorder has already been prepared");
      isPrepared = true;
    },
    record() {
      if (isTaken) throw new Error("Call to function 'AudioRecorder.record' has been rejected.");
    },
    async stop() {
      isPrepared = false;
    },
  } as VoiceRecorder;

  const { store, actions, attach } = createVoiceInput(recorder);
  attach();
  await expect(actions.startRecording()).rejects.toThrow("No pudimos activar el micrófono.");
  isTaken = false;
  await actions.startRecording();
  expect(store.get()).toMatchObject({ isRecording: true, error: null });
  await actions.cancelRecording();
});
