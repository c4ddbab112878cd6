import { useKeepAwake } from "expo-keep-awake";
import { type VideoMetadata, type VideoSource, VideoView } from "expo-video";
import { type Ref, useEffect, useImperativeHandle, useRef } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { useAudioMode } from "@/platform/audioMode";
import { displayUri } from "@/platform/files/fileSystem";
import { leaveFullScreen, pauseVideo } from "@/platform/playVideo";
import { useVideo } from "@/platform/useVideo";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import { AudioPanel } from "../audio/AudioPanel";
import { useScreenSize } from "../useScreenSize";
import { InteractiveLayer, type InteractiveProps } from "./InteractiveLayer";
import { type PlaybackStatus, PREVIEW_MS } from "./playbackRules";
import { playInBackground, seekTo, startPlaying } from "./playerCommands";
import { type MilestoneProps, type ProgressRecord, useMilestones } from "./useMilestones";
import { usePlaybackEvents } from "./usePlaybackEvents";
import { usePlayerView } from "./usePlayerView";
import { useReconnect } from "./useReconnect";
import { type ResumeProps, useResume } from "./useResume";
import { useTurnToFullScreen } from "./useTurnToFullScreen";
import { VideoPreviewEnd } from "./VideoPreviewEnd";
import { type Thumbnail, VideoThumbnail } from "./VideoThumbnail";

export type SeekHandle = { setPositionAsync: (milliseconds: number | string) => Promise<void> };

/** Both in milliseconds. */
export type VideoInfo = { totalTime: number; currentTime: number };

type Text = string | null;

export type OzmiVideoProps<Progress extends ProgressRecord> = MilestoneProps<Progress> &
  InteractiveProps &
  ResumeProps & {
    /** A stream or a local file; `metadata` feeds the now-playing notice. A new one starts a new viewing. */
    video?: Text | { uri: string; metadata?: VideoMetadata };
    videoView?: "video" | "thumbnail";
    /** Driven by the interactive player: fills its parent and shows controls of its own. */
    isQIA?: boolean;
    /** Crops the picture to fill the area. */
    isBanner?: boolean;
    isMuted?: boolean;
    /** Stops after the first minute. */
    preview?: boolean;

    thumbnailImg?: Thumbnail;
    mediaColorButtons?: string;
    /** The thumbnail's button plays in place instead of opening `product`. */
    videoAcive?: boolean;
    product?: { id?: Text; type?: Text } | null;

    VideoFullScreen?: boolean;
    /** Goes to full screen while the device is on its side, unless `screenOrientation` is "PORTRAIT". */
    rotateVideo?: boolean;
    screenOrientation?: "PORTRAIT";

    /** Plays on behind other screens and in the background, with an audio panel in place of the picture. */
    audioMode?: boolean;
    audioImage?: Text;
    audioTitle?: Text;
    audioSubtitle?: Text;

    myRef?: Ref<SeekHandle>;
    /** These two are called twice a second while playing. */
    handleOnTimeUpdate?: (status: PlaybackStatus & { isPlaying: true }) => void;
    updateVideoInfo?: (info: VideoInfo) => void;
    /** The media has played to its end. */
    handleNextLesson?: () => void;
  };

const PRODUCT_KINDS = ["Course", "Talk", "Article", "Surgery", "Quiz", "Webinar"];

function toSource(video: OzmiVideoProps<ProgressRecord>["video"]): VideoSource {
  const source = typeof video === "string" ? { uri: video } : video;
  return source?.uri ? { ...source, uri: displayUri(source.uri) } : null;
}

