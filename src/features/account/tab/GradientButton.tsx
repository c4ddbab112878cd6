/*
 * Draws the wide gradient button of the login form, with a vibration on each press and a spinner
 * in place of its text while loading.
 */
import { LinearGradient } from "expo-linear-gradient";
import { ActivityIndicator, StyleSheet, Text } from "react-native";
import { haptic } from "@/platform/haptics";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

const GRADIENT = [colors.mint, "rgb(0,184,255)"] as const;

type Props = { text: string; onPress: () => void; loading?: boolean };

export function GradientButton({ text, onPress, loading = false }: Props) {
  // The vibration comes first, so the press is felt before the handler starts its work.
  function press() {
    haptic("medium");
    onPress();
  }

  // `loading` changes the look and sets aria-busy, but no `disabled` is passed on, so the handler
  // has to cope with repeated presses. The label keeps the button's name readable while the
  // spinner replaces the text.
  return (
    <ScalePressable
      aria-label={text}
      aria-busy={loading}
      pressedScale={0.98}
      pressedOpacity={0.85}
      onPress={press}
      style={styles.button}
    >
      <LinearGradient colors={GRADIENT} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.pill}>
        {loading ? <ActivityIndicator color={colors.black} /> : <Text style={styles.text}>{text}</Text>}
      </LinearGradient>
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 14, marginBottom: 10 },
  pill: { height: 52, alignItems: "center", justifyContent: "center", borderRadius: 26 },
  text: { fontFamily: fonts.bold, fontSize: 16, color: colors.black },
});
