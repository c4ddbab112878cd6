/*
 * Builds the interactive player screen from a landscape gate, one viewing and the layers drawn
 * over the video. `Template` waits for `useLandscapeFocus`, then mounts `Viewing`, which holds the
 * playback record and the flag that shows the controls, and hands them to the video, the rails and
 * the bars. Panel and question state travels through `VideoProvider` instead, so whatever reads it
 * must render inside that provider. When a viewing unmounts, it reports its position in seconds to
 * `Template`, which starts the next viewing there.
 */
import { LinearGradient } from "expo-linear-gradient";
import { StatusBar } from "expo-status-bar";
import { type PropsWithChildren, useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useNavigate } from "@/navigation/useNavigate";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { SeekHandle, VideoInfo } from "../player/OzmiVideo";
import type { Seconds } from "../player/playbackRules";
import type { MilestoneProps, ProgressRecord } from "../player/useMilestones";
import { AbsoluteFullScreenBox } from "../questions/AbsoluteFullScreenBox";
import { BottomContainer } from "../questions/BottomContainer";
import { fadeIn } from "./fadeIn";
import { MainContainer } from "./MainContainer";
import { OzmiProgressBar } from "./OzmiProgressBar";
import { PillButton } from "./PillButton";
import type { Chapter } from "./playerState";
import { QIAButtons } from "./QIAButtons";
import type { QIARailElement } from "./railEntries";
import { useLandscapeFocus } from "./useLandscapeFocus";
import { useVideoPlayer } from "./useVideoPlayer";
import { useVideoContext, VideoProvider } from "./VideoContext";

/**
 * In percent of the video: in one of ten minutes the button shows from 9:30 on. A skip that takes
 * the progress over 100 still meets the test.
 */
const NEXT_LESSON_FROM = 95;
const BACKDROP = [colors.raised, colors.black] as const;

type Props<Progress extends ProgressRecord> = MilestoneProps<Progress> & {
  video: string;
  /** Where the first viewing starts. */
  time?: Seconds;
  /** The quiz that holds the timed questions. */
  quizId?: string | null;
  chapters: readonly Chapter[];
  leftElements: readonly QIARailElement[];
  rightElements: readonly QIARailElement[];
  /** Offers the next lesson near the end of the video. */
  isCourse?: boolean;
  /** Going on from this lesson also leaves the player. */
  lastLesson?: boolean;
  /**
   * Called on the way to the next lesson, before the player is left if this was the last one.
   */
  handleNextLesson?: () => void;
  updateVideoInfo?: (info: VideoInfo) => void;
  /** The home button's action, in place of going back. */
  goBack?: () => void;
};

/**
 * The interactive-video player. It fills the screen in landscape. A loss of focus, as to the note editor, ends the viewing,
 * and the next one goes on from there.
 */
export function Template<Progress extends ProgressRecord>(props: Props<Progress>) {
  const { video, time } = props;
  const ready = useLandscapeFocus();
  // The position is kept beside the video it belongs to, so it can't start another one. A viewing
  // left at 0 starts again at 0, since `??` falls back to `time` only when no position was
  // reported.
  const [left, setLeft] = useState<{ video: string; time?: number }>({ video });
  // Set during the render, so React renders again before any child sees the old position. The
  // second pass finds the videos equal, which ends the loop.
  if (left.video !== video) setLeft({ video });
  return (
    <View style={styles.screen}>
      {ready ? (
        <Viewing {...props} time={left.time ?? time} onLeave={(seconds) => setLeft({ video, time: seconds })} />
      ) : (
        <Preparing />
      )}
    </View>
  );
}

type ViewingProps<Progress extends ProgressRecord> = Props<Progress> & { onLeave: (seconds: number) => void };

