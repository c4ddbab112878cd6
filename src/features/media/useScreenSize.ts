import { useSyncExternalStore } from "react";
import { Dimensions } from "react-native";

function subscribe(onChange: () => void) {
  const subscription = Dimensions.addEventListener("change", onChange);
  return () => subscription.remove();
}

/** The size of the whole display, which the keyboard and the system bars do not shrink. */
export function useScreenSize() {
  return useSyncExternalStore(subscribe, () => Dimensions.get("screen"));
}
