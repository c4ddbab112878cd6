import Ionicons from "@expo/vector-icons/Ionicons";
import { VideoView } from "expo-video";
import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { Unavailable } from "@/features/interactive-kit/Unavailable";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { SeekPanel } from "./SeekPanel";
import { SkipButton } from "./SkipButton";
import { useChapterVideo } from "./useChapterVideo";
import { useControls } from "./useControls";
import { isAtEnd, readVideoAddress } from "./videoChapter";

const UNAVAILABLE = "Este video no está disponible.";

export function GameVideo(props: MiniGameProps) {
  const address = readVideoAddress(props.settings);
  if (!address) return <Unavailable message={UNAVAILABLE} onContinue={props.onNextClick} />;
  return <PlayableVideo {...props} address={address} />;
}

function PlayableVideo({
  address,
  settings,
  reviewMode,
  chromeOffsetTop,
  onNextClick,
  setChapterCustomData,
}: MiniGameProps & { address: string }) {
  const { bottom } = useSafeAreaInsets();
  const video = useChapterVideo(address, Boolean(settings.autoPlay), setChapterCustomData);
  const playing = video.isPlaying && !isAtEnd(video.progress);
  const controls = useControls(playing);
  const loading = video.status === "loading";
  const failed = video.status === "error";
  const canContinue = video.ended || reviewMode;

  const togglePlay = () => {
    playMiniGameHaptic("select");
    if (playing) {
      video.pause();
      controls.keep();
    } else {
      video.play();
      controls.scheduleHide();
    }
  };

  const handleSeek = (seconds: number) => {
    video.seek(seconds);
    if (playing) controls.scheduleHide();
  };

  const skip = () => {
    // It would be heard for as long as the chapter is being saved.
    video.pause();
    onNextClick();
  };

  return (
    <View style={styles.page}>
      <View aria-hidden={failed} style={styles.page}>
        <View style={styles.stage}>
          <VideoView
            player={video.player}
            contentFit="cover"
            nativeControls={false}
            allowsPictureInPicture={false}
            // Only a texture is cropped to its view on Android.
            surfaceType="textureView"
            playsInline
            style={styles.picture}
          />
          <Pressable
            role="button"
            aria-label={controls.visible ? "Ocultar controles" : "Mostrar controles"}
            onPress={controls.toggle}
            style={StyleSheet.absoluteFill}
          />
          {loading && (
            <ActivityIndicator aria-label="Cargando video" size="large" color={colors.white} style={styles.spinner} />
          )}
          {controls.visible && !loading && (
            <ScalePressable
              aria-label={playing ? "Pausar video" : "Reproducir video"}
              pressedScale={0.92}
              onPress={togglePlay}
              style={styles.playButton}
            >
              <Ionicons
                name={playing ? "pause" : "play"}
                size={36}
                color={MINI_COLORS.ink}
                style={!playing && styles.playSign}
              />
            </ScalePressable>
          )}
          {video.skipAllowed && !canContinue && <SkipButton chromeOffsetTop={chromeOffsetTop} onSkip={skip} />}
          {controls.visible && (
            <SeekPanel
              progress={video.progress}
              duration={video.duration}
              onTouch={controls.keep}
              onSeek={handleSeek}
            />
          )}
        </View>
        {canContinue && (
          <View style={[styles.wayOn, { paddingBottom: Math.max(20, bottom + 12) }]}>
            <ContinueBar centered onContinue={onNextClick} />
          </View>
        )}
      </View>
      {/* A stream that cannot be played would never end, and block the game. */}
      {failed && <Unavailable message={UNAVAILABLE} onContinue={onNextClick} onRetry={video.reload} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  stage: { flex: 1, alignItems: "center", justifyContent: "center", overflow: "hidden" },
  picture: { position: "absolute", width: "100%", height: "100%" },
  spinner: { pointerEvents: "none" },
  playButton: {
    width: 78,
    height: 78,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 39,
    backgroundColor: colors.white,
    boxShadow: "0 6px 18px rgba(0,0,0,0.35)",
  },
  playSign: { marginLeft: 5 },
  wayOn: { paddingTop: 16 },
});
