import { useEffect, useState } from "react";
import { AccessibilityInfo, useWindowDimensions } from "react-native";
import { ignore } from "@/lib/errors";
import { device } from "@/platform/device";

/** True where the feed should do without animation: old or narrow devices, and users who ask for less motion. */
export function useLowPowerHomeMode(): boolean {
  const [reduceMotion, setReduceMotion] = useState(false);
  const { width } = useWindowDimensions();

  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduceMotion, ignore);
    const subscription = AccessibilityInfo.addEventListener("reduceMotionChanged", setReduceMotion);
    return () => subscription.remove();
  }, []);

  return reduceMotion || width <= 360 || (device.yearClass !== null && device.yearClass <= 2018);
}
