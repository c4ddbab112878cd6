import { requestRecordingPermissionsAsync } from "expo-audio";
import { toTalyxUserError } from "@/backend/ai/errorWording";
import { transcribeAudio } from "@/backend/ai/speech";
import { ignore } from "@/lib/errors";
import { warnAs } from "@/lib/log";
import { createStore } from "@/lib/store";
import { holdAudioMode } from "@/platform/audioMode";
import { fileExists, readBase64 } from "@/platform/files/fileSystem";
import { recordedFile, type VoiceRecorder } from "@/platform/voiceRecorder";

const POLL_MS = 60;
const SILENT_DB = -58;
const LOUD_DB = -4;
const NOISE_FLOOR = 0.03;

/** What the service expects, whatever the platform has recorded. */
const UPLOAD = { fileName: "talyx-recording.amr", mimeType: "audio/amr-wb" };

interface VoiceState {
  isRecording: boolean;
  durationMillis: number;
  /** From 0 to 1. */
  metering: number;
  /** The recording is being transcribed. */
  isSubmitting: boolean;
  error: string | null;
}

const NOT_RECORDING = { isRecording: false, durationMillis: 0, metering: 0 };

/** From dBFS to 0 to 1, lifting quiet speech. */
export function normalizeMetering(decibels = SILENT_DB): number {
  const share = (Math.min(decibels, LOUD_DB) - SILENT_DB) / (LOUD_DB - SILENT_DB);
  const level = Math.max(0, (share - NOISE_FLOOR) / (1 - NOISE_FLOOR));
  return Math.min(1, 0.68 * level ** 0.82 + 0.32 * level);
}

/** Each operation that fails keeps a sentence in `error`, and rejects with it. */
export function createVoiceInput(recorder: VoiceRecorder) {
  const store = createStore<VoiceState>({ ...NOT_RECORDING, isSubmitting: false, error: null });
  let isAttached = false;
  let isStarting = false;
  let poll: ReturnType<typeof setInterval> | undefined;
  let releaseAudio: (() => void) | undefined;

  function worded(failure: unknown, fallback: string) {
    warnAs("[voice] the recording failed")(failure);
    const error = toTalyxUserError(failure, fallback);
    store.merge({ error: error.message });
    return error;
  }

  function readRecorder() {
    const { durationMillis, metering } = recorder.getStatus();
    store.merge({ durationMillis, metering: normalizeMetering(metering) });
  }

  async function stop() {
    const release = releaseAudio;
    clearInterval(poll);
    store.merge(NOT_RECORDING);
    try {
      await recorder.stop();
    } finally {
      release?.();
    }
  }

  const actions = {
    clearError: () => store.merge({ error: null }),

    async startRecording(): Promise<void> {
      if (isStarting || store.get().isRecording) return;
      isStarting = true;
      store.merge({ error: null });
      try {
        const { granted } = await requestRecordingPermissionsAsync();
        if (!granted) throw new Error("No hay permisos para usar el microfono.");
        const mode = holdAudioMode("recording");
        releaseAudio = mode.release;
        await mode.ready;
        await recorder.prepareToRecordAsync();
        recorder.record();
        // The owner may have gone while the system asked for the permission.
        if (!isAttached) return await stop();
        store.merge({ isRecording: true });
        poll = setInterval(readRecorder, POLL_MS);
      } catch (failure) {
        // Once prepared, Android's recorder takes no other start until it is stopped.
        stop().catch(ignore);
        throw worded(failure, "No pudimos activar el micrófono. Inténtalo de nuevo.");
      } finally {
        isStarting = false;
      }
    },

    /** The transcript; empty when nothing was being recorded. */
    async stopRecordingAndTranscribe(): Promise<string> {
      if (!store.get().isRecording) return "";
      store.merge({ isSubmitting: true, error: null });
      try {
        await stop();
        const file = await recordedFile(recorder);
        if (!file) throw new Error("No se encontro el audio grabado.");
        if (!fileExists(file)) throw new Error("No fue posible leer la grabacion.");
        return (await transcribeAudio({ base64: await readBase64(file), ...UPLOAD })).text;
      } catch (failure) {
        throw worded(failure, "No pudimos transcribir el audio. Inténtalo de nuevo.");
      } finally {
        store.merge({ isSubmitting: false });
      }
    },

    async cancelRecording(): Promise<void> {
      if (!store.get().isRecording) return;
      await stop().catch((failure) => {
        throw worded(failure, "No pudimos detener la grabación. Inténtalo de nuevo.");
      });
    },
  };

  return {
    store,
    actions,
    /** Returns the function that frees the microphone when the owner goes or is hidden. */
    attach(): () => void {
      isAttached = true;
      return () => {
        isAttached = false;
        actions.cancelRecording().catch(ignore);
      };
    },
  };
}
