import { useRoute } from "expo-router";
import type { Path, Screens } from "./routes";

/**
 * The parameters of the screen at `P`, exactly as they were sent. A link can leave out any, and one that it gives twice
 * counts once. The router's own hook would percent-decode them a second time.
 */
export function useRouteParams<P extends Path = never>(): { [Name in keyof Screens[P]]?: string } {
  const given: [string, unknown][] = Object.entries(useRoute().params ?? {});
  const firsts = given.map(([name, value]) => [name, Array.isArray(value) ? value[0] : value]);
  return Object.fromEntries(firsts.filter(([, value]) => typeof value === "string"));
}
