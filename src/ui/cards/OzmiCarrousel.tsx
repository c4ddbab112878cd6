import { FlatList, StyleSheet, Text, View } from "react-native";
import { Skeleton } from "@/ui/loading/Skeleton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { CardItem } from "./cardItem";
import { CARD_RADIUS, FeedCard } from "./FeedCard";

/**
 * FeedCard takes the height for its picture alone, so a progress line makes a card taller than
 * 300.
 */
const CARD = { width: 220, height: 300 };
const CARD_GAP = 26;
/**
 * Serves both as the number of placeholders and as the size of the list's first batch.
 */
const FIRST_CARDS = 5;

/** Recommendations are the items themselves; a progress record holds its item in `element`. */
type Entry = CardItem | { id: string; element: CardItem };

type Props = {
  products: { data: readonly Entry[]; loading: boolean; error?: unknown };
  showPlayButton?: boolean;
  showProgressBar?: boolean;
  noDataText?: string;
};

function Notice({ text }: { text: string }) {
  return (
    <View style={styles.notice}>
      <Text style={[textStyles.strong, styles.noticeText]}>{text}</Text>
    </View>
  );
}

/**
 * `card` gathers the remaining options, which go to FeedCard as they are.
 */
export function OzmiCarrousel({ products, noDataText, ...card }: Props) {
  if (products.error) {
    return <Notice text="Hubo un error al obtener los datos, inténtalo más tarde o contacta a soporte." />;
  }
  // Data that is already there stays hidden while this is true, so a reload swaps the cards for
  // placeholders.
  if (products.loading) {
    return (
      <View accessible role="progressbar" aria-label="Cargando" style={styles.placeholders}>
        {Array.from({ length: FIRST_CARDS }, (_, index) => (
          <Skeleton key={index} {...CARD} radius={CARD_RADIUS} />
        ))}
      </View>
    );
  }
  if (products.data.length === 0) return <Notice text={noDataText || "No hay contenido que mostrar."} />;
  return (
    <FlatList
      horizontal
      data={products.data}
      initialNumToRender={FIRST_CARDS}
      showsHorizontalScrollIndicator={false}
      keyExtractor={(entry) => entry.id}
      ItemSeparatorComponent={Gap}
      renderItem={({ item }) => (
        <View style={styles.card}>
          <FeedCard element={"element" in item ? item.element : item} coverHeight={CARD.height} {...card} />
        </View>
      )}
    />
  );
}

/**
 * Stands between two cards, not before the first or after the last. Cards therefore start every
 * 220 + 26 = 246, just as the placeholders do. Defined outside the component, it keeps its
 * identity from one render to the next and is not mounted anew.
 */
function Gap() {
  return <View style={styles.gap} />;
}

const styles = StyleSheet.create({
  card: { width: CARD.width },
  gap: { width: CARD_GAP },
  placeholders: { flexDirection: "row", gap: CARD_GAP, overflow: "hidden" },
  notice: { paddingHorizontal: 24, paddingVertical: 28, borderRadius: 14, backgroundColor: colors.mist },
  noticeText: { fontSize: 14, textAlign: "center", color: colors.raised },
});
