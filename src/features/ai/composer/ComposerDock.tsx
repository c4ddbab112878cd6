import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { FLOATING_ERROR, TalyxDismissibleError } from "../TalyxDismissibleError";
import { GEMINI_WAVE_HEIGHT } from "../wave/waveMotion";
import { useKeyboardDockAnimatedStyle } from "./keyboardDock";

/** The list darkens over this distance, down to the middle of the composer or the top of its wave. */
const FADE_HEIGHT = 64;
const COMPOSER_HALF = 24;

type Props = {
  /** From `useKeyboardDockOffset`. */
  distance: number;
  restingDistance: number;
  /** The wave above the composer needs the dark ground too. */
  isRecording: boolean;
  error: string | null;
  onCloseError: () => void;
  children: ReactNode;
};

/** Floats a composer over the foot of its pane. The error stands on top of it, however tall the composer grows. */
export function ComposerDock({ distance, restingDistance, isRecording, error, onCloseError, children }: Props) {
  const docked = useKeyboardDockAnimatedStyle(distance, restingDistance);
  const fadeHeight = FADE_HEIGHT + distance + COMPOSER_HALF + (isRecording ? GEMINI_WAVE_HEIGHT : 0);
  return (
    <>
      <LinearGradient
        colors={["rgba(0,0,0,0)", "rgba(0,0,0,0.94)"]}
        locations={[0, FADE_HEIGHT / fadeHeight]}
        style={[styles.fade, { height: fadeHeight }]}
      />
      <Animated.View style={[styles.dock, docked]}>
        {error ? (
          <Animated.View entering={FadeIn.duration(180)} style={styles.error}>
            <TalyxDismissibleError message={error} onClose={onCloseError} containerStyle={FLOATING_ERROR} />
          </Animated.View>
        ) : null}
        {children}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  fade: { position: "absolute", left: 0, right: 0, bottom: 0, pointerEvents: "none" },
  dock: { position: "absolute", left: 0, right: 0, pointerEvents: "box-none" },
  error: { marginHorizontal: 12, marginBottom: 8 },
});
