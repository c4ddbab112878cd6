/*
 * Covers the app with a pulsing splash picture until it is told that the app is ready, then fades
 * out and unmounts. The outer component decides how long the cover exists; Overlay runs the
 * animations.
 */
import splash from "@assets/images/splash.png";
import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";

/**
 * Shared by the fade and the timer that removes the cover: a shorter timer would cut the fade off.
 */
const FADE_MS = 550;

export function BrandedLoadingOverlay({ isReady }: { isReady: boolean }) {
  const [visible, setVisible] = useState(true);

  useEffect(() => {
    if (!isReady) return;
    // Once hidden, the cover stays away for as long as this component is mounted, even if isReady
    // turns false again.
    const timer = setTimeout(() => setVisible(false), FADE_MS);
    return () => clearTimeout(timer);
  }, [isReady]);

  return visible ? <Overlay isReady={isReady} /> : null;
}

function Overlay({ isReady }: { isReady: boolean }) {
  const breath = useSharedValue(0);
  const opacity = useSharedValue(1);

  useEffect(() => {
    // -1 repeats without end and true plays every second run backwards, so the value swings
    // between 0 and 1 without a jump. Such a loop has to be cancelled on unmount.
    breath.set(withRepeat(withTiming(1, { duration: 1400, easing: Easing.inOut(Easing.ease) }), -1, true));
    return () => cancelAnimation(breath);
  }, [breath]);

  useEffect(() => {
    if (isReady) opacity.set(withTiming(0, { duration: FADE_MS, easing: Easing.out(Easing.cubic) }));
  }, [isReady, opacity]);

  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // Runs from 0.88 to 1, so 0.94 at half a breath. It sits on an inner view, so it multiplies with
  // the fade instead of replacing it.
  const breathing = useAnimatedStyle(() => ({ opacity: 0.88 + 0.12 * breath.get() }));

  return (
    <Animated.View
      role="progressbar"
      aria-label="Iniciando Ozmi"
      style={[styles.overlay, isReady && styles.passing, fading]}
    >
      <Animated.View style={breathing}>
        <Image source={splash} contentFit="contain" transition={0} style={styles.picture} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: "absolute",
    inset: 0,
    zIndex: 999,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    backgroundColor: "#000",
  },
  passing: { pointerEvents: "none" },
  picture: { width: 600, height: 600 },
});
