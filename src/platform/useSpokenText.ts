import { useEffect } from "react";
import { AccessibilityInfo, Platform } from "react-native";

/**
 * Has the screen reader say each new text, after what it is saying. On Android and in a browser a view's `aria-live`
 * does that, and iOS ignores it. A role alone, such as `status`, says nothing on Android either.
 */
export function useSpokenText(text: string | undefined, { alsoOnAndroid = false } = {}): void {
  const unheard = Platform.OS === "ios" || (Platform.OS === "android" && alsoOnAndroid);
  useEffect(() => {
    if (text && unheard) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text, unheard]);
}
