import { useNavigation } from "expo-router";
import { useEffect, useState } from "react";
import { Platform, useWindowDimensions } from "react-native";
import { runDeferred } from "@/lib/runDeferred";
import { lockLandscape, unlockScreenOrientation } from "@/platform/orientation";
import { useScreenSize } from "../useScreenSize";

/** A browser's window is wide on any desk. Only one lower than this counts as a phone on its side. */
const DESK_HEIGHT = 600;

function useSideways(): boolean {
  const screen = useScreenSize();
  const window = useWindowDimensions();
  if (Platform.OS === "web") return window.width > window.height && window.height < DESK_HEIGHT;
  return screen.width > screen.height;
}

/** Whether the player fills the screen. `followsDevice` counts only at mount. */
export function useTurnToFullScreen(alwaysFullScreen: boolean, followsDevice: boolean): boolean {
  const navigation = useNavigation();
  const [follows] = useState(followsDevice);
  const turned = useSideways() && follows;

  useEffect(() => {
    if (!turned) return;
    navigation.setOptions({ headerShown: false });
    // The brief lock turns the screen at once; after it the screen follows the sensor again. A screen above this one
    // may hold a lock of its own.
    if (navigation.isFocused()) {
      void lockLandscape();
      runDeferred(unlockScreenOrientation);
    }
    return () => navigation.setOptions({ headerShown: true });
  }, [turned, navigation]);

  return alwaysFullScreen || turned;
}
