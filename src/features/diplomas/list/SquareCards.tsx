/*
 * Draws one program of the list as a card with its counts, title and description, and passes a
 * press on to the caller. The counts are worked out from the nested modules on each render.
 */
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import type { ListedProduct } from "@/backend/catalog/catalogLists";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { diplomaColors, panelGradient, RIGHTWARDS, RISING, rimGradient } from "../look";

type Props = { product: ListedProduct; chooseProduct: () => void };

/** The whole card is one button, its pill and its footer included. */
export function SquareCards({ product: { title, desc, modules }, chooseProduct }: Props) {
  // Lessons hang on a module itself or on its submodules, so both go into one flat list. A module
  // with 2 lessons and submodules of 3 and 4 gives three holders and 9 lessons, yet counts as one
  // module.
  const holders = modules.items.flatMap((module) => [module, ...module.subModules.items]);
  // Starting from 0 lets a program without modules show 0 lessons; without it, reduce throws on an
  // empty array.
  const lessons = holders.reduce((sum, holder) => sum + holder.lessons.items.length, 0);
  // A null title still leaves the button a label, and a null or empty description leaves no gap.
  return (
    <ScalePressable aria-label={title ?? "Diplomado"} pressedScale={0.98} onPress={chooseProduct}>
      <LinearGradient colors={rimGradient} {...RISING} style={styles.rim}>
        <LinearGradient colors={panelGradient} {...RIGHTWARDS} style={styles.panel}>
          <View style={styles.row}>
            <Text style={[styles.small, styles.count]}>{`${modules.items.length} Modules - ${lessons} Lessons`}</Text>
            <View style={styles.pill}>
              <Text style={[styles.small, styles.pillText]}>Aplicar</Text>
            </View>
          </View>
          <Text style={styles.title}>{title}</Text>
          {desc ? <Text style={styles.description}>{desc}</Text> : null}
          <View style={styles.row}>
            <Text style={styles.small}>Conoce más</Text>
            <MaterialIcons name="arrow-forward-ios" size={12} color={colors.white} />
          </View>
        </LinearGradient>
      </LinearGradient>
    </ScalePressable>
  );
}

/**
 * The rim is the outer gradient seen through 3 points of padding. The panel's radius is the rim's
 * 22 less those 3, which keeps both curves parallel; change them together.
 */
const styles = StyleSheet.create({
  rim: { padding: 3, borderRadius: 22 },
  panel: { gap: 16, padding: 20, borderRadius: 19 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  small: { fontFamily: fonts.bold, fontSize: 11, letterSpacing: 0.4, color: colors.white, textTransform: "uppercase" },
  count: { flex: 1, fontFamily: fonts.medium, color: diplomaColors.dimText },
  pill: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 16, backgroundColor: colors.white },
  pillText: { color: colors.black },
  title: { ...textStyles.title, fontSize: 24, lineHeight: 29, textTransform: "uppercase" },
  description: { ...textStyles.body, fontSize: 14, lineHeight: 20 },
});
