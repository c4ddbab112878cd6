import { AppState } from "react-native";

/** Calls the listener each time the app comes back to the foreground. Returns the unsubscriber. */
export function onForeground(listener: () => void): () => void {
  let previous = AppState.currentState;
  const subscription = AppState.addEventListener("change", (next) => {
    const returned = next === "active" && (previous === "inactive" || previous === "background");
    previous = next;
    if (returned) listener();
  });
  return () => subscription.remove();
}

/** Calls the listener each time the app is put away, after which the system may end it without notice. */
export function onBackground(listener: () => void): () => void {
  const subscription = AppState.addEventListener("change", (next) => {
    if (next === "background") listener();
  });
  return () => subscription.remove();
}

/** Resolves at once, or as soon as the app is back from the background or from under a system prompt. */
export function untilActive(): Promise<void> {
  return new Promise((resolve) => {
    if (AppState.currentState !== "inactive" && AppState.currentState !== "background") return resolve();
    const stop = onForeground(() => {
      stop();
      resolve();
    });
  });
}
