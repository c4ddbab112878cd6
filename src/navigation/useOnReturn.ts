import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent, useRef } from "react";
import { onForeground } from "@/platform/appState";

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

/** The same, and each time that the app comes back with the screen in front. */
export function useOnEveryReturn(onReturn: () => void): void {
  const focused = useIsFocused();
  const notify = useEffectEvent(onReturn);
  useOnReturn(onReturn);
  useEffect(() => (focused ? onForeground(notify) : undefined), [focused]);
}

/**
 * For a screen that is never left for good, where what `failed` would stay missing: asks again at each return. A Wi-Fi's
 * login page is left for the app, with the network as connected as before.
 */
export function useRetryOnReturn(failed: boolean, retry: () => void): void {
  useOnEveryReturn(() => failed && retry());
}
