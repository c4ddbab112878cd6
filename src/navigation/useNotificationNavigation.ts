import { router, useNavigationContainerRef } from "expo-router";
import { useEffect } from "react";
import { warn } from "@/lib/log";
import { runDeferred } from "@/lib/runDeferred";
import { onNotificationTap } from "@/platform/notifications";
import { getNotificationRoute } from "./notificationRoutes";
import { type Container, isInOpenTabs, makeRoomForList } from "./stacks";

function open(container: Container, data: unknown) {
  try {
    const route = getNotificationRoute(data);
    if (!route) return;
    if (route.pathname === "/(tabs)/categories/filter") makeRoomForList(container, route.params ?? {});
    // A second set of tabs would leave old copies of the screens between them, which Back would bring up again.
    if (isInOpenTabs(container, route.pathname)) router.dismissTo(route);
    // Unlike a push, this reuses the screen when it is in front already: two podcasts would play over each other.
    else router.navigate(route);
  } catch (error) {
    warn("[notifications] a tap could not be followed", { error });
  }
}

/** Opens the route of every tapped notification, the one that launched the app included. */
export function useNotificationNavigation(): void {
  const container = useNavigationContainerRef();
  useEffect(() => {
    let stop: (() => void) | undefined;
    // The launching tap is delivered at once, and the root stack mounts only later in this same commit.
    const start = runDeferred(() => {
      stop = onNotificationTap((data) => open(container, data));
    });
    return () => {
      start.cancel();
      stop?.();
    };
  }, [container]);
}
