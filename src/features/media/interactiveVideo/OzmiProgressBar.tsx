/*
 * Draws the top bar of the video controls and turns drags on the slider into seeks. A drag runs in
 * three steps: the start notes whether the video was playing and pauses it, each move seeks, and
 * the end restores the earlier state. Times arrive in milliseconds and are shown as minutes and
 * seconds. Until the video has loaded, the slider is disabled and dashes stand in for the times.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useEffectEvent, useRef } from "react";
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { secondsToMinutesString } from "@/lib/time";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { SeekSlider } from "../player/SeekSlider";
import { type Chapter, chapterMarks, chapterNameAt } from "./playerState";
import type { VideoControls } from "./useVideoPlayer";

const SHADE = ["rgba(0,0,0,0.82)", "rgba(0,0,0,0.42)", "transparent"] as const;

type Props = Pick<VideoControls, "playerState" | "handleVideoTime" | "togglePlay" | "toggleSlider"> & {
  chapters: readonly Chapter[];
  goBack: () => void;
};

/** The bar along the top of the controls: the way out, the seek slider, the time and the chapter. */
export function OzmiProgressBar({ playerState, handleVideoTime, togglePlay, toggleSlider, chapters, goBack }: Props) {
  const { loading, currentTime, duration, isPlaying } = playerState;
  const insets = useSafeAreaInsets();
  const compact = useWindowDimensions().width < 600;
  /** Null between drags. */
  const playedBeforeDrag = useRef<boolean | null>(null);

  // The playing state has to be kept here, because the pause that follows makes `isPlaying` false
  // for the rest of the drag.
  const startDrag = () => {
    playedBeforeDrag.current = isPlaying;
    toggleSlider(true);
    togglePlay(false);
  };
  const endDrag = () => {
    // Without a drag in progress there is nothing to restore. This also keeps the unmount cleanup
    // from toggling playback after a drag that ended normally.
    if (playedBeforeDrag.current === null) return;
    toggleSlider(false);
    togglePlay(playedBeforeDrag.current);
    playedBeforeDrag.current = null;
  };
  // A second finger can hide the bar in the middle of a drag.
  const letGo = useEffectEvent(endDrag);
  // The empty dependency list makes the cleanup run on unmount only, not after each render, which
  // would end a drag at its first move.
  useEffect(() => () => letGo(), []);

  // For example, 75000 ms is passed on as 75 seconds and reads "01:15".
  const clock = (milliseconds: number) => (loading ? "--" : secondsToMinutesString(milliseconds / 1000));
  const timeText = `${clock(currentTime)} / ${clock(duration)}`;
  // A top inset of 0 counts as 20, giving 26 of padding; an inset of 44 gives 50.
  const margins = { paddingTop: (insets.top || 20) + 6, paddingLeft: insets.left, paddingRight: insets.right };
  return (
    <View style={[styles.bar, margins]}>
      <LinearGradient colors={SHADE} locations={[0, 0.7, 1]} style={styles.shade} />
      <Pressable
        role="button"
        aria-label="Salir del video"
        hitSlop={6}
        onPress={() => goBack()}
        style={[styles.home, { marginHorizontal: compact ? 8 : 14 }]}
      >
        <Ionicons name="home-outline" size={18} color={colors.white} />
      </Pressable>
      <View style={styles.timeline}>
        <View style={styles.row}>
          <View style={styles.slider}>
            <SeekSlider
              label="Posición del video"
              value={loading ? 0 : currentTime}
              maximum={duration}
              valueText={timeText}
              marks={loading ? [] : chapterMarks(chapters)}
              disabled={loading}
              onSlidingStart={startDrag}
              onValueChange={handleVideoTime}
              onSlidingComplete={endDrag}
            />
          </View>
          <Text style={[textStyles.label, styles.time, { fontSize: compact ? 8 : 10 }]}>{timeText}</Text>
        </View>
        <Text numberOfLines={1} style={[textStyles.strong, styles.chapter, { fontSize: compact ? 11 : 12 }]}>
          {chapterNameAt(chapters, currentTime)}
        </Text>
      </View>
    </View>
  );
}

/**
 * With `box-none` the bar itself takes no touches but its children do, so a tap beside them
 * reaches what lies below. Tabular digits keep the time from shifting as it counts.
 */
const styles = StyleSheet.create({
  bar: { position: "absolute", top: 0, left: 0, right: 0, flexDirection: "row", pointerEvents: "box-none" },
  shade: { ...StyleSheet.absoluteFill, bottom: -28, pointerEvents: "none" },
  home: {
    width: 38,
    height: 38,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 19,
    backgroundColor: "rgba(255,255,255,0.16)",
  },
  timeline: { flex: 1, paddingTop: 4 },
  row: { flexDirection: "row", alignItems: "center" },
  slider: { flex: 1 },
  time: { width: "15%", minWidth: 72, textAlign: "center", fontVariant: ["tabular-nums"] },
  chapter: { paddingHorizontal: 7 },
});
