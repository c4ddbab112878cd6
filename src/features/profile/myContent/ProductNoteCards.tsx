/*
 * Draws the horizontal strip of note cards, and the grey cards that hold its place during the
 * first load. Selection and paging live in useMyNotes: a card only reports that it was pressed,
 * and the selected look follows from the note that the hook hands back. A tile at the end of the
 * strip asks for more notes as long as the hook says there may be some.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { LinearGradient } from "expo-linear-gradient";
import { FlatList, Pressable, ScrollView, StyleSheet, Text } from "react-native";
import { Skeleton } from "@/ui/loading/Skeleton";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { cardTitle } from "./noteLabels";
import { PALE, sectionStyles } from "./sectionStyles";
import type { MyNotes } from "./useMyNotes";

/**
 * The cards, their gradient faces, the loading tile and the placeholders all take their size from
 * here, so they change together.
 */
const CARD = { width: 120, height: 200, borderRadius: 14 };

/**
 * Picked from the hook's return type, so renaming a field there shows up here as a compile error.
 */
type Props = Pick<MyNotes, "notes" | "selectedNote" | "selectNote" | "loadUserNotes" | "hasMore" | "loadingNextNotes">;

export function ProductNoteCards({ notes, selectedNote, selectNote, loadUserNotes, hasMore, loadingNextNotes }: Props) {
  // The tile is disabled while a page is on its way, so a second tap does not ask for it twice. It
  // also appears after a failed read, when pressing it reads again.
  const tileText = loadingNextNotes ? "Cargando..." : "Cargar más notas";
  // With no note chosen, selectedNote?.id is undefined and matches no card. The footer wraps
  // loadUserNotes in an arrow function so that the press event is not passed to it as an argument.
  return (
    <FlatList
      horizontal
      role="group"
      aria-label="Notas"
      data={notes}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <ProductNoteCard
          title={cardTitle(item)}
          selected={item.id === selectedNote?.id}
          onPress={() => selectNote(item)}
        />
      )}
      ListFooterComponent={
        hasMore ? (
          <Pressable
            role="button"
            aria-label={tileText}
            disabled={loadingNextNotes}
            onPress={() => loadUserNotes()}
            style={[styles.face, styles.tile]}
          >
            <Text style={styles.tileText}>{tileText}</Text>
          </Pressable>
        ) : null
      }
      showsHorizontalScrollIndicator={false}
      style={sectionStyles.ruled}
      contentContainerStyle={styles.row}
    />
  );
}

/**
 * Uses the same row style as the real strip, so the cards take the places of the placeholders when
 * they arrive.
 */
export function NoteCardPlaceholders() {
  return (
    <ScrollView horizontal scrollEnabled={false} contentContainerStyle={styles.row}>
      {[0, 1, 2, 3, 4].map((index) => (
        <Skeleton key={index} width={CARD.width} height={CARD.height} radius={CARD.borderRadius} color={PALE} />
      ))}
    </ScrollView>
  );
}

/**
 * The cards act as radio buttons because at most one is selected. An untitled note arrives with an
 * empty string: the card shows no text, but screen readers still get a label.
 */
function ProductNoteCard({ title, selected, onPress }: { title: string; selected: boolean; onPress: () => void }) {
  return (
    <Pressable
      role="radio"
      aria-label={title || "Nota sin título"}
      aria-checked={selected}
      onPress={onPress}
      style={[styles.card, selected ? styles.flat : styles.raised]}
    >
      <LinearGradient
        colors={[colors.white, colors.mint]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.face}
      >
        <Ionicons name="pencil" size={24} color={colors.black} />
        <Text numberOfLines={3} style={styles.title}>
          {title}
        </Text>
      </LinearGradient>
    </Pressable>
  );
}

/**
 * The row's padding leaves room for the raised shadow, which is offset by 4 and blurred by 10: it
 * reaches 10 - 4 = 6 above a card and 4 + 10 = 14 below it. The selected card has an outline
 * rather than a border because an outline takes no layout space, so selecting a card moves
 * nothing.
 */
const styles = StyleSheet.create({
  row: { gap: 14, paddingHorizontal: 20, paddingTop: 6, paddingBottom: 20 },
  card: CARD,
  raised: { boxShadow: "0 4px 10px rgba(0,0,0,0.25)" },
  flat: { outlineWidth: 2, outlineStyle: "solid", outlineColor: colors.black },
  face: { ...CARD, alignItems: "center", justifyContent: "center", gap: 12, padding: 8 },
  title: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 17, textAlign: "center", color: colors.black },
  tile: { borderWidth: 1, borderColor: "#BBB" },
  tileText: { fontFamily: fonts.light, fontSize: 12, textAlign: "center", color: colors.black },
});
