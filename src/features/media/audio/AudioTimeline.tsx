/*
 * Lets the user drag the position without the player's ticks pulling the knob away. While `drag`
 * is set, its value wins over `currentTime` in both the slider and the clock text. A drop seeks
 * and starts the hold, after which the player's position shows again.
 */
import { useEffect, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { secondsToMinutesString } from "@/lib/time";
import { MEASURED, textStyles } from "@/ui/theme/text";
import { SeekSlider } from "../player/SeekSlider";

/** How long the knob stays where it was dropped, so that it does not jump back before the seek has taken effect. */
const HOLD_MS = 600;

/**
 * Drops one leading zero: 03:52 becomes 3:52, while 75:00 stays as it is.
 */
const clockText = (seconds: number) => secondsToMinutesString(seconds).replace(/^0/, "");

type Props = { currentTime: number; duration: number; onSeekTo: (seconds: number) => void };

export function AudioTimeline({ currentTime, duration, onSeekTo }: Props) {
  const [drag, setDrag] = useState<{ value: number; dropped: boolean } | null>(null);

  useEffect(() => {
    // A knob still held gets no timer, however long the finger rests.
    if (!drag?.dropped) return;
    const timer = setTimeout(() => setDrag(null), HOLD_MS);
    // A new drag within the hold cancels the timer, which would otherwise clear that drag halfway.
    return () => clearTimeout(timer);
  }, [drag]);

  const value = drag?.value ?? currentTime;
  // `maximum` falls back to 1 so that the slider has a range before the length is known.
  return (
    <View>
      <SeekSlider
        label="Posición del audio"
        value={value}
        maximum={duration > 0 ? duration : 1}
        valueText={clockText(value)}
        onSlidingStart={() => setDrag({ value, dropped: false })}
        onValueChange={(seconds) => setDrag({ value: seconds, dropped: false })}
        onSlidingComplete={(seconds) => {
          onSeekTo(seconds);
          setDrag({ value: seconds, dropped: true });
        }}
      />
      <View style={styles.times}>
        <Text maxFontSizeMultiplier={MEASURED} style={[textStyles.caption, styles.time]}>
          {clockText(value)}
        </Text>
        <Text maxFontSizeMultiplier={MEASURED} style={[textStyles.caption, styles.time]}>
          {clockText(duration)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  times: {
    flexDirection: "row",
    justifyContent: "space-between",
    marginVertical: -7,
    paddingHorizontal: 7,
    pointerEvents: "none",
  },
  time: { fontSize: 11, fontVariant: ["tabular-nums"] },
});
