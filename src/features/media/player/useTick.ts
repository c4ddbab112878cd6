import { useEffect, useEffectEvent } from "react";
import { TICK_MS } from "./playbackRules";

/** Polls twice a second while `active`: often enough to meet every second of a video, without following its frames. */
export function useTick(active: boolean, onTick: () => void): void {
  const tick = useEffectEvent(onTick);
  useEffect(() => {
    if (!active) return;
    const timer = setInterval(() => tick(), TICK_MS);
    return () => clearInterval(timer);
  }, [active]);
}
