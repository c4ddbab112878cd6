import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";
import { usePressScale } from "./usePressScale";

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

type Props = Omit<PressableProps, "style" | "onPressIn" | "onPressOut"> & {
  pressedScale?: number;
  /** When given it owns the opacity, so dim a disabled look on a child. */
  pressedOpacity?: number;
  style?: StyleProp<ViewStyle>;
};

/** A button that gives way under the finger. */
export function ScalePressable({ pressedScale, pressedOpacity, style, ...props }: Props) {
  const { animatedStyle, ...handlers } = usePressScale(pressedScale, pressedOpacity);
  return <AnimatedPressable role="button" {...props} {...handlers} style={[style, animatedStyle]} />;
}
