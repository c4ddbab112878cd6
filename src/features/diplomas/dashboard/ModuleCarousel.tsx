/*
 * Shows the modules as a horizontal strip of cards, each with its number, title and count of
 * lessons. It keeps no selection: a tap reports the card's index, and the index that the parent
 * passes back decides which card is framed and what the strip hook works from.
 */
import { LinearGradient } from "expo-linear-gradient";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { twoDigits } from "@/lib/time";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CARD_COLOR, progressGradient, RIGHTWARDS } from "../look";
import { type DashboardModule, lessonCount } from "./dashboardRules";
import { useStrip } from "./useStrip";

/**
 * Shared by the strip hook and the card's frame, so a change here keeps both in agreement.
 */
const CARD_WIDTH = 200;

type Props = {
  modules: readonly DashboardModule[];
  selectedModuleIndex: number;
  onModuleSelect: (index: number) => void;
};

/**
 * Numbers come from the place in the list, so index 0 shows "01". A module without a title is read
 * out by that place, as "Módulo 1".
 */
export function ModuleCarousel({ modules, selectedModuleIndex, onModuleSelect }: Props) {
  const strip = useStrip(selectedModuleIndex, CARD_WIDTH);
  return (
    <View>
      <Text role="heading" style={styles.heading}>
        MÓDULOS
      </Text>
      <ScrollView {...strip}>
        {modules.map((module, index) => (
          <Pressable
            key={module.id}
            role="tab"
            aria-label={module.title ?? `Módulo ${index + 1}`}
            aria-selected={index === selectedModuleIndex}
            onPress={() => onModuleSelect(index)}
            style={styles.frame}
          >
            {index === selectedModuleIndex && (
              <LinearGradient colors={progressGradient} {...RIGHTWARDS} style={StyleSheet.absoluteFill} />
            )}
            <View style={styles.card}>
              <Text style={styles.number}>{twoDigits(index + 1)}</Text>
              <Text numberOfLines={2} style={textStyles.strong}>
                {module.title}
              </Text>
              <Text style={textStyles.caption}>{`${lessonCount(module)} lecciones`}</Text>
            </View>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The coloured outline is the gradient seen through the frame's padding of 2, as the card covers
 * the rest. The inner radius is 14, the outer 16 less that padding, so the outline keeps an even
 * width round the corners. Unselected frames have the card's colour and the same padding, so
 * selecting one moves nothing.
 */
const styles = StyleSheet.create({
  heading: { ...textStyles.label, margin: 16, marginTop: 8, fontSize: 12, letterSpacing: 1, color: colors.textMuted },
  frame: {
    width: CARD_WIDTH,
    minHeight: 175,
    padding: 2,
    overflow: "hidden",
    borderRadius: 16,
    backgroundColor: CARD_COLOR,
  },
  card: { flex: 1, gap: 6, padding: 16, borderRadius: 14, backgroundColor: CARD_COLOR },
  number: { ...textStyles.title, flexGrow: 1, fontSize: 36 },
});
