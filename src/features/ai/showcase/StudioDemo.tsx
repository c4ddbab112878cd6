/*
 * Shows three sample study materials as cards that drop in one after another. The content is a
 * fixed table and the component maps over it, so a new sample needs just another entry.
 */
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeInDown } from "react-native-reanimated";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiCard, aiColors } from "../look";

/**
 * The const assertion keeps each icon as a literal name instead of a plain string, which lets the
 * type checker match it against the names Icon accepts. Titles serve as keys and must differ.
 */
const CARDS = [
  {
    icon: "cards-outline",
    title: "Flashcards",
    preview: "¿Qué enzima está elevada en IAM?",
    detail: "Troponina I / T",
  },
  { icon: "podcast", title: "Podcasts", preview: "Farmacología cardiovascular", detail: "12 min • Generado por IA" },
  {
    icon: "image-text",
    title: "Infografías",
    preview: "Clasificación de arritmias",
    detail: "Resumen visual automático",
  },
] as const;

export function StudioDemo() {
  // Cards start at 0, 120 and 240 ms, so the last one settles after 640.
  return (
    <View style={styles.cards}>
      {CARDS.map(({ icon, title, preview, detail }, index) => (
        <Animated.View key={title} entering={FadeInDown.delay(index * 120).duration(400)} style={styles.card}>
          <View style={styles.titleRow}>
            <Icon name={icon} size={18} />
            <Text style={[textStyles.label, styles.title]}>{title}</Text>
          </View>
          <Text numberOfLines={1} style={textStyles.strong}>
            {preview}
          </Text>
          <Text numberOfLines={1} style={textStyles.caption}>
            {detail}
          </Text>
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 10 },
  card: { ...aiCard, gap: 5, padding: 16 },
  titleRow: { flexDirection: "row", alignItems: "center", gap: 8, marginBottom: 3 },
  title: { color: aiColors.accent },
});
