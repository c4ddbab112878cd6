/*
 * Covers the player with a "chapter completed" layer that fades in while its content springs up
 * and the check mark grows. No timer takes it away: it stays until the button calls `onContinue`
 * and the parent stops rendering it.
 */
import { useEffect } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from "react-native-reanimated";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { GameStatusBar } from "@/features/interactive-kit/GameStatusBar";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { usePopIn } from "./usePopIn";

export function LessonCompleteAnimation({ onContinue }: { onContinue: () => void }) {
  // The content starts at 82% of its size, and the layer is opaque after 180 ms.
  const { fade, pop } = usePopIn(0.82, 25);
  const checkScale = useSharedValue(0.3);
  // The check mark waits out those 180 ms, then grows from 0.3 to 1 in 460 ms, so it is done at
  // 640 ms. The shared value keeps its identity between renders, so the effect runs once per
  // mount.
  useEffect(() => checkScale.set(withDelay(180, withTiming(1, { duration: 460 }))), [checkScale]);
  const grow = useAnimatedStyle(() => ({ transform: [{ scale: checkScale.get() }] }));

  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.layer, fade]}>
      <GameStatusBar over={styles.layer.backgroundColor} />
      <Animated.View style={[styles.content, pop]}>
        <View style={styles.ring}>
          <Animated.Text style={[styles.check, grow]}>✓</Animated.Text>
        </View>
        <Text role="heading" style={styles.title}>
          Capítulo completado
        </Text>
        <PrimaryButton tone="green" onPress={onContinue} />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * `layer.backgroundColor` is also handed to the status bar, so the two change together.
 */
const styles = StyleSheet.create({
  layer: { alignItems: "center", justifyContent: "center", padding: 24, backgroundColor: "rgba(255,255,255,0.95)" },
  content: { width: "100%", maxWidth: 340, gap: 22 },
  ring: {
    width: 96,
    height: 96,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 48,
    borderWidth: 4,
    borderColor: MINI_COLORS.green,
  },
  check: { fontSize: 48, fontWeight: "900", color: MINI_COLORS.green },
  title: { fontSize: 26, fontWeight: "900", textAlign: "center", color: MINI_COLORS.ink },
});
