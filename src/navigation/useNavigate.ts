import { router, useNavigation, useNavigationContainerRef, useRoute } from "expo-router";
import { Keyboard } from "react-native";
import { HOME, type ParamName, type Route } from "./routes";
import { safeBack } from "./safeBack";
import { areTabsAlone, isUnderReferenceSheet, makeRoomForList } from "./stacks";

/**
 * The moves of one screen. Each is made only while that screen is in front, so a late answer moves nobody and a
 * repeated press opens one screen. Each tells whether it was made.
 */
export interface Navigate {
  /** Null, for an item that has no screen, opens nothing. */
  open: (route: Route | null) => boolean;
  /** Opens a screen in place of this one. */
  replace: (route: Route | null) => boolean;
  /** Goes to the previous screen, or to the tabs when a link opened this one with nothing beneath it. */
  back: () => boolean;
  /** The same with another screen in place of the tabs. */
  backOr: (fallback: Route) => boolean;
  /** Closes every screen above `route`, or opens it in place of this one when it is not beneath. */
  backTo: (route: Route) => boolean;
  /** Goes to the previous screen of this one's stack, or opens `route` in place of its first. */
  backWithin: (route: Route) => boolean;
  /** Closes a sheet or a form, and the keyboard with it. */
  close: () => boolean;
  /** Changes this screen's own parameters, whether or not it is in front. */
  setParams: (params: Partial<Record<ParamName, string | undefined>>) => void;
}

/** Keys of the screens whose move the router has queued: it carries moves out after the next draw. */
const leaving = new Set<string>();

const pathOf = (route: Route) => (typeof route === "string" ? route : route.pathname);

export function useNavigate(): Navigate {
  const navigation = useNavigation<{
    isFocused: () => boolean;
    getState: () => { index: number };
    setParams: (params: object) => void;
    replaceParams: (params: object) => void;
  }>();
  const container = useNavigationContainerRef();
  const { key } = useRoute();

  function move(step: () => void, keepsReferenceSheet = false): boolean {
    const underSheet = !navigation.isFocused();
    if (leaving.has(key) || (underSheet && !isUnderReferenceSheet(container, key))) return false;
    leaving.add(key);
    setTimeout(() => leaving.delete(key));
    if (underSheet && !keepsReferenceSheet) router.back();
    step();
    return true;
  }

  function prepared(route: Route): Route {
    if (typeof route !== "string" && route.pathname === "/(tabs)/categories/filter") {
      makeRoomForList(container, route.params);
    }
    return route;
  }

  const push = (route: Route) => router.push(prepared(route));

  function open(route: Route | null) {
    if (!route) return false;
    // Another citation turns the open sheet to its reference.
    return pathOf(route) === "/talyx-reference" ? move(() => router.navigate(route), true) : move(() => push(route));
  }

  function replace(route: Route | null) {
    if (!route) return false;
    return move(() => {
      if (!areTabsAlone(container)) return router.replace(route);
      // The router would replace all the tabs, and leave nothing to go back to. Only this one is given up.
      navigation.replaceParams({});
      if (router.canGoBack()) router.back();
      push(route);
    });
  }

  const backOr = (fallback: Route) => move(() => safeBack(router, fallback));

  return {
    open,
    replace,
    back: () => backOr(HOME),
    backOr,
    backTo: (route) => move(() => router.dismissTo(prepared(route))),
    backWithin: (route) =>
      move(() => (navigation.getState().index > 0 ? router.back() : router.dismissTo(prepared(route)))),
    close: () =>
      move(() => {
        Keyboard.dismiss();
        safeBack(router);
      }),
    setParams: (params) => navigation.setParams(params),
  };
}
