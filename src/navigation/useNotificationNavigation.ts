import { router, useGlobalSearchParams, useNavigationContainerRef, usePathname } from "expo-router";
import { useEffect, useEffectEvent } from "react";
import { warn } from "@/lib/log";
import { runDeferred } from "@/lib/runDeferred";
import { onNotificationTap } from "@/platform/notifications";
import { onLinkWhileRunning } from "./incomingLinks";
import { getNotificationRoute, type NotificationRoute } from "./notificationRoutes";
import { isInOpenTabs, makeRoomForList } from "./stacks";

/** Without groups and with its id, as the router tells the path in front. */
const pathOf = ({ pathname, params }: NotificationRoute) =>
  pathname.replace("[id]", params?.id ?? "").replace(/\/\(\w+\)/g, "") || "/";

/** A diploma's lesson has two addresses: its id may stand in the path or beside it. */
const pageOf = (path: string, lessonId: unknown) =>
  lessonId ? path.replace(/\/lesson$/, `/lesson/${lessonId}`) : path;

/** Opens the route of every tapped notification, the one that launched the app included, and of every later link. */
export function useNotificationNavigation(): void {
  const container = useNavigationContainerRef();
  const pathInFront = usePathname();
  const { lessonId, moduleId } = useGlobalSearchParams();

  const open = useEffectEvent((route: NotificationRoute) => {
    const path = pathOf(route);
    const { lessonId: lesson = lessonId, moduleId: module = moduleId } = route.params ?? {};
    const isOpenLesson = path !== pathInFront && pageOf(path, route.params?.lessonId) === pageOf(pathInFront, lessonId);
    if (path === "/categories/filter") makeRoomForList(container, route.params ?? {});
    // A second set of tabs would leave old copies of the screens between them, which Back would bring up again.
    if (isInOpenTabs(container, path)) router.dismissTo(route);
    else if (isOpenLesson) return;
    // Unlike a push, this reuses the screen when it is in front already: two podcasts would play over each other.
    // A diploma's other lesson or module is another screen, though both may have the same path.
    else if (path === pathInFront && lesson === lessonId && module === moduleId) router.navigate(route);
    // Here it would reuse an open course's layout, and show the lesson that is open there in place of another course.
    else router.push(route);
  });

  const follow = useEffectEvent((data: unknown) => {
    try {
      const route = getNotificationRoute(data);
      if (route) open(route);
    } catch (error) {
      warn("[notifications] a tap could not be followed", { error });
    }
  });

  useEffect(() => {
    let stop: (() => void) | undefined;
    // The launching tap is delivered at once, and the root stack mounts only later in this same commit.
    const start = runDeferred(() => {
      stop = onNotificationTap((data) => follow(data));
    });
    return () => {
      start.cancel();
      stop?.();
    };
  }, []);

  useEffect(
    () =>
      onLinkWhileRunning((address) => {
        const [pathname = "", query] = address.split("?");
        open({ pathname, params: Object.fromEntries(new URLSearchParams(query)) });
      }),
    [],
  );
}
