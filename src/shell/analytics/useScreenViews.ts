/*
 * Ties screenView to the router and sends its result to analytics.
 */
import { useGlobalSearchParams, usePathname, useSegments } from "expo-router";
import { useEffect, useRef } from "react";
import { logEvent } from "@/platform/analytics";
import { screenView } from "./screenNames";

/** Logs "screen_view" whenever a route change gives a new screen name. */
export function useScreenViews(): void {
  const path = usePathname();
  const segments = useSegments();
  const params = useGlobalSearchParams();
  const lastName = useRef<string | null>(null);

  useEffect(() => {
    const event = screenView({ path, segments, params });
    // Other parameters can change while the name stays the same, and that is not a new view. Only
    // the last name is kept, so leaving a screen and coming back logs it again.
    if (event.screen_name === lastName.current) return;
    lastName.current = event.screen_name;
    logEvent("screen_view", event);
  }, [path, segments, params]);
}
