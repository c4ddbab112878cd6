/*
 * Draws the glow and the rings that lie over the vortex, moved by two shared values. One counts
 * out turns and drives the rotations, the other swells and brightens the nebula. The animations
 * are set up again only when the speed changes.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from "react-native-reanimated";
import { hexToRgba, type Portal } from "./portal";

/** The nebula, the two rings and the core, each centred in their parent. */
export function Rings({ portal: { color, speed, scale, opacity, reverse } }: { portal: Portal }) {
  const spin = useSharedValue(0);
  const pulse = useSharedValue(0);
  useEffect(() => {
    // A turn takes 9 seconds at speed 1 and 4.5 at speed 2. Each repeat jumps from 1 back to 0,
    // which does not show because 360 degrees look like 0; an easing that is not linear would make
    // every turn falter.
    spin.set(withRepeat(withTiming(1, { duration: 9000 / speed, easing: Easing.linear }), -1));
    // Running backwards on every second repeat lets it rise and fall without a jump.
    pulse.set(withRepeat(withTiming(1, { duration: 4500 / speed }), -1, true));
  }, [spin, pulse, speed]);

  const fullTurn = reverse ? -360 : 360;
  // With an opacity of 1 this breathes between 0.46 and 0.82, while the size grows by up to 16 per
  // cent.
  const nebula = useAnimatedStyle(() => ({
    opacity: opacity * (0.46 + 0.36 * pulse.get()),
    transform: [{ scale: scale * (1 + 0.16 * pulse.get()) }, { rotate: `${fullTurn * spin.get()}deg` }],
  }));
  // The opposite sign turns this ring against the nebula and the inner one.
  const outer = useAnimatedStyle(() => ({ transform: [{ scale }, { rotate: `${-fullTurn * spin.get()}deg` }] }));
  const inner = useAnimatedStyle(() => ({
    transform: [{ scale: scale * 0.82 }, { rotate: `${fullTurn * spin.get()}deg` }],
  }));

  return (
    <>
      <Animated.View style={[styles.nebula, nebula]}>
        <LinearGradient
          colors={[hexToRgba(color, 0.92), "rgba(19,108,255,0.42)", "rgba(124,58,237,0.16)", "rgba(0,0,0,0)"]}
          start={{ x: 0.2, y: 0.1 }}
          end={{ x: 0.88, y: 0.92 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <Animated.View style={[styles.outer, { borderColor: hexToRgba(color, 0.72) }, outer]} />
      <Animated.View style={[styles.inner, { borderColor: hexToRgba(color, 0.42) }, inner]} />
      <View style={[styles.core, { backgroundColor: hexToRgba(color, 0.8) }]} />
    </>
  );
}

const disc = (size: number) => ({ position: "absolute", width: size, height: size, borderRadius: size / 2 }) as const;

const styles = StyleSheet.create({
  nebula: { ...disc(520), overflow: "hidden" },
  outer: { ...disc(390), borderWidth: 3, borderStyle: "dashed" },
  inner: { ...disc(270), borderWidth: 2 },
  core: { ...disc(88), boxShadow: "0 0 56px rgba(0,255,170,0.42)" },
});
