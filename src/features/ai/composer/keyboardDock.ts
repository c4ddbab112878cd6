import { useEffect, useState } from "react";
import { Dimensions, Keyboard, type KeyboardEvent } from "react-native";
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

/** Some keyboards report no height, or one that leaves out the system's bar beneath them. */
function keyboardHeight({ endCoordinates: { height = 0, screenY } }: KeyboardEvent): number {
  return Math.max(height, screenY ? Dimensions.get("window").height - screenY : 0);
}

/** How far from the bottom of the screen a docked composer stands: at rest, or `gap` above the keyboard. */
export function useKeyboardDockOffset(baseOffset = 0, gap = 4, extraOffset = 0): number {
  const [keyboard, setKeyboard] = useState(0);
  useEffect(() => {
    const shown = Keyboard.addListener("keyboardDidShow", (event) => setKeyboard(keyboardHeight(event)));
    const hidden = Keyboard.addListener("keyboardDidHide", () => setKeyboard(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return keyboard > 0 ? keyboard + gap : baseOffset + extraOffset;
}

/** Moves an absolutely placed dock to `distance`. At rest it is slightly faded and sits a little lower. */
export function useKeyboardDockAnimatedStyle(distance: number, restingDistance = 0) {
  const raised = distance > restingDistance ? 1 : 0;
  const position = useSharedValue(distance);
  const visibility = useSharedValue(raised);

  useEffect(() => {
    position.set(withTiming(distance, { duration: 220, easing: Easing.out(Easing.cubic) }));
    visibility.set(withTiming(raised, { duration: 180, easing: Easing.out(Easing.quad) }));
  }, [position, visibility, distance, raised]);

  return useAnimatedStyle(() => ({
    bottom: position.get(),
    opacity: 0.88 + 0.12 * visibility.get(),
    transform: [{ translateY: (1 - visibility.get()) * 10 }],
  }));
}
