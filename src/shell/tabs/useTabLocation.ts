import { useIsFocused, usePathname, useSegments } from "expo-router";
import { useState } from "react";

/** Where the user is inside the tabs. A sheet leaves the tab in view, so its own route does not count. */
export function useTabLocation() {
  const focused = useIsFocused();
  const path = usePathname();
  const segments: readonly string[] = useSegments();
  const [location, setLocation] = useState({ path, segments });
  const moved = location.path !== path || location.segments.join("/") !== segments.join("/");
  if (focused && segments[0] === "(tabs)" && moved) setLocation({ path, segments });
  return location;
}
