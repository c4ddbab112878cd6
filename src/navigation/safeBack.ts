import type { ImperativeRouter } from "expo-router";
import { HOME, type Route } from "./routes";

const DEFAULT_BACK_FALLBACK = HOME;

/** Goes back, or to `fallback` when a link opened this screen with nothing beneath it. */
export function safeBack(
  router: Pick<ImperativeRouter, "canGoBack" | "back" | "replace">,
  fallback: Route = DEFAULT_BACK_FALLBACK,
): void {
  try {
    if (router.canGoBack()) {
      router.back();
      return;
    }
  } catch {
    // The check throws while no navigator is mounted, which is one more way of having nowhere to go back to.
  }
  router.replace(fallback);
}