function Viewing<Progress extends ProgressRecord>(props: ViewingProps<Progress>) {
  // Serves as the home button's default action and, whatever `goBack` says, as the way out after
  // the last lesson.
  const leave = useNavigate().back;
  // What stays in `main` goes on to `MainContainer`, the rails, start time and milestone props
  // included. A prop named in this list no longer reaches it.
  const { quizId, chapters, isCourse, lastLesson, handleNextLesson, goBack = leave, onLeave, ...main } = props;
  const myRef = useRef<SeekHandle>(null);
  // The slider toggle and the seek are taken out because the layers over the video use them. The
  // rest of the controls go to `MainContainer` as they are.
  const { toggleSlider, handleVideoTime, ...playback } = useVideoPlayer(myRef, main.video);
  const { playerState, togglePlay } = playback;
  const { progress } = playerState;
  const [showMediaControls, setShowMediaControls] = useState(false);

  // An effect event, so the cleanup made at mount still reads the latest state. While the video
  // loads, its position is no true one, so nothing is reported and the earlier start time stands.
  // Otherwise 83500 ms is reported as 83.5 seconds.
  const end = useEffectEvent(() => playerState.loading || onLeave(playerState.currentTime / 1000));
  // The empty list makes the cleanup wait for the unmount. With the position as a dependency it
  // would report at every tick.
  useEffect(() => () => void end(), []);

  // Shared by the corner button and the question box. The caller's handler runs first, while the
  // player is still on screen.
  const onNextLesson = () => {
    handleNextLesson?.();
    if (lastLesson) leave();
  };

  return (
    <VideoProvider playerState={playerState} togglePlay={togglePlay} quizId={quizId}>
      <StatusBar hidden />
      <MainContainer
        {...main}
        {...playback}
        myRef={myRef}
        showMediaControls={showMediaControls}
        setShowMediaControls={setShowMediaControls}
      />
      <QIAButtons elements={main.leftElements} direction="left" showMediaControls={showMediaControls} />
      <QIAButtons elements={main.rightElements} direction="right" showMediaControls={showMediaControls} />
      <UnlessPanelOpen>{!showMediaControls && <ProgressLine progress={progress} />}</UnlessPanelOpen>
      <BottomContainer setShowMediaControls={setShowMediaControls} />
      <AbsoluteFullScreenBox
        progress={progress}
        handleVideoTime={handleVideoTime}
        togglePlay={togglePlay}
        onNextLesson={onNextLesson}
        lastLesson={lastLesson}
      />
      {showMediaControls && (
        <OzmiProgressBar
          playerState={playerState}
          chapters={chapters}
          handleVideoTime={handleVideoTime}
          togglePlay={togglePlay}
          toggleSlider={toggleSlider}
          goBack={goBack}
        />
      )}
      {isCourse && progress >= NEXT_LESSON_FROM && (
        <UnlessOccupied>
          <Animated.View style={[styles.next, fadeIn]}>
            <PillButton
              text={lastLesson ? "Terminar Curso" : "Siguiente Lección"}
              icon={lastLesson ? "checkmark" : "arrow-forward"}
              pressedOpacity={0.7}
              hitSlop={8}
              onPress={onNextLesson}
            />
          </Animated.View>
        </UnlessOccupied>
      )}
    </VideoProvider>
  );
}

/** For what would lie across an open side panel. */
function UnlessPanelOpen({ children }: PropsWithChildren) {
  // A component of its own because `Viewing` renders the provider and so stands above it, where
  // the context can't be read.
  return useVideoContext().containerOpen ? null : children;
}

/** For what would lie across a question too. */
function UnlessOccupied({ children }: PropsWithChildren) {
  // `showButtons` is also false while the resume question is up, so the next lesson waits for that
  // answer.
  return useVideoContext().showButtons ? children : null;
}

/**
 * Stands in until the screen has turned, and again once focus is lost.
 */
function Preparing() {
  return (
    <LinearGradient colors={BACKDROP} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.preparing}>
      <View style={styles.plate}>
        <LoadingComponent color={colors.mint} />
        <Text style={textStyles.label}>Preparando video</Text>
      </View>
    </LinearGradient>
  );
}

function ProgressLine({ progress }: { progress: number }) {
  const { top, left, right } = useSafeAreaInsets();
  // Each inset counts as at least 8 before the margin is added: a left inset of 0 gives 28, one of
  // 44 gives 64. The bar's width stops at 100% because a skip can push the progress beyond it.
  const place = { top: Math.max(top, 8) + 8, left: Math.max(left, 8) + 20, right: Math.max(right, 8) + 20 };
  return (
    <View style={[styles.line, place]}>
      <View style={[styles.played, { width: `${Math.min(100, progress)}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: "hidden", backgroundColor: colors.black },
  preparing: { flex: 1, alignItems: "center", justifyContent: "center" },
  plate: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 14,
    borderRadius: 16,
    backgroundColor: "rgba(255,255,255,0.08)",
  },
  line: {
    position: "absolute",
    height: 3,
    borderRadius: 2,
    backgroundColor: "rgba(255,255,255,0.18)",
    pointerEvents: "none",
  },
  played: { height: "100%", borderRadius: 2, backgroundColor: colors.mint },
  next: { position: "absolute", right: 30, bottom: 26 },
});
