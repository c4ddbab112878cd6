/*
 * Draws the centred top of a calculator's page from its definition: icon, beta tag, name,
 * description and, if there is one, a framed intro. It holds no state and takes no input.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { StyleSheet, Text, View } from "react-native";
import { BetaTag } from "@/ui/BetaTag";
import { fonts } from "@/ui/theme/fonts";
import type { CalculatorDefinition } from "../engine/model";
import { chosenFrame, framed, palette } from "../palette";

export function CalculatorHeading({ calculator }: { calculator: CalculatorDefinition }) {
  // Without an intro the whole framed box is left out, not drawn empty.
  return (
    <View style={styles.heading}>
      <View style={styles.tile}>
        <MaterialCommunityIcons name={calculator.icon} size={30} color={palette.accent} />
      </View>
      <BetaTag />
      <Text role="heading" style={styles.name}>
        {calculator.name}
      </Text>
      <Text style={styles.description}>{calculator.description}</Text>
      {calculator.intro && <Text style={styles.intro}>{calculator.intro}</Text>}
    </View>
  );
}

/**
 * In intro the order of the spreads matters: chosenFrame overrides the keys it shares with framed,
 * and the keys written after both override either. alignSelf stretches the box to full width,
 * against the centring of its parent.
 */
const styles = StyleSheet.create({
  heading: { alignItems: "center", gap: 8, marginBottom: 12 },
  tile: {
    width: 56,
    height: 56,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 16,
    backgroundColor: palette.accentTint,
  },
  name: { color: "white", fontFamily: fonts.bold, fontSize: 20, textAlign: "center" },
  description: { color: palette.muted, fontSize: 14, lineHeight: 20, textAlign: "center" },
  intro: {
    ...framed,
    ...chosenFrame,
    alignSelf: "stretch",
    marginTop: 8,
    padding: 14,
    color: palette.body,
    fontSize: 14,
    lineHeight: 20,
  },
});
