import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { onForeground } from "@/platform/appState";

/** The time at which the screen last came into view, also with the whole app. */
export function useFocusTime(): Date {
  const focused = useIsFocused();
  const [time, setTime] = useState(() => new Date());
  useEffect(() => {
    if (!focused) return;
    const look = () => setTime(new Date());
    look();
    return onForeground(look);
  }, [focused]);
  return time;
}
