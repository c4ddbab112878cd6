import { useEffect, useEffectEvent } from "react";

/** Calls `reveal` once `active` has been true for the delay. */
export function useTimedReveal(active: boolean, reveal: () => void, delay = 900): void {
  const onTime = useEffectEvent(reveal);
  useEffect(() => {
    if (!active) return;
    const timer = setTimeout(() => onTime(), delay);
    return () => clearTimeout(timer);
  }, [active, delay]);
}
