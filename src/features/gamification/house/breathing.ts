import { cubicBezier } from "react-native-reanimated";

/** There and back on a sine curve, without end. */
export const breathing = {
  animationDirection: "alternate",
  animationIterationCount: "infinite",
  animationTimingFunction: cubicBezier(0.37, 0, 0.63, 1),
} as const;
