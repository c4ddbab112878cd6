import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { SeekSlider } from "@/features/media/player/SeekSlider";
import { colors } from "@/ui/theme/colors";
import { formatTime } from "./videoChapter";

type Props = { progress: number; duration: number; onTouch: () => void; onSeek: (seconds: number) => void };

export function SeekPanel({ progress, duration, onTouch, onSeek }: Props) {
  const bottom = Math.max(20, useSafeAreaInsets().bottom + 12);
  const [underFinger, setUnderFinger] = useState<number | null>(null);
  const elapsed = underFinger ?? progress * duration;

  const release = (seconds: number) => {
    setUnderFinger(null);
    if (duration > 0) onSeek(seconds);
  };

  return (
    <View style={[styles.panel, { bottom }]}>
      <SeekSlider
        label="Posición del video"
        value={elapsed}
        maximum={duration}
        valueText={`${formatTime(elapsed)} de ${formatTime(duration)}`}
        thickness={4}
        disabled={duration === 0}
        onSlidingStart={onTouch}
        onValueChange={setUnderFinger}
        onSlidingComplete={release}
      />
      <View aria-hidden style={styles.times}>
        <Text style={styles.time}>{formatTime(elapsed)}</Text>
        <Text style={styles.time}>{formatTime(duration)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    left: 16,
    right: 16,
    paddingHorizontal: 10,
    paddingTop: 4,
    paddingBottom: 10,
    borderRadius: 16,
    backgroundColor: "rgba(0,0,0,0.6)",
  },
  times: { flexDirection: "row", justifyContent: "space-between", paddingHorizontal: 6 },
  time: { fontSize: 12, fontWeight: "700", fontVariant: ["tabular-nums"], color: colors.white },
});
