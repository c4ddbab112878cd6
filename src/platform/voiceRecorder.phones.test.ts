/*
 * Checks that the options passed to `useAudioRecorder` come out of expo-audio's own conversion
 * with a matching format and extension on each system.
 */
import { renderHook } from "@testing-library/react-native";
import { useAudioRecorder } from "expo-audio";
import { Platform } from "react-native";
import { useVoiceRecorder } from "./voiceRecorder";

/**
 * The real conversion is needed here, because it lays the system's own block over the shared
 * options: on iOS `.wav` replaces `.amr`.
 */
const { createRecordingOptions } = jest.requireActual("expo-audio/build/utils/options");

test("the system's recorder is given a file whose container can hold its format", () => {
  renderHook(useVoiceRecorder);
  const { outputFormat, extension } = createRecordingOptions(jest.mocked(useAudioRecorder).mock.lastCall?.[0]);
  expect([outputFormat, extension]).toEqual(Platform.OS === "ios" ? ["lpcm", ".wav"] : ["amrwb", ".amr"]);
});
