import type { useNavigationContainerRef } from "expo-router";
import { recordOf } from "@/lib/looseValues";

export type Container = ReturnType<typeof useNavigationContainerRef>;

type Entry = { key?: string; name: string; state?: Level };
type Level = { key?: string; index?: number; routes: readonly Entry[]; history?: readonly unknown[] };

/** The one sheet that leaves the screen beneath it usable. */
const REFERENCE_SHEET = "talyx-reference";
const TABS = "(tabs)";
const CATEGORIES = "categories";
const PROFILE_TAB = "(profile)";

const topOf = (level: Level | undefined) => level?.routes[level.index ?? level.routes.length - 1];

/** The entry and everything on view inside it. */
const shownIn = (entry: Entry | undefined): Entry[] => (entry ? [entry, ...shownIn(topOf(entry.state))] : []);

/** The screens of the app's own stack, lowest first. The router wraps it in a stack with a single entry. */
const rootEntries = (container: Container) => topOf(container.getRootState())?.state?.routes ?? [];

export function isUnderReferenceSheet(container: Container, key: string): boolean {
  const [top, beneath] = [...rootEntries(container)].reverse();
  return top?.name === REFERENCE_SHEET && shownIn(beneath).some((entry) => entry.key === key);
}

/** Whether the tabs are all that the stack holds, so that replacing them would leave no way back to them. */
export function areTabsAlone(container: Container): boolean {
  const [first, ...above] = rootEntries(container);
  return first?.name === TABS && above.length === 0;
}

/** With or without the groups' names, which an address may leave out. */
const TAB_SCREEN = /^\/(\(tabs\)\/?)?(\(profile\)|profile-home|categories|ai|downloads|$)(\/|$)/;

/** Whether a screen lies in tabs that are open already, in front or beneath others. */
export function isInOpenTabs(container: Container, pathname: string): boolean {
  return TAB_SCREEN.test(pathname) && rootEntries(container).some(({ name }) => name === TABS);
}

function categoriesTab(tabs: Entry | undefined) {
  const stack = tabs?.state?.routes.find(({ name }) => name === CATEGORIES)?.state;
  return { stack, onView: topOf(tabs?.state)?.name === CATEGORIES };
}

function leaveOnly(container: Container, stack: Level | undefined, screen: { name: string; params?: object }) {
  if (stack?.key) container.dispatch({ type: "RESET", target: stack.key, payload: { routes: [screen] } });
}

/** A list that another tab opens stands alone: with the grid beneath it, Back would not lead to its opener. */
export function makeRoomForList(container: Container, params: object): void {
  const { stack, onView } = categoriesTab(rootEntries(container).at(-1));
  if (!onView) leaveOnly(container, stack, { name: "filter", params });
}

/** Puts the grid back in place of such a list. */
export function restoreCategoriesGrid(container: Container): void {
  const { stack } = categoriesTab(rootEntries(container).at(-1));
  if (stack?.routes[0]?.name !== "index") leaveOnly(container, stack, { name: "index" });
}

/**
 * Puts a new screen in the place of each open one, so that nothing that was entered or chosen there remains. The one in
 * front stays: the user has just signed in or out on it.
 */
export function renewScreens(container: Container): void {
  const root = container.getRootState();
  const front = shownIn(topOf(root)).at(-1);

  function renew(level: Level): Level {
    const renamed = new Map<unknown, string>();
    const routes = level.routes.map((entry) => {
      if (entry.state) return { ...entry, state: renew(entry.state) };
      if (entry.key === front?.key) return entry;
      const key = `${entry.key}*`;
      renamed.set(entry.key, key);
      return { ...entry, key };
    });
    // Tabs keep the order in which they were visited.
    const history = level.history
      ?.map(recordOf)
      .map((visit) => ({ ...visit, key: renamed.get(visit.key) ?? visit.key }));
    return { ...level, routes, ...(history && { history }) };
  }

  container.dispatch({ type: "RESET", target: root.key, payload: renew(root) });
}

/** For when the profile tab's own button opens it: no screen sent the user there, so none is to be gone back to. */
export function forgetSender(container: Container): void {
  const tabs = rootEntries(container).at(-1)?.state;
  const stack = tabs?.routes.find(({ name }) => name === PROFILE_TAB)?.state;
  if (!stack?.key || topOf(tabs)?.name === PROFILE_TAB) return;
  const params = { fromScreen: undefined, feedScreen: undefined };
  container.dispatch({ type: "SET_PARAMS", target: stack.key, source: topOf(stack)?.key, payload: { params } });
}
