/*
 * Draws the AI mark on a round gradient disc and spins it once whenever `turn` becomes true.
 */
import mark from "@assets/images/AI/aiicon_white.png";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from "react-native-reanimated";

type Props = {
  size?: number;
  color: string;
  /** The mark turns once each time this becomes true. */
  turn: boolean;
};

/**
 * The disc is 10 wider than `size`, and the mark fills it: size 40 gives a diameter of 50 and a
 * radius of 25.
 */
export function IconAI({ size = 24, color, turn }: Props) {
  const degrees = useSharedValue(0);
  const diameter = size + 10;

  // Also runs on mount if `turn` is already true. When it becomes false, a turn in progress is
  // left to finish.
  useEffect(() => {
    if (!turn) return;
    const fullTurn = withTiming(360, { duration: 1000, easing: Easing.out(Easing.cubic) });
    // Jumps back to 0 after the turn, which looks the same as 360. Without it the next turn would
    // animate from 360 to 360 and not move.
    degrees.set(withSequence(fullTurn, withTiming(0, { duration: 0 })));
  }, [turn, degrees]);

  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.get()}deg` }] }));

  return (
    <LinearGradient
      colors={["rgba(0, 255, 209, 0.9)", "rgba(56, 189, 248, 0.9)"]}
      locations={[0.2, 0.5]}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={[styles.disc, { width: diameter, height: diameter, borderRadius: diameter / 2 }]}
    >
      <Animated.View style={turning}>
        <Image source={mark} tintColor={color} contentFit="contain" style={{ width: diameter, height: diameter }} />
      </Animated.View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  disc: { position: "absolute", top: 0, alignSelf: "center", overflow: "hidden" },
});
