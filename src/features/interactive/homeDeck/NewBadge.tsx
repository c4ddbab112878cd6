import { StyleSheet, Text, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { useLoop } from "./motion";

export function NewBadge({ pulsing }: { pulsing: boolean }) {
  const pulse = useLoop(pulsing, 1100, "backwards");
  const dotStyle = useAnimatedStyle(() => ({
    opacity: 0.45 + 0.55 * pulse.get(),
    transform: [{ scale: 0.8 + 0.55 * pulse.get() }],
  }));
  return (
    <View style={styles.badge}>
      <Animated.View style={[styles.dot, dotStyle]} />
      <Text style={styles.label}>NUEVO</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.22)",
    backgroundColor: "rgba(0,0,0,0.4)",
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: colors.mint },
  label: { fontFamily: fonts.bold, fontSize: 10, letterSpacing: 1.2, color: colors.white },
});
