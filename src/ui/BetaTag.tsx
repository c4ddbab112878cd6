/*
 * Draws the word BETA on a small translucent plate, sized by its text and padding.
 */
import { StyleSheet, Text, View } from "react-native";
import { colors } from "./theme/colors";
import { fonts } from "./theme/fonts";

/**
 * Only the letters follow `fontSize`; the padding and corners stay fixed, so the plate grows
 * around a larger text.
 */
export function BetaTag({ fontSize = 11 }: { fontSize?: number }) {
  return (
    <View style={styles.plate}>
      <Text style={[styles.text, { fontSize }]}>BETA</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  plate: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: "rgba(56,189,248,0.35)",
    backgroundColor: "rgba(56,189,248,0.15)",
  },
  text: { color: colors.sky, fontFamily: fonts.bold, letterSpacing: 1 },
});
