/*
 * Frames the house content in a gradient card that slides in, sinks under the finger and shows
 * drifting lights. A press drives the shared `depth` from 0 to 1, from which both the card's scale
 * and the fading of its larger shadow follow. The card's measured size is kept in state, because
 * the lights are placed by shares of it. `action` decides whether the card itself is a button with
 * sparks and a sheen, and `moving` whether the lights and the sheen are animated.
 */
import { LinearGradient } from "expo-linear-gradient";
import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import Animated, { css, cubicBezier, useAnimatedStyle, useSharedValue, withSpring } from "react-native-reanimated";
import { lazySkia } from "@/platform/lazySkia";
import { breathing } from "./breathing";
import type { HouseColors } from "./houseLook";

/**
 * The import sits in a function, so the module that draws with Skia is loaded on demand and not
 * together with this card.
 */
const DriftingLights = lazySkia(() => import("./DriftingLights").then((module) => module.DriftingLights));

/**
 * Pressing uses the stiffer spring, so the card answers the finger fast and comes back more
 * slowly. Both springs are underdamped and swing slightly past their target.
 */
const SINK = { mass: 1, damping: 20, stiffness: 400 };
const RISE = { mass: 1, damping: 15, stiffness: 150 };
const RADIUS = 28;

type Props = {
  colors: HouseColors;
  moving: boolean;
  /** With it the card is a button, and sparkles. Without, it only gives way under the finger. */
  action?: { label: string; onPress: () => void };
  children: ReactNode;
};

export function HouseCard({ colors, moving, action, children }: Props) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const depth = useSharedValue(0);
  // At full depth the scale is 0.975.
  const sinking = useAnimatedStyle(() => ({ transform: [{ scale: 1 - 0.025 * depth.get() }] }));
  const lifted = useAnimatedStyle(() => ({ opacity: 1 - depth.get() }));

  // The layers are stacked in the order written: gradient, lights, sheen, border, then the
  // children. Without an action the pressable is not an accessibility element itself, so that a
  // screen reader can reach a button among the children. The lights wait for the first layout, as
  // a width of 0 would put them all at the left edge.
  return (
    <Animated.View style={[styles.room, motion.entrance]}>
      <Animated.View style={[styles.card, sinking]}>
        <Animated.View style={[styles.layer, styles.liftedShadow, lifted]} />
        <Pressable
          accessible={action !== undefined}
          focusable={action !== undefined}
          role={action && "button"}
          aria-label={action?.label}
          onPress={action?.onPress}
          onPressIn={() => depth.set(withSpring(1, SINK))}
          onPressOut={() => depth.set(withSpring(0, RISE))}
          onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
          style={styles.face}
        >
          <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.layer} />
          <View aria-hidden style={styles.layer}>
            {size.width > 0 && (
              <DriftingLights size={size} colors={colors} sparkling={action !== undefined} moving={moving} />
            )}
          </View>
          {action && <Animated.View style={[styles.layer, styles.sheen, moving && motion.sheen]} />}
          <View style={[styles.layer, styles.innerBorder]} />
          {children}
        </Pressable>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The entrance names only its start and ends at the card's own style. Filling backwards holds that
 * start during the 100 ms delay; otherwise the card would show in place and then jump. The sheen
 * rises from 0 to 0.06 in 2.5 seconds and takes as long to fall.
 */
const motion = css.create({
  entrance: {
    animationName: { from: { opacity: 0, transform: [{ translateY: 24 }] } },
    animationDuration: 600,
    animationDelay: 100,
    animationFillMode: "backwards",
    animationTimingFunction: cubicBezier(0.33, 1, 0.68, 1),
  },
  sheen: { ...breathing, animationName: { to: { opacity: 0.06 } }, animationDuration: 2500 },
});

/**
 * The larger shadow has a layer of its own so that its opacity can change while the small one
 * stays. Both lie outside `face`, whose `overflow` clips the lights to the rounded corners and
 * would cut shadows off too. Layers let touches through to the pressable.
 */
const styles = StyleSheet.create({
  room: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 28 },
  card: { flexGrow: 1, borderRadius: RADIUS, boxShadow: "0 2px 6px rgba(0,0,0,0.12)" },
  liftedShadow: { boxShadow: "0 10px 18px rgba(0,0,0,0.18)" },
  face: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
    padding: 24,
    borderRadius: RADIUS,
    overflow: "hidden",
  },
  layer: { position: "absolute", inset: 0, borderRadius: RADIUS, pointerEvents: "none" },
  sheen: { opacity: 0, backgroundColor: "white" },
  innerBorder: { borderWidth: 1, borderColor: "rgba(255,255,255,0.35)" },
});
