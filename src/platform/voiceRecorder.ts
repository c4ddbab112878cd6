import { AudioQuality, IOSOutputFormat, type RecordingOptions, useAudioRecorder } from "expo-audio";
import { disk } from "./files/disk";

export type VoiceRecorder = Pick<
  ReturnType<typeof useAudioRecorder>,
  "prepareToRecordAsync" | "record" | "stop" | "getStatus" | "uri"
>;

/** Speech for a transcription service: one channel at 16 kHz, with its level metered. */
const SPEECH: RecordingOptions = {
  extension: ".amr",
  sampleRate: 16_000,
  numberOfChannels: 1,
  // The best of AMR-WB's modes. Linear PCM ignores it.
  bitRate: 23_850,
  isMeteringEnabled: true,
  android: { outputFormat: "amrwb", audioEncoder: "amr_wb" },
  ios: {
    // The recorder takes its container from the extension, and AMR's cannot hold linear PCM.
    extension: ".wav",
    outputFormat: IOSOutputFormat.LINEARPCM,
    audioQuality: AudioQuality.HIGH,
    linearPCMBitDepth: 16,
    linearPCMIsBigEndian: false,
    linearPCMIsFloat: false,
  },
  web: { mimeType: "audio/webm", bitsPerSecond: 64_000 },
};

export const useVoiceRecorder = (): VoiceRecorder => useAudioRecorder(SPEECH);

/** The last recording, as a path that `files/fileSystem` can read. */
export async function recordedFile(recorder: VoiceRecorder): Promise<string | null> {
  const uri = recorder.uri || recorder.getStatus().url;
  return uri ? disk.adopt(uri, "recording") : null;
}
