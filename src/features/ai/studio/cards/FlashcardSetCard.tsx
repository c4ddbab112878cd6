/*
 * Shows a flashcard set as a wide card, with its facts on the left and a small pile of papers on
 * the right. StudioCard supplies the pressing and the deleting, and this component turns the
 * record into text, dots and a preview. The preview is the first card's front, or its question if
 * the front is empty, and a set without cards leaves the paper blank.
 */
import { StyleSheet, Text, View } from "react-native";
import { twoDigits } from "@/lib/time";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiColors } from "../../look";
import type { FlashcardSet } from "../../storage/studioRecords";
import { eyebrow, glowAt } from "../studioLook";
import { SET_DIFFICULTY_LEVELS, SET_DIFFICULTY_WORDS } from "./cardRules";
import { type CardProps, StudioCard, useRelativeDate } from "./StudioCard";

export function FlashcardSetCard(props: CardProps<FlashcardSet>) {
  const { count, difficulty, flashcards, createdAt } = props.item;
  const date = useRelativeDate(createdAt);
  // A difficulty missing from the map is shown as it was stored.
  const word = SET_DIFFICULTY_WORDS.get(difficulty) ?? difficulty;
  // An unknown difficulty lights two of the three dots. Each dot up to the level is lit, so
  // "basic" lights one and "advanced" all three.
  const level = SET_DIFFICULTY_LEVELS.get(difficulty) ?? 2;
  // Empty parts are dropped so that no stray comma is read out: a set without a creation time has
  // an empty date. Ten intermediate cards made today give "Set de 10 flashcards, Estándar, Hoy".
  const label = [`Set de ${count} flashcards`, word, date].filter(Boolean).join(", ");
  return (
    <StudioCard {...props} label={label} deleteTitle="Eliminar set de flashcards" style={styles.card}>
      <View style={styles.facts}>
        <Text style={eyebrow}>FLASHCARDS</Text>
        <Text style={styles.count}>{twoDigits(count)}</Text>
        <View style={styles.difficulty}>
          {[1, 2, 3].map((dot) => (
            <View key={dot} style={[styles.dot, dot <= level && styles.litDot]} />
          ))}
          <Text numberOfLines={1} style={styles.word}>
            {word}
          </Text>
        </View>
        <Text style={textStyles.caption}>{date}</Text>
      </View>
      <View style={styles.stack}>
        <View style={[styles.paper, styles.bottomPaper]} />
        <View style={[styles.paper, styles.middlePaper]} />
        <View style={styles.paper}>
          <Text numberOfLines={5} style={styles.question}>
            {flashcards[0]?.front || flashcards[0]?.question}
          </Text>
          <View style={styles.corner}>
            <Icon name="rotate-3d-variant" size={13} color={aiColors.glow} />
          </View>
        </View>
      </View>
    </StudioCard>
  );
}

/**
 * The three papers lie on top of each other and are drawn in order, so the last one is in front.
 * Shifts and small turns let the two behind it show, and the stack's bottom margin makes room for
 * the lowest, which sits 10 further down.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 20, padding: 16, paddingRight: 22 },
  facts: { flex: 1, gap: 5 },
  count: { fontFamily: fonts.light, fontSize: 46, lineHeight: 52, color: colors.white },
  difficulty: { flexDirection: "row", alignItems: "center", gap: 4 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: glowAt(0.2) },
  litDot: { backgroundColor: aiColors.glow },
  word: { flexShrink: 1, marginLeft: 4, fontFamily: fonts.medium, fontSize: 13, color: aiColors.textSoft },
  stack: { width: 150, height: 108, marginBottom: 8 },
  paper: {
    position: "absolute",
    inset: 0,
    padding: 10,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: glowAt(0.22),
    backgroundColor: "#17211f",
  },
  bottomPaper: { opacity: 0.45, transform: [{ translateX: -10 }, { translateY: 10 }, { rotate: "-6deg" }] },
  middlePaper: { opacity: 0.7, transform: [{ translateX: 6 }, { translateY: 4 }, { rotate: "3deg" }] },
  question: { fontFamily: fonts.medium, fontSize: 11, lineHeight: 15, color: aiColors.textSoft },
  corner: { position: "absolute", right: 8, bottom: 6 },
});
