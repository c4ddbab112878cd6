import { useIsFocused } from "expo-router";
import { useEffect } from "react";
import { cancelAnimation, Easing, useSharedValue, withRepeat, withTiming } from "react-native-reanimated";

/** Runs from 0 to 1 once, as the view mounts. */
export function useEntrance(duration: number) {
  const progress = useSharedValue(0);
  useEffect(() => progress.set(withTiming(1, { duration, easing: Easing.out(Easing.cubic) })), [progress, duration]);
  return progress;
}

/** Runs from 0 to 1 for ever, and rests at 0 while it is off or its screen is covered. */
export function useLoop(on: boolean, duration: number, restart: "fromStart" | "backwards") {
  const phase = useSharedValue(0);
  const running = useIsFocused() && on;
  useEffect(() => {
    if (!running) return;
    const sweep = withTiming(1, { duration, easing: Easing.inOut(Easing.quad) });
    phase.set(withRepeat(sweep, -1, restart === "backwards"));
    return () => {
      cancelAnimation(phase);
      phase.set(0);
    };
  }, [phase, running, duration, restart]);
  return phase;
}
