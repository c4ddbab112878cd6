import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent, useRef } from "react";

/** Calls `onReturn` each time the screen comes back to the front, but not when it opens there. */
export function useOnReturn(onReturn: () => void): void {
  const focused = useIsFocused();
  const wasAway = useRef(false);
  const notify = useEffectEvent(onReturn);

  useEffect(() => {
    if (focused && wasAway.current) notify();
    wasAway.current = !focused;
  }, [focused]);
}
