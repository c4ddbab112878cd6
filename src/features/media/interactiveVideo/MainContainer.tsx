/*
 * Stacks the interactive video and its two side panels. The video context supplies which panel is
 * open and how far the picture has moved; the player gets the open state as props, while the
 * movement reaches the layer around it as an animated value. Everything else passes from the
 * caller straight to the player.
 */
import { LinearGradient } from "expo-linear-gradient";
import { type ReactNode, useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { OzmiVideo, type OzmiVideoProps } from "../player/OzmiVideo";
import type { ProgressRecord } from "../player/useMilestones";
import type { QIARailElement } from "./railEntries";
import { LeftContainer, RightContainer } from "./SideContainers";
import { useVideoContext } from "./VideoContext";

/** Keeps the progress line and the announcement legible over a bright picture. */
const EDGES = ["rgba(0,0,0,0.45)", "transparent", "transparent", "rgba(0,0,0,0.45)"] as const;

type Props<Progress extends ProgressRecord> = OzmiVideoProps<Progress> & {
  leftElements: readonly QIARailElement[];
  rightElements: readonly QIARailElement[];
  setShowMediaControls: (shown: boolean) => void;
};

/** The video, and the two panels that push it aside. */
export function MainContainer<Progress extends ProgressRecord>({
  leftElements,
  rightElements,
  ...player
}: Props<Progress>) {
  const { containerOpen, toCenter, bottomRightSidebar, createNewUserQuiz, setAsksToResume } = useVideoContext();
  // Read from `player` and not split off from it, because the player needs the setter as well.
  const { setShowMediaControls } = player;
  // Opening a panel hides the media controls. Closing it does not bring them back, as the effect
  // acts only when `containerOpen` is true.
  useEffect(() => {
    if (containerOpen) setShowMediaControls(false);
  }, [containerOpen, setShowMediaControls]);

  return (
    <>
      <VideoLayer>
        <OzmiVideo
          {...player}
          isQIA
          containerOpen={containerOpen}
          toCenter={toCenter}
          bottomRightSidebar={bottomRightSidebar}
          newUserQuiz={createNewUserQuiz}
          onResumeQuestion={setAsksToResume}
        />
      </VideoLayer>
      <LeftContainer leftElements={leftElements} />
      <RightContainer rightElements={rightElements} />
    </>
  );
}

function VideoLayer({ children }: { children: ReactNode }) {
  const { fadeAnim } = useVideoContext();
  // The shared value is read inside the animated style, so the picture slides without a React
  // render for each frame.
  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: fadeAnim.get() }] }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, shift]}>
      {children}
      <LinearGradient colors={EDGES} locations={[0, 0.18, 0.82, 1]} style={styles.edges} />
    </Animated.View>
  );
}

/**
 * The shading lies over the player and would take its touches without `pointerEvents: "none"`.
 */
const styles = StyleSheet.create({ edges: { ...StyleSheet.absoluteFill, pointerEvents: "none" } });
