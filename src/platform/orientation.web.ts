import { announce } from "./announce.web";
import type * as Phone from "./orientation";

// A page cannot turn its window; it is in landscape when the window is wider than it is tall.

export const portraitUp: typeof Phone.portraitUp = async () => announce("orientation", { lock: "portrait" });

export const lockLandscape: typeof Phone.lockLandscape = async () => announce("orientation", { lock: "landscape" });

export const unlockScreenOrientation: typeof Phone.unlockScreenOrientation = async () =>
  announce("orientation", { lock: "none" });

export const onOrientationChange: typeof Phone.onOrientationChange = (listener) => {
  const query = window.matchMedia("(orientation: landscape)");
  const report = () => listener(query.matches);
  query.addEventListener("change", report);
  return () => query.removeEventListener("change", report);
};
