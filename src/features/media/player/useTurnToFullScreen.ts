import { useNavigation } from "expo-router";
import { useEffect, useState } from "react";
import { runDeferred } from "@/lib/runDeferred";
import { lockLandscape, onOrientationChange, unlockScreenOrientation } from "@/platform/orientation";

/** Whether the player fills the screen. Both arguments count only at mount. */
export function useTurnToFullScreen(startsFullScreen: boolean, followsDevice: boolean): boolean {
  const navigation = useNavigation();
  const [fullScreen, setFullScreen] = useState(startsFullScreen);
  const [follows] = useState(followsDevice);

  useEffect(() => {
    if (!follows) return;
    return onOrientationChange((landscape) => {
      setFullScreen(landscape);
      navigation.setOptions({ headerShown: !landscape });
      // A screen above this one may hold a lock of its own.
      if (!landscape || !navigation.isFocused()) return;
      // The brief lock turns the screen at once; after it the screen follows the sensor again.
      void lockLandscape();
      runDeferred(unlockScreenOrientation);
    });
  }, [follows, navigation]);

  return fullScreen;
}
