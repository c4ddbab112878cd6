/*
 * Plays a list of files through one expo-audio playlist and feeds its status to the shared heading
 * and controls. Status flows down from the playlist, while button presses go back to it as calls
 * wrapped in `tryPlayer` or through `playAudio`. The speed is kept here in state and written to
 * the playlist by an effect.
 */
import { type AudioPlaylist, useAudioPlaylist, useAudioPlaylistStatus } from "expo-audio";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAudioMode } from "@/platform/audioMode";
import { displayUri } from "@/platform/files/fileSystem";
import { letBeHeard } from "@/platform/oneVoice";
import { playAudio } from "@/platform/playAudio";
import { tryPlayer } from "@/platform/tryPlayer";
import { PlayerControls } from "./PlayerControls";
import { PlayerHeading } from "./PlayerHeading";
import { hasEnded } from "./timeline";

export type PlaylistPlayerProps = { sources: string[]; title: string; subtitle?: string; autoPlay?: boolean };

function applyRate(playlist: AudioPlaylist, rate: number) {
  tryPlayer(() => {
    playlist.playbackRate = rate;
  });
}

/** Separate tracks, one after another. */
export function PlaylistPlayer({ sources, title, subtitle, autoPlay = false }: PlaylistPlayerProps) {
  // Empty sources are removed first, so `count` and the track numbers refer to playable entries
  // and may differ from positions in `sources`.
  const tracks = sources.filter(Boolean).map(displayUri);
  const count = tracks.length;
  const playlist = useAudioPlaylist({ sources: tracks, updateInterval: 250 });
  const { playing, currentIndex, currentTime, duration } = useAudioPlaylistStatus(playlist);
  const [speed, setSpeed] = useState(1);

  useAudioMode("background");
  useEffect(() => applyRate(playlist, speed), [playlist, speed]);
  // Runs only when the playlist, `autoPlay` or the number of tracks changes. Status updates and
  // speed changes render again without restarting a track that the user has paused.
  useEffect(() => {
    if (autoPlay && count > 0) playAudio(playlist);
  }, [playlist, autoPlay, count]);
  useEffect(() => {
    if (playing) letBeHeard(playlist);
  }, [playlist, playing]);

  const seekTo = (seconds: number) => tryPlayer(() => playlist.seekTo(seconds));

  // The position is put right before playback starts. In a track of 9 seconds, a press at 8.8
  // counts as ended (9 - 0.25 = 8.75) and goes back to 0, while a press at 8 resumes there.
  function togglePlay() {
    if (playing) return tryPlayer(() => playlist.pause());
    // iOS drops a track that has ended, and then has no duration to report.
    if (duration === 0) tryPlayer(() => playlist.skipTo(currentIndex));
    else if (hasEnded(currentTime, duration)) seekTo(0);
    playAudio(playlist);
  }

  // `currentIndex` counts from zero: index 1 of two tracks reads 2/2. Without tracks it reads 0/0
  // rather than 1/0.
  const track = count > 0 ? currentIndex + 1 : 0;
  const disabled = count < 2;
  return (
    <View style={styles.player}>
      <PlayerHeading icon="waveform" title={title} subtitle={count > 1 ? `Segmento ${track} de ${count}` : subtitle} />
      <PlayerControls
        elapsed={currentTime}
        duration={duration}
        onSeek={seekTo}
        playing={playing}
        onTogglePlay={togglePlay}
        back={{
          icon: "skip-previous",
          label: "Pista anterior",
          disabled,
          onPress: () => tryPlayer(() => playlist.previous()),
        }}
        forward={{
          icon: "skip-next",
          label: "Pista siguiente",
          disabled,
          onPress: () => tryPlayer(() => playlist.next()),
        }}
        speed={speed}
        onSpeedChange={setSpeed}
        counter={`${track}/${count}`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  player: { gap: 28 },
});
