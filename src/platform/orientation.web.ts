import { announce } from "./announce.web";
import type * as Phone from "./orientation";

// A page cannot turn its window.

export const portraitUp: typeof Phone.portraitUp = async () => announce("orientation", { lock: "portrait" });

export const lockLandscape: typeof Phone.lockLandscape = async () => announce("orientation", { lock: "landscape" });

export const unlockScreenOrientation: typeof Phone.unlockScreenOrientation = async () =>
  announce("orientation", { lock: "none" });
