import { useFocusEffect } from "expo-router";
import { useVideoPlayer, type VideoPlayer, VideoView } from "expo-video";
import { useCallback, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { playVideo, unloadOnClose } from "@/platform/playVideo";
import { OzmiButton } from "@/ui/OzmiButton";

type Props = { src: string; controlsOn?: boolean };

function playAloud(player: VideoPlayer) {
  player.muted = false;
  void playVideo(player);
}

function pause(player: VideoPlayer) {
  try {
    player.pause();
  } catch {
    // The player has been released: its view is gone.
  }
}

/** A looping video that plays while its screen is in front. */
export function OzmiExpoVideo({ src, controlsOn = false }: Props) {
  const player = useVideoPlayer(src || null, (created) => {
    created.loop = true;
    created.muted = true;
  });
  const [playing, setPlaying] = useState(player.playing);

  useEffect(() => {
    const subscription = player.addListener("playingChange", ({ isPlaying }) => setPlaying(isPlaying));
    return () => subscription.remove();
  }, [player]);

  useEffect(() => unloadOnClose(player), [player]);

  useFocusEffect(
    useCallback(() => {
      playAloud(player);
      return () => pause(player);
    }, [player]),
  );

  return (
    <View>
      <VideoView player={player} fullscreenOptions={{ enable: true }} allowsPictureInPicture style={styles.picture} />
      {controlsOn && (
        <OzmiButton text={playing ? "Pause" : "Play"} onPress={() => (playing ? pause(player) : playAloud(player))} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: "100%", aspectRatio: 16 / 9 },
});
