import { useEffect } from "react";
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from "react-native-reanimated";

/** Fades in and springs up to full size as the component mounts. Less damping, more bounce. */
export function usePopIn(fromScale: number, damping: number) {
  const opacity = useSharedValue(0);
  const scale = useSharedValue(fromScale);

  useEffect(() => {
    opacity.set(withTiming(1, { duration: 180 }));
    scale.set(withSpring(1, { mass: 1, stiffness: 411, damping }));
  }, [opacity, scale, damping]);

  return {
    fade: useAnimatedStyle(() => ({ opacity: opacity.get() })),
    pop: useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] })),
  };
}
