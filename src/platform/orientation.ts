import * as ScreenOrientation from "expo-screen-orientation";
import { ignore } from "@/lib/errors";

// A system may refuse a lock (a tablet in split view does). The screen then stays as it is: the locks never reject.

export function portraitUp(): Promise<void> {
  return ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch(ignore);
}

export function lockLandscape(): Promise<void> {
  return ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.LANDSCAPE).catch(ignore);
}

export function unlockScreenOrientation(): Promise<void> {
  return ScreenOrientation.unlockAsync().catch(ignore);
}
