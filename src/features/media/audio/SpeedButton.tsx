/*
 * Shows the current speed on a button that opens a modal with the speeds to choose from. Only
 * whether the modal is open is kept here. The speed belongs to the parent, so a pick goes out
 * through `onSpeedChange` and has to come back as the `speed` prop to move the checkmark.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { haptic } from "@/platform/haptics";
import { Modal } from "@/platform/Modal";
import { colors } from "@/ui/theme/colors";
import { MEASURED, textStyles } from "@/ui/theme/text";

/**
 * Listed in this order. Each rate is also its option's React key, so it may occur only once. A
 * `speed` that is not among them still shows on the button but leaves no option checked.
 */
const SPEEDS = [1, 1.25, 1.5, 1.75, 2];

type Props = { speed: number; onSpeedChange: (rate: number) => void };

/** Shows the playback speed and opens its picker. */
export function SpeedButton({ speed, onSpeedChange }: Props) {
  const [picking, setPicking] = useState(false);
  const close = () => setPicking(false);
  const open = () => {
    haptic("light");
    setPicking(true);
  };
  // Reports the rate even when it is the one already chosen, and closes in either case.
  const pick = (rate: number) => {
    haptic("light");
    onSpeedChange(rate);
    close();
  };

  // The backdrop's pressable is a sibling laid under the card, not its parent, so a touch beside
  // the card closes the modal and one on the card's own padding does not. Android's back button
  // closes it through `onRequestClose`.
  return (
    <>
      <Pressable role="button" aria-label={`Velocidad ${speed}x`} hitSlop={8} onPress={open} style={styles.button}>
        <Text maxFontSizeMultiplier={MEASURED} style={[textStyles.strong, styles.speed]}>
          {speed}x
        </Text>
      </Pressable>
      <Modal visible={picking} transparent statusBarTranslucent animationType="fade" onRequestClose={close}>
        <View style={styles.veil}>
          <Pressable role="button" aria-label="Cerrar" onPress={close} style={StyleSheet.absoluteFill} />
          <View role="radiogroup" aria-label="Velocidad" style={styles.card}>
            <Text style={[textStyles.caption, styles.title]}>Velocidad</Text>
            {SPEEDS.map((rate) => (
              <Pressable
                key={rate}
                role="radio"
                aria-label={`${rate}x`}
                aria-checked={rate === speed}
                onPress={() => pick(rate)}
                style={[styles.option, rate === speed && styles.chosen]}
              >
                <Text style={[textStyles.strong, rate === speed && styles.accent]}>{rate}x</Text>
                {rate === speed && <Ionicons name="checkmark" size={18} color={colors.mint} />}
              </Pressable>
            ))}
          </View>
        </View>
      </Modal>
    </>
  );
}

/**
 * The fixed width of `button` keeps the row from shifting between 1x and 1.75x.
 */
const styles = StyleSheet.create({
  button: { width: 54, alignItems: "center", paddingVertical: 6, borderRadius: 14, backgroundColor: colors.hairline },
  speed: { fontSize: 12 },
  veil: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0,0,0,0.5)" },
  card: { width: 220, padding: 8, borderRadius: 16, backgroundColor: colors.raised },
  title: { marginVertical: 10, letterSpacing: 1, textAlign: "center", textTransform: "uppercase" },
  option: {
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 14,
    borderRadius: 10,
  },
  chosen: { backgroundColor: "rgba(0,255,209,0.1)" },
  accent: { color: colors.mint },
});
