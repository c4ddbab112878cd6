import { useEffect, useState } from "react";
import { createIdlePlayer, nothing, usePlayerFor } from "./idlePlayer";

export const setAudioModeAsync = jest.fn(async () => {});

/** iOS has one audio session for the whole app. Ending it stops every video and recording too. */
export const endAudioSession = jest.fn();

const idleStatus = () => ({ playing: false, isLoaded: false, currentTime: 0, duration: 0, playbackRate: 1 });

export const createAudioPlayer = jest.fn((_source?: unknown, options?: { keepAudioSessionActive?: boolean }) =>
  createIdlePlayer(
    { ...idleStatus(), loop: false, volume: 1 },
    {
      play: nothing,
      pause: () => options?.keepAudioSessionActive || endAudioSession(),
      seekTo: async () => {},
      setPlaybackRate: nothing,
      setActiveForLockScreen: nothing,
      clearLockScreenControls: nothing,
      remove: nothing,
    },
  ),
);

export const createAudioPlaylist = jest.fn((_options: { sources: string[] }) =>
  createIdlePlayer(
    { ...idleStatus(), currentIndex: 0 },
    { play: nothing, pause: nothing, seekTo: async () => {}, next: nothing, previous: nothing, skipTo: nothing },
  ),
);

export const useAudioPlaylist = (options: { sources: string[] }) =>
  usePlayerFor(options, () => createAudioPlaylist(options));

export function useAudioPlaylistStatus(playlist: ReturnType<typeof createAudioPlaylist>) {
  const { playing, currentIndex, currentTime, duration } = playlist;
  const [status, setStatus] = useState<unknown>({ playing, currentIndex, currentTime, duration });
  useEffect(() => {
    const subscription = playlist.addListener("playlistStatusUpdate", setStatus);
    return () => void subscription.remove();
  }, [playlist]);
  return status;
}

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
export const useAudioRecorder = jest.fn(() => recorder);
export const useAudioRecorderState = () => RECORDER_STATE;
export const AudioQuality = { HIGH: 96 };
export const IOSOutputFormat = { LINEARPCM: "lpcm" };
