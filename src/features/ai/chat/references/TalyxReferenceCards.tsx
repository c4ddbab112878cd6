/*
 * Shows an answer's references as a horizontal strip of cards that slide in one after another. A
 * tap hands the whole list and the card's position to `onRefPress`, so the receiver knows the
 * neighbours of the reference as well. The texts and the source icon come from the helpers in
 * referenceTexts. The link icon appears only when `safeWebAddress` accepts the URL, and it is a
 * hint, not a button: the card is one press target.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import Animated, { FadeInRight } from "react-native-reanimated";
import type { TalyxReference } from "@/backend/ai/references";
import { safeWebAddress } from "@/lib/safeAddress";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiCard, aiColors } from "../../look";
import { ANSWER_PADDING, AnswerSection } from "../answer/AnswerSection";
import type { OnRefPress } from "../answer/renderTextWithRefs";
import { formatFirstAuthor, formatPublication, getSourceIcon } from "./referenceTexts";

const CARD_WIDTH = 180;
/**
 * Also part of the snap step: 180 + 8 = 188, so the strip comes to rest with card n at the left
 * padding after scrolling n × 188. A different gap in the styles alone would make the resting
 * place drift further with each card.
 */
const GAP = 8;

export function TalyxReferenceCards({ refs, onRefPress }: { refs: TalyxReference[]; onRefPress: OnRefPress }) {
  // A card's position is its key, its visible number less one and the index passed on, so the
  // cards must keep the order of `refs`.
  return (
    <AnswerSection icon="bookmark-outline" title="Referencias" count={refs.length}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={CARD_WIDTH + GAP}
        decelerationRate="fast"
        style={styles.strip}
        contentContainerStyle={styles.cards}
      >
        {refs.map((reference, index) => (
          <ReferenceCard key={index} reference={reference} index={index} onPress={() => onRefPress(refs, index)} />
        ))}
      </ScrollView>
    </AnswerSection>
  );
}

function ReferenceCard({
  reference,
  index,
  onPress,
}: {
  reference: TalyxReference;
  index: number;
  onPress: () => void;
}) {
  // Null without a first author, and then the line is left out. A missing publication becomes a
  // space instead, which keeps the height of the foot row.
  const author = formatFirstAuthor(reference);
  return (
    <Animated.View entering={FadeInRight.delay(80 * index).duration(280)}>
      <Pressable
        role="button"
        aria-label={`Referencia ${index + 1}: ${reference.title}`}
        onPress={onPress}
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      >
        <View style={styles.topStrip} />
        <View style={styles.row}>
          <View style={styles.badge}>
            <Text style={styles.number}>{index + 1}</Text>
          </View>
          <Icon name={getSourceIcon(reference)} size={16} color={colors.textMuted} />
        </View>
        <Text numberOfLines={2} style={[textStyles.label, styles.title]}>
          {reference.title}
        </Text>
        {author && (
          <Text numberOfLines={1} style={textStyles.caption}>
            {author}
          </Text>
        )}
        <View style={[styles.row, styles.foot]}>
          <Text numberOfLines={1} style={[textStyles.caption, styles.publication]}>
            {formatPublication(reference) || " "}
          </Text>
          {safeWebAddress(reference.url) && <Icon name="open-in-new" size={12} />}
        </View>
      </Pressable>
    </Animated.View>
  );
}

/**
 * The strip's negative margin widens it by `ANSWER_PADDING` on both sides, so that cards scroll to
 * the edge, and the left padding of `cards` puts the first one back in line. Cards grow to the
 * height of the tallest, and the automatic margin of `foot` keeps the last rows level.
 */
const styles = StyleSheet.create({
  strip: { marginHorizontal: -ANSWER_PADDING },
  cards: { gap: GAP, paddingLeft: ANSWER_PADDING, paddingRight: 40 },
  card: { ...aiCard, flexGrow: 1, width: CARD_WIDTH, gap: 6, padding: 12, borderRadius: 14, overflow: "hidden" },
  pressed: { borderColor: aiColors.accentLine, backgroundColor: aiColors.pressed },
  topStrip: { position: "absolute", top: 0, left: 0, right: 0, height: 2, backgroundColor: aiColors.accent },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 6 },
  badge: {
    minWidth: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 11,
    backgroundColor: aiColors.accentTint,
  },
  number: { fontFamily: fonts.bold, fontSize: 11, color: aiColors.accent },
  title: { fontSize: 13, lineHeight: 18 },
  foot: { marginTop: "auto" },
  publication: { flex: 1, fontSize: 11 },
});
