/*
 * Holds the motion of the program banner in two kinds. Press feedback comes from shared values
 * that follow a boolean and can turn back midway, while the sweep, the particles and the circles
 * are CSS animations that start when their style is applied. The timings of both kinds sit in one
 * table.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useIsFocused } from "expo-router";
import { StyleSheet, useWindowDimensions } from "react-native";
import Animated, { css, useAnimatedStyle, useDerivedValue, withSpring, withTiming } from "react-native-reanimated";

/**
 * Durations are in milliseconds, distances in layout points. Both springs are damped below their
 * critical value, so they swing slightly past the target before settling, the button much more
 * than the banner.
 */
const BANNER_ANIMATION = {
  press: { scale: 1.02, lift: -4, spring: { stiffness: 230, damping: 25, mass: 1 } },
  button: { duration: 300, scale: 1.1, spring: { stiffness: 447, damping: 16, mass: 1 } },
  shimmer: 1500,
  pulse: { duration: 2000, scale: 1.2 },
  float: { duration: 3000, distance: -10 },
  particle: 3000,
};

/** The styles that lift the banner, slide its texts and swell its button while a finger is down. */
export function usePressMotion(pressed: boolean) {
  const { press, button } = BANNER_ANIMATION;
  // The derived values below capture this number, so a change of the flag starts new animations
  // from wherever the current ones stand.
  const target = pressed ? 1 : 0;
  const lift = useDerivedValue(() => withSpring(target, press.spring));
  const swell = useDerivedValue(() => withSpring(target, button.spring));
  const slide = useDerivedValue(() => withTiming(target, { duration: button.duration }));

  // Progress runs from 0 to 1. Fully pressed, the banner sits 4 points higher at 1.02 times its
  // size, the texts are 8 points to the right, and the button is 1.1 times as large and turned by
  // 1 degree.
  return {
    banner: useAnimatedStyle(() => ({
      transform: [{ translateY: press.lift * lift.get() }, { scale: 1 + (press.scale - 1) * lift.get() }],
    })),
    content: useAnimatedStyle(() => ({ transform: [{ translateX: 8 * slide.get() }] })),
    button: useAnimatedStyle(() => ({
      transform: [{ scale: 1 + (button.scale - 1) * swell.get() }, { rotate: `${slide.get()}deg` }],
    })),
  };
}

/** One sweep of light and five rising particles. Mounting starts them; unmounting resets them. */
export function PressEffects() {
  const { width } = useWindowDimensions();
  // Both ends of the sweep need the same skew, or the band would straighten on its way.
  const at = (translateX: number) => ({ transform: [{ translateX }, { skewX: "12deg" }] });
  // The band travels from one window width left of the banner to one window width right of it and
  // stays there, out of sight. Particles are spread diagonally and slow down by index: the first
  // starts at 20% across and 30% down and takes 3000 ms, the last at 80% and 70% and takes 7000
  // ms, so they drift out of step.
  return (
    <>
      <Animated.View
        style={[
          styles.band,
          {
            animationName: { from: at(-width), to: at(width) },
            animationDuration: BANNER_ANIMATION.shimmer,
            animationFillMode: "forwards",
          },
        ]}
      >
        <LinearGradient
          colors={["transparent", "rgba(255,255,255,0.2)", "transparent"]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      {[0, 1, 2, 3, 4].map((index) => (
        <Animated.View
          key={index}
          style={[
            styles.particle,
            motion.rise,
            {
              left: `${20 + 15 * index}%`,
              top: `${30 + 10 * index}%`,
              animationDuration: BANNER_ANIMATION.particle + 1000 * index,
            },
          ]}
        />
      ))}
    </>
  );
}

export function BreathingCircles() {
  // On a screen without focus the animation styles are dropped and the circles rest at their plain
  // size and place, which spares endless work behind another screen.
  const focused = useIsFocused();
  return (
    <>
      <Animated.View style={[styles.cornerCircle, focused && motion.pulse]} />
      <Animated.View style={[styles.sideCircle, focused && motion.float]} />
    </>
  );
}

/**
 * Alternating plays each second run backwards, so a full breath takes twice the duration: 4000 ms
 * for the pulse and 6000 ms for the float.
 */
const BREATHING = {
  animationDirection: "alternate",
  animationIterationCount: "infinite",
  animationTimingFunction: "ease-in-out",
} as const;

/**
 * Keyframes without a start begin at the view's own style. The rise has no duration here because
 * each particle sets its own.
 */
const motion = css.create({
  pulse: {
    ...BREATHING,
    animationName: { to: { transform: [{ scale: BANNER_ANIMATION.pulse.scale }] } },
    animationDuration: BANNER_ANIMATION.pulse.duration,
  },
  float: {
    ...BREATHING,
    animationName: { to: { transform: [{ translateY: BANNER_ANIMATION.float.distance }] } },
    animationDuration: BANNER_ANIMATION.float.duration,
  },
  rise: {
    animationName: {
      from: { opacity: 0.7 },
      "50%": { opacity: 1 },
      to: { opacity: 0, transform: [{ translateY: -20 }] },
    },
    animationIterationCount: "infinite",
  },
});

const styles = StyleSheet.create({
  band: { position: "absolute", inset: 0, opacity: 0.3 },
  particle: { position: "absolute", width: 4, height: 4, borderRadius: 2, backgroundColor: "white" },
  cornerCircle: {
    position: "absolute",
    right: -48,
    bottom: -48,
    width: 96,
    height: 96,
    borderRadius: 48,
    backgroundColor: "rgba(34,211,238,0.2)",
  },
  sideCircle: {
    position: "absolute",
    left: -40,
    top: 60,
    width: 80,
    height: 80,
    borderRadius: 40,
    backgroundColor: "rgba(96,165,250,0.18)",
  },
});
