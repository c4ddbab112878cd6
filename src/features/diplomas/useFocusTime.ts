import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { onForeground } from "@/platform/appState";

const MINUTE_MS = 60_000;

/** The time, to the minute, while the screen is in view. A session may start or end under a waiting student's eyes. */
export function useFocusTime(): Date {
  const focused = useIsFocused();
  const [time, setTime] = useState(() => new Date());
  useEffect(() => {
    if (!focused) return;
    const look = () => setTime(new Date());
    look();
    const timer = setInterval(look, MINUTE_MS);
    const stopListening = onForeground(look);
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, [focused]);
  return time;
}
