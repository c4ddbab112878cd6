import { useState } from "react";
import { createIdlePlayer } from "./idlePlayer";

export const setAudioModeAsync = jest.fn(async () => {});

export const createAudioPlayer = jest.fn(createIdlePlayer);
export const useAudioPlayer = () => useState(createAudioPlayer)[0];
export const useAudioPlayerStatus = (player: unknown) => player;
export const useAudioPlaylist = () => useAudioPlayer();
export const useAudioPlaylistStatus = (playlist: unknown) => playlist;

const RECORDER_STATE = { isRecording: false, durationMillis: 0 };
const recorder = {
  uri: null,
  prepareToRecordAsync: jest.fn(async () => {}),
  record: jest.fn(),
  stop: jest.fn(async () => {}),
  getStatus: () => RECORDER_STATE,
};

export const RecordingPresets = { HIGH_QUALITY: {}, LOW_QUALITY: {} };
export const requestRecordingPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const useAudioRecorder = () => recorder;
export const useAudioRecorderState = () => RECORDER_STATE;
export const AudioQuality = { HIGH: 96 };
export const IOSOutputFormat = { LINEARPCM: "lpcm" };
