import { useIsFocused } from "expo-router";
import { useEffect } from "react";
import { Easing, type EasingFunction, useSharedValue, withRepeat, withTiming } from "react-native-reanimated";

const IN_OUT = Easing.inOut(Easing.ease);

/** Goes from 0 to 1 and back for as long as its owner's screen is in front, taking `duration` each way. */
export function usePulse(duration: number, easing: EasingFunction = IN_OUT) {
  const pulse = useSharedValue(0);
  const focused = useIsFocused();
  useEffect(() => {
    if (!focused) return;
    pulse.set(withRepeat(withTiming(1, { duration, easing }), -1, true));
    // A repeat swings between its start and its end, so the next one must start from 0 again.
    return () => pulse.set(0);
  }, [pulse, focused, duration, easing]);
  return pulse;
}
