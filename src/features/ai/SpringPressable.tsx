/*
 * Provides a pressable that scales with a spring while touched. The press handlers set a shared
 * value, and the animated style turns it into a transform without a React render for each frame.
 */
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from "react-native-reanimated";

/**
 * A plain `Pressable` does not accept animated styles, hence the wrapper, made once at module
 * level to keep the component type stable.
 */
const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

type Spring = { stiffness: number; damping: number };
export type PressSpring = { scale: number; press: Spring; release: Spring };

/**
 * The two press handlers are excluded because the spring uses them itself.
 */
type Props = Omit<PressableProps, "style" | "onPressIn" | "onPressOut"> & {
  spring: PressSpring;
  style?: StyleProp<ViewStyle>;
};

/** A card that springs in under the finger. */
export function SpringPressable({ spring, style, ...props }: Props) {
  const scale = useSharedValue(1);
  // Applied after the caller's style, so a `transform` given there is replaced.
  const scaled = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <AnimatedPressable
      role="button"
      {...props}
      onPressIn={() => scale.set(withSpring(spring.scale, { ...spring.press, mass: 1 }))}
      onPressOut={() => scale.set(withSpring(1, { ...spring.release, mass: 1 }))}
      style={[style, scaled]}
    />
  );
}
