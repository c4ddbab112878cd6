/*
 * Draws one recommendation as a pressable row with a picture, title and specialty. It has two
 * looks: a dark row, and a smaller white one when `isQIA` is set. The row keeps no state and does
 * not navigate; it hands its item back to the list.
 */
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { getProductIcon } from "@/ui/productIcon";
import { brandGradient, colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { Recommendation } from "./fetchRecommendations";

/**
 * `onPress` gets the whole item, so the list can give the same handler to all its rows and choose
 * the route from the type and id.
 */
type Props = { item: Recommendation; isQIA: boolean; onPress: (item: Recommendation) => void };

export function OzmiListItem({ item, isQIA, onPress }: Props) {
  // A missing thumbnail or an empty address falls back to a gradient tile with the icon of the
  // product's type.
  const picture = item.square_thumbnail?.url;
  return (
    <ScalePressable
      aria-label={item.title ?? undefined}
      pressedScale={0.95}
      pressedOpacity={0.7}
      onPress={() => onPress(item)}
      style={[styles.row, isQIA && styles.compactRow]}
    >
      {picture ? (
        <Image source={picture} transition={150} style={[styles.picture, isQIA && styles.compactPicture]} />
      ) : (
        <LinearGradient colors={brandGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.picture}>
          {getProductIcon(item.type, 22)}
        </LinearGradient>
      )}
      <View style={styles.texts}>
        <Text style={[textStyles.strong, styles.title, isQIA && styles.compactText]}>{item.title}</Text>
        <Text style={[textStyles.body, styles.specialty, isQIA && styles.compactText]}>{item.specialty}</Text>
      </View>
    </ScalePressable>
  );
}

/**
 * The compact styles come last in each style array, because later entries win. `compactText` has
 * to darken the text as well as shrink it, since `compactRow` turns the background white.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: 12,
    padding: 14,
    borderRadius: 20,
    backgroundColor: "rgb(29,29,29)",
  },
  compactRow: { padding: 10, backgroundColor: colors.white },
  picture: { width: 45, height: 45, alignItems: "center", justifyContent: "center", borderRadius: 10 },
  compactPicture: { width: 32, height: 32 },
  texts: { flex: 1, gap: 3 },
  title: { fontSize: 16 },
  specialty: { fontSize: 14 },
  compactText: { fontSize: 10, color: colors.black },
});
