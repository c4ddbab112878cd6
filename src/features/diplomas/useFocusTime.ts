import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";

/** The time at which the screen last came into view. */
export function useFocusTime(): Date {
  const focused = useIsFocused();
  const [time, setTime] = useState(() => new Date());
  useEffect(() => {
    if (focused) setTime(new Date());
  }, [focused]);
  return time;
}
