import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";

export function SkipButton({ chromeOffsetTop, onSkip }: { chromeOffsetTop: number; onSkip: () => void }) {
  const top = Math.max(useSafeAreaInsets().top + 56, chromeOffsetTop + 8);
  const skip = () => {
    playMiniGameHaptic("next");
    onSkip();
  };
  return (
    <ScalePressable aria-label="Saltar video" pressedScale={0.95} onPress={skip} style={[styles.button, { top }]}>
      <Text style={styles.label}>Saltar</Text>
      <Ionicons name="play-forward" size={16} color={colors.white} />
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: "absolute",
    right: 16,
    minHeight: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 16,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.25)",
    backgroundColor: "rgba(0,0,0,0.6)",
  },
  label: { fontSize: 15, fontWeight: "800", color: colors.white },
});
