import { useEffect, useState } from "react";
import { AccessibilityInfo, useWindowDimensions } from "react-native";
import { ignore } from "@/lib/errors";
import { describeDevice } from "@/platform/device";

/** True where the feed should do without animation: old or narrow devices, and users who ask for less motion. */
export function useLowPowerHomeMode(): boolean {
  const [reduceMotion, setReduceMotion] = useState(false);
  const { width } = useWindowDimensions();

  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduceMotion, ignore);
    const subscription = AccessibilityInfo.addEventListener("reduceMotionChanged", setReduceMotion);
    return () => subscription.remove();
  }, []);

  const { yearClass } = describeDevice();
  return reduceMotion || width <= 360 || (yearClass !== null && yearClass <= 2018);
}
