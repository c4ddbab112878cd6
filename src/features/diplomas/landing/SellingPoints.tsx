/*
 * Draws the selling points as cards with a thin gradient edge and an icon in the top right corner.
 * An icon comes either as a string, shown as text, or as an object naming a glyph, which is looked
 * up in a table of ready-made elements. Title and description are plain text beside it.
 */
import Fontisto from "@expo/vector-icons/Fontisto";
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { diplomaColors, RIGHTWARDS } from "../look";
import type { Glyph, SellingPoint } from "./sellingPointList";

/**
 * The Record type demands an entry for each Glyph, so a new name fails the type check until it has
 * an icon here. The elements hold no state and are shared by the cards that use them.
 */
const GLYPHS: Record<Glyph, ReactNode> = {
  IoSchoolOutline: <Ionicons name="school-outline" size={24} color={colors.white} />,
  GiRibbonMedal: <Ionicons name="ribbon-outline" size={24} color={colors.white} />,
  TfiWorld: <Fontisto name="world-o" size={20} color={colors.white} />,
  PiCertificate: <MaterialCommunityIcons name="certificate-outline" size={24} color={colors.white} />,
};

/**
 * A point without an icon leaves its corner empty, and one without a description shows just the
 * title.
 */
export function SellingPoints({ sellingArray }: { sellingArray: SellingPoint[] }) {
  return (
    <View style={styles.cards}>
      {sellingArray.map(({ icon, title, description }, index) => (
        <LinearGradient key={index} colors={["#043884", "#0ef3a3"]} {...RIGHTWARDS} style={styles.rim}>
          <View style={styles.card}>
            <Text style={styles.title}>{title}</Text>
            {description ? <Text style={styles.description}>{description}</Text> : null}
            <View aria-hidden style={styles.corner}>
              {typeof icon === "string" ? <Text style={styles.textIcon}>{icon}</Text> : icon && GLYPHS[icon.glyph]}
            </View>
          </View>
        </LinearGradient>
      ))}
    </View>
  );
}

/**
 * The edge is the gradient showing through 1 of padding around the black card, whose radius of 15
 * is the outer 16 less that 1. Titles stop at 80% of the width to leave room for the icon, which
 * is positioned absolutely and would otherwise lie over them.
 */
const styles = StyleSheet.create({
  cards: { alignItems: "center", gap: 14, marginTop: 10, marginBottom: 50 },
  rim: { width: "90%", padding: 1, borderRadius: 16 },
  card: { gap: 6, padding: 18, borderRadius: 15, backgroundColor: colors.black },
  title: { ...textStyles.strong, width: "80%", minHeight: 24, lineHeight: 22, textTransform: "uppercase" },
  description: { ...textStyles.body, fontSize: 14, lineHeight: 20, color: diplomaColors.dimText },
  corner: { position: "absolute", top: 16, right: 18 },
  textIcon: { fontSize: 24, color: colors.white },
});
