import { useEffect } from "react";
import {
  cancelAnimation,
  Easing,
  type EasingFunction,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";

const IN_OUT = Easing.inOut(Easing.ease);

/** Goes from 0 to 1 and back for as long as its owner is mounted, taking `duration` each way. */
export function usePulse(duration: number, easing: EasingFunction = IN_OUT) {
  const pulse = useSharedValue(0);
  useEffect(() => {
    pulse.set(withRepeat(withTiming(1, { duration, easing }), -1, true));
    return () => cancelAnimation(pulse);
  }, [pulse, duration, easing]);
  return pulse;
}
