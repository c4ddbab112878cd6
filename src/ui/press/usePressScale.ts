import { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

/** Shrinks a view while a finger is on it, and dims it too when an opacity is given. */
export function usePressScale(scale = 0.985, opacity?: number) {
  const depth = useSharedValue(0);
  const animatedStyle = useAnimatedStyle(() => {
    const transform = [{ scale: 1 + (scale - 1) * depth.get() }];
    return opacity === undefined ? { transform } : { transform, opacity: 1 + (opacity - 1) * depth.get() };
  });
  return {
    animatedStyle,
    onPressIn: () => depth.set(withTiming(1, { duration: 120, easing: Easing.out(Easing.quad) })),
    onPressOut: () => depth.set(withTiming(0, { duration: 220, easing: Easing.out(Easing.cubic) })),
  };
}
