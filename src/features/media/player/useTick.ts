import { useEffect, useEffectEvent } from "react";
import { TICK_MS } from "./playbackRules";

/** Twice a second, playing or not. For drawing only: Android stops it while the app is out of view. */
export function useTick(onTick: () => void): void {
  const tick = useEffectEvent(onTick);
  useEffect(() => {
    const timer = setInterval(() => tick(), TICK_MS);
    return () => clearInterval(timer);
  }, []);
}
