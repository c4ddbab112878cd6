import { css } from "react-native-reanimated";

/** The style of an `Animated.View` that fades in as it mounts. */
export const { fadeIn } = css.create({
  fadeIn: { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: 500 },
});
