import { router } from "expo-router";
import { useEffect } from "react";
import { runDeferred } from "@/lib/runDeferred";
import { onNotificationTap } from "@/platform/notifications";
import { getNotificationRoute } from "./notificationRoutes";

function open(data: unknown) {
  try {
    const route = getNotificationRoute(data);
    if (route) router.push(route);
  } catch {
    // A notification that leads nowhere leaves the current screen as it is.
  }
}

/** Opens the route of every tapped notification, the one that launched the app included. */
export function useNotificationNavigation(): void {
  useEffect(() => {
    let stop: (() => void) | undefined;
    // The launching tap is delivered at once, and the root stack mounts only later in this same commit.
    const start = runDeferred(() => {
      stop = onNotificationTap(open);
    });
    return () => {
      start.cancel();
      stop?.();
    };
  }, []);
}
