import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent } from "react";
import { BackHandler, Platform } from "react-native";

/** Takes Android's back button, but only while the screen is on view: the screens above it keep theirs. */
export function useHardwareBack(onPress?: () => void): void {
  const focused = useIsFocused();
  const press = useEffectEvent(() => {
    onPress?.();
    return true;
  });

  useEffect(() => {
    if (!focused || Platform.OS !== "android") return;
    const subscription = BackHandler.addEventListener("hardwareBackPress", () => press());
    return () => subscription.remove();
  }, [focused]);
}
