/*
 * Draws one calculator of the list as a pressable card: icon, name, beta tag, short description
 * and specialty. The specialty sets the colour of the icon and of the label, each on a faint tint
 * of the same colour. What a press does is left to the caller.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { BetaTag } from "@/ui/BetaTag";
import { fonts } from "@/ui/theme/fonts";
import type { CalculatorDefinition } from "../engine/model";
import { framed, palette, SPECIALTY_COLORS } from "../palette";
import { calculatorCategories } from "./filterCalculators";

type Props = { calculator: CalculatorDefinition; onPress: () => void };

export function CalculatorCard({ calculator, onPress }: Props) {
  // The two-digit suffixes added to this colour below are an alpha: 22 is 34 of 255, about 13%,
  // and 18 is 24 of 255, about 9%. That works only for colours written as #rrggbb; an rgb() colour
  // would become invalid.
  const color = SPECIALTY_COLORS[calculator.specialty];
  // The specialty's label is looked up in the filter's categories, so card and chip read the same.
  // A specialty with no category there would leave the label blank.
  return (
    <Pressable
      role="link"
      aria-label={calculator.name}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={[styles.tile, { backgroundColor: `${color}22` }]}>
        <MaterialCommunityIcons name={calculator.icon} size={24} color={color} />
      </View>
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          <Text numberOfLines={2} style={styles.name}>
            {calculator.name}
          </Text>
          <BetaTag fontSize={8} />
        </View>
        <Text numberOfLines={2} style={styles.description}>
          {calculator.description}
        </Text>
      </View>
      <Text style={[styles.specialty, { color, backgroundColor: `${color}18` }]}>
        {calculatorCategories.find(({ id }) => id === calculator.specialty)?.label}
      </Text>
    </Pressable>
  );
}

/**
 * flexShrink lets a long name wrap instead of pushing the beta tag out of the row. On the
 * specialty text, overflow hidden is what clips the background to the rounded corners on iOS.
 */
const styles = StyleSheet.create({
  card: { ...framed, flexDirection: "row", alignItems: "center", gap: 10, padding: 12 },
  pressed: { opacity: 0.7 },
  tile: { width: 42, height: 42, borderRadius: 11, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 4 },
  titleRow: { flexDirection: "row", alignItems: "center", gap: 6 },
  name: { flexShrink: 1, color: "white", fontFamily: fonts.bold, fontSize: 13 },
  description: { color: palette.muted, fontSize: 12, lineHeight: 16 },
  specialty: {
    overflow: "hidden",
    paddingHorizontal: 6,
    paddingVertical: 4,
    borderRadius: 7,
    fontFamily: fonts.medium,
    fontSize: 10,
  },
});