/** The app's one video and audio player. */
export function OzmiVideo<Progress extends ProgressRecord>(props: OzmiVideoProps<Progress>) {
  const navigate = useNavigate();
  const { isQIA = false, audioMode = false, product } = props;
  const source = toSource(props.video);
  const player = useVideo(source, (created) => {
    if (props.isMuted) created.muted = true;
  });

  const [view, setView] = usePlayerView(player, isQIA ? "video" : (props.videoView ?? "thumbnail"), audioMode);
  const loading = useResume(player, props);
  const trackMilestones = useMilestones(player, props);
  const showsVideo = view === "video";
  const showsAudio = showsVideo && audioMode;

  const picture = useRef<VideoView>(null);
  useReconnect(player, source, showsVideo || audioMode);
  usePlaybackEvents(player, showsVideo, {
    tick: (status) => {
      if (props.preview && status.positionMillis >= PREVIEW_MS) {
        setView("preview");
        pauseVideo(player);
      }
      props.handleOnTimeUpdate?.({ ...status, isPlaying: true });
      // In a browser a video that still loads counts as playing, at its start.
      if (!loading) props.updateVideoInfo?.({ totalTime: status.durationMillis, currentTime: status.positionMillis });
      trackMilestones(status);
    },
    end: async (status) => {
      trackMilestones(status);
      props.togglePlay?.(false);
      if (!props.handleNextLesson) return;
      await leaveFullScreen(picture.current);
      props.handleNextLesson();
    },
  });
  useImperativeHandle(
    props.myRef,
    () => ({ setPositionAsync: async (milliseconds) => seekTo(player, Number(milliseconds) / 1000) }),
    [player],
  );

  useKeepAwake(undefined, { suppressDeactivateWarnings: true });
  useAudioMode(audioMode ? "exclusive" : showsVideo ? "sound" : null);
  useEffect(() => (audioMode ? playInBackground(player) : undefined), [audioMode, player]);

  const followsDevice = Boolean(props.rotateVideo) && !audioMode && props.screenOrientation !== "PORTRAIT";
  const fullScreen = useTurnToFullScreen(props.VideoFullScreen ?? false, followsDevice);
  const screen = useScreenSize();
  const window = useWindowDimensions();
  const inline = { height: fullScreen ? screen.height : screen.height / 4, maxHeight: window.height };

  const play = () => {
    setView("video");
    startPlaying(player);
  };
  const replay = () => {
    seekTo(player, 0);
    play();
  };
  const openItem = () => {
    if (PRODUCT_KINDS.includes(product?.type ?? "")) navigate.open(productRoute(product?.type, product?.id));
  };

  const showsPicture = showsVideo && !audioMode;
  // On a screen that would not turn, filling it would cut away most of the picture.
  const crops = props.isBanner || (isQIA && window.width > window.height);
  return (
    <View style={[styles.area, isQIA ? styles.filling : inline]}>
      {/* Mounted in every view: a browser loads and plays nothing without it. */}
      <View aria-hidden={!showsPicture} style={[StyleSheet.absoluteFill, !showsPicture && styles.unseen]}>
        <VideoView
          ref={picture}
          player={player}
          contentFit={crops ? "cover" : "contain"}
          nativeControls={showsPicture && !isQIA}
          allowsPictureInPicture={showsPicture}
          // Only a texture can slide and be drawn over on Android.
          surfaceType={isQIA ? "textureView" : "surfaceView"}
          fullscreenOptions={{ enable: true }}
          playsInline
          style={styles.picture}
        />
      </View>
      {showsPicture && loading && (
        <View style={styles.spinner}>
          <LoadingComponent size="large" color={colors.white} />
        </View>
      )}
      {showsAudio && (
        <AudioPanel player={player} image={props.audioImage} title={props.audioTitle} subtitle={props.audioSubtitle} />
      )}
      {view === "thumbnail" && (
        <VideoThumbnail
          thumbnailImg={props.thumbnailImg}
          mediaColorButtons={props.mediaColorButtons}
          onPlay={props.videoAcive ? play : openItem}
        />
      )}
      {view === "preview" && <VideoPreviewEnd onReplay={replay} onOpenItem={openItem} />}
      {isQIA && <InteractiveLayer {...props} player={player} loading={loading} />}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { width: "100%", overflow: "hidden", backgroundColor: colors.black },
  filling: { flex: 1 },
  picture: { width: "100%", height: "100%" },
  unseen: { opacity: 0, pointerEvents: "none" },
  spinner: { ...StyleSheet.absoluteFill, justifyContent: "center", pointerEvents: "none" },
});
