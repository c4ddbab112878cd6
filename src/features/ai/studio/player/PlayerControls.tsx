/*
 * Draws a player's controls: the position slider with its times, then a row with a counter, three
 * round buttons and the speed. The playback state belongs to the parent, which passes values in
 * and gets seeks, toggles and speed changes back. The one thing kept here is the position under
 * the finger during a drag, so that playback going on can't pull the slider away.
 */
import { type ComponentProps, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { SeekSlider } from "@/features/media/player/SeekSlider";
import { ignore } from "@/lib/errors";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { aiCard, aiColors } from "../../look";
import { RoundButton } from "../../RoundButton";
import { formatTime } from "../../timeTexts";
import { nextSpeed } from "./timeline";

/**
 * What the two outer buttons do is up to the parent, while their size and style are fixed here.
 */
type SideButton = Pick<ComponentProps<typeof RoundButton>, "icon" | "label" | "disabled" | "onPress">;

type Props = {
  elapsed: number;
  duration: number;
  onSeek: (seconds: number) => void;
  playing: boolean;
  onTogglePlay: () => void;
  back: SideButton;
  forward: SideButton;
  speed: number;
  onSpeedChange: (speed: number) => void;
  /**
   * Optional: without it the text is empty but keeps its width, so the buttons stay in the middle.
   */
  counter?: string;
};

export function PlayerControls(props: Props) {
  const { elapsed, duration, onSeek, playing, onTogglePlay, back, forward, speed, onSpeedChange, counter } = props;
  return (
    <View>
      <Position elapsed={elapsed} duration={duration} onSeek={onSeek} />
      <View style={styles.row}>
        <Text style={[textStyles.caption, styles.side]}>{counter}</Text>
        <View style={styles.buttons}>
          <RoundButton {...back} size={48} style={styles.plain} />
          <RoundButton
            icon={playing ? "pause" : "play"}
            label={playing ? "Pausar" : "Reproducir"}
            size={64}
            color={colors.black}
            onPress={onTogglePlay}
            style={styles.play}
          />
          <RoundButton {...forward} size={48} style={styles.plain} />
        </View>
        <Pressable
          role="button"
          aria-label={`Velocidad ${speed}x`}
          hitSlop={8}
          onPress={() => onSpeedChange(nextSpeed(speed))}
          style={[styles.side, styles.speed]}
        >
          <Text style={[textStyles.strong, styles.speedText]}>{`${speed}x`}</Text>
        </Pressable>
      </View>
    </View>
  );
}

/** Follows the finger while it is down, and seeks when it is lifted. */
function Position({ elapsed, duration, onSeek }: Pick<Props, "elapsed" | "duration" | "onSeek">) {
  // Null means that no drag is going on, and the slider follows the playback.
  const [held, setHeld] = useState<number | null>(null);
  // Zero is a real position, so only null may fall back. Dragging from 40 to the very start shows
  // 0, where a falsy test would jump back to 40.
  const shown = held ?? elapsed;
  // A duration of 0 disables the slider and gives it a maximum of 1, so its range is never empty.
  return (
    <>
      <SeekSlider
        label="Posición"
        value={shown}
        maximum={duration || 1}
        valueText={`${formatTime(shown)} de ${formatTime(duration)}`}
        disabled={duration === 0}
        onSlidingStart={ignore}
        onValueChange={setHeld}
        onSlidingComplete={(seconds) => {
          // The parent gets the target first, and then the slider returns to following elapsed.
          onSeek(seconds);
          setHeld(null);
        }}
      />
      <View style={[styles.row, styles.times]}>
        <Text style={[textStyles.caption, styles.time]}>{formatTime(shown)}</Text>
        <Text style={[textStyles.caption, styles.time]}>{formatTime(duration)}</Text>
      </View>
    </>
  );
}

/**
 * Both sides are 54 wide, which keeps the play button centred whatever the counter or speed says.
 * Tabular digits stop the times from shifting as they count.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  times: { paddingHorizontal: 6, paddingBottom: 6 },
  time: { fontVariant: ["tabular-nums"] },
  buttons: { flexDirection: "row", alignItems: "center", gap: 12 },
  plain: { backgroundColor: "transparent" },
  play: { backgroundColor: aiColors.accent },
  side: { width: 54, paddingHorizontal: 6 },
  speed: { ...aiCard, alignItems: "center", paddingHorizontal: 0, paddingVertical: 6 },
  speedText: { fontSize: 12, color: aiColors.accent },
});
