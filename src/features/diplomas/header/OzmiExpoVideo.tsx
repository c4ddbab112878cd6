/*
 * Shows one looping video whose playback follows the focus of its screen. The player is set up
 * once by useVideo, handed to useReconnect together with the same source, and then started and
 * paused by an effect. With `controlsOn`, a button below the picture works on the same player.
 */
import { useEvent } from "expo";
import { useIsFocused } from "expo-router";
import { type VideoPlayer, VideoView } from "expo-video";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useReconnect } from "@/features/media/player/useReconnect";
import { pauseVideo, playVideo } from "@/platform/playVideo";
import { useVideo } from "@/platform/useVideo";
import { OzmiButton } from "@/ui/OzmiButton";

type Props = { src: string; controlsOn?: boolean };

/**
 * The player is created muted, so sound has to be switched on before each start.
 */
function playAloud(player: VideoPlayer) {
  player.muted = false;
  void playVideo(player);
}

/** A looping video that plays while its screen is in front. */
export function OzmiExpoVideo({ src, controlsOn = false }: Props) {
  const focused = useIsFocused();
  // An empty source becomes null here and in useReconnect, so both work from the same value.
  const player = useVideo(src || null, (created) => {
    created.loop = true;
    created.muted = true;
    // Nobody asked it to play, so the user's music goes on.
    created.audioMixingMode = "mixWithOthers";
  });
  useReconnect(player, src || null, focused);
  // The player's present state fills in until the first event arrives.
  const { isPlaying: playing } = useEvent(player, "playingChange", { isPlaying: player.playing });

  // The clean-up pauses the video when the screen loses focus or the player is replaced. Coming
  // back starts it again, even if the user had paused it.
  useEffect(() => {
    if (!focused) return;
    playAloud(player);
    return () => pauseVideo(player);
  }, [focused, player]);

  return (
    <View>
      <VideoView player={player} fullscreenOptions={{ enable: true }} allowsPictureInPicture style={styles.picture} />
      {controlsOn && (
        <OzmiButton
          text={playing ? "Pause" : "Play"}
          onPress={() => (playing ? pauseVideo(player) : playAloud(player))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: "100%", aspectRatio: 16 / 9 },
});
