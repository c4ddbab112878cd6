/*
 * Reports the browser's online flag at once, then at each online or offline event until the
 * returned function is called.
 */
import type * as Phone from "./network";

export const onReachabilityChange: typeof Phone.onReachabilityChange = (listener) => {
  const report = () => listener(navigator.onLine);
  window.addEventListener("online", report);
  window.addEventListener("offline", report);
  report();
  return () => {
    window.removeEventListener("online", report);
    window.removeEventListener("offline", report);
  };
};
