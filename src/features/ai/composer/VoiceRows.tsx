import { ActivityIndicator, Pressable, StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn, FadeOut } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { Icon } from "../Icon";
import { aiColors } from "../look";
import { formatTime } from "../timeTexts";

const FADES = { entering: FadeIn.duration(200), exiting: FadeOut.duration(120) };

const buttonStyle = ({ pressed }: { pressed: boolean }) => [styles.button, pressed && styles.pressed];

type Props = { durationMs: number; onCancel?: () => void; onStop?: () => void };

export function RecordingRow({ durationMs, onCancel, onStop }: Props) {
  return (
    <Animated.View {...FADES} style={[styles.row, styles.spread]}>
      <Pressable
        role="button"
        aria-label="Cancelar grabación"
        hitSlop={12}
        onPress={() => onCancel?.()}
        style={buttonStyle}
      >
        <Icon name="close" size={20} color={colors.white} />
      </Pressable>
      <Text role="timer" style={styles.timer}>
        {formatTime(durationMs / 1000)}
      </Text>
      <Pressable
        role="button"
        aria-label="Detener grabación"
        hitSlop={12}
        onPress={() => onStop?.()}
        style={buttonStyle}
      >
        <View style={styles.stop} />
      </Pressable>
    </Animated.View>
  );
}

export function TranscribingRow() {
  return (
    <Animated.View {...FADES} style={styles.row}>
      <ActivityIndicator size="small" color={aiColors.glow} />
      <Text style={styles.label}>Transcribiendo...</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 10 },
  spread: { justifyContent: "space-between" },
  button: {
    width: 38,
    height: 38,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 19,
    backgroundColor: "rgba(255,255,255,0.1)",
  },
  pressed: { backgroundColor: "rgba(255,255,255,0.22)" },
  stop: { width: 14, height: 14, borderRadius: 3, backgroundColor: aiColors.danger },
  timer: { fontFamily: fonts.medium, fontSize: 17, fontVariant: ["tabular-nums"], color: colors.white },
  label: { fontFamily: fonts.medium, fontSize: 14, color: aiColors.glow },
});
