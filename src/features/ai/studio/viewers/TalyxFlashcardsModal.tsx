/*
 * Lets the user leaf through one set of flashcards. The set is looked up by id in the studio's
 * state on each render, and a local index picks the card. When the set or the card is not there, a
 * notice takes the card's place and the close button remains.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { EmptyNotice } from "../../EmptyNotice";
import { RoundButton } from "../../RoundButton";
import { useCloseViewer } from "../../useCloseViewer";
import { DIFFICULTY_LABELS } from "../options";
import { useTalyxStudio } from "../state/TalyxStudioContext";
import { FlipCard } from "./FlipCard";

export function TalyxFlashcardsModal({ id }: { id: string | undefined }) {
  const closeViewer = useCloseViewer();
  // Undefined when no set has this id, for instance after it was deleted. The lines below then
  // work with an empty list.
  const set = useTalyxStudio().flashcardSets.find((candidate) => candidate.id === id);
  const { bottom } = useSafeAreaInsets();
  // Counts from 0. The arrows keep it between 0 and the last card by being disabled at the ends.
  const [index, setIndex] = useState(0);

  const cards = set?.flashcards ?? [];
  // Undefined for an empty set, which is what switches the subtitle and the middle of the sheet to
  // their empty forms.
  const card = cards[index];
  // The first of 12 cards gives "1 / 12", followed by the difficulty. A difficulty without a label
  // is filtered out, so no stray separator appears.
  const position = [`${index + 1} / ${cards.length}`, set && DIFFICULTY_LABELS.get(set.difficulty)];

  // The index is the key of the card, so moving on mounts a new one that shows its question first;
  // without it, a turned card would reveal the next answer. An empty set disables both arrows, as
  // 0 >= -1 holds for the right one.
  return (
    <View style={[styles.sheet, { paddingBottom: bottom + 20 }]}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <Text role="heading" style={textStyles.heading}>
            Flashcards
          </Text>
          <Text style={[textStyles.caption, styles.subtitle]}>
            {card ? position.filter(Boolean).join(" · ") : "Sin tarjetas"}
          </Text>
        </View>
        <RoundButton icon="close" label="Cerrar" onPress={closeViewer} />
      </View>
      <View style={styles.middle}>
        {card ? (
          <FlipCard key={index} front={card.front || card.question} back={card.back || card.answer} />
        ) : (
          <EmptyNotice icon="cards-outline" title="No hay flashcards en este set." />
        )}
      </View>
      <View style={styles.arrows}>
        <RoundButton
          icon="chevron-left"
          label="Tarjeta anterior"
          size={56}
          disabled={index === 0}
          onPress={() => setIndex(index - 1)}
        />
        <RoundButton
          icon="chevron-right"
          label="Tarjeta siguiente"
          size={56}
          disabled={index >= cards.length - 1}
          onPress={() => setIndex(index + 1)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, gap: 20, paddingHorizontal: 20, paddingTop: 28, backgroundColor: colors.black },
  header: { flexDirection: "row", alignItems: "center" },
  titles: { flex: 1, gap: 4 },
  subtitle: { fontSize: 13 },
  middle: { flex: 1, justifyContent: "center" },
  arrows: { flexDirection: "row", justifyContent: "center", gap: 32 },
});
