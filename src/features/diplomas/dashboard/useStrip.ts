import { useEffect, useRef } from "react";
import { type ScrollView, StyleSheet } from "react-native";

const GAP = 12;
/** How much of the previous card stays in sight. */
const PEEK = 40;

/** The props of a sideways row of equal cards, which brings the selected one into view. */
export function useStrip(selectedIndex: number, cardWidth: number) {
  const ref = useRef<ScrollView>(null);
  const x = Math.max(0, selectedIndex * (cardWidth + GAP) - PEEK);
  useEffect(() => {
    ref.current?.scrollTo({ x });
  }, [x]);
  return {
    ref,
    horizontal: true,
    role: "tablist",
    showsHorizontalScrollIndicator: false,
    contentContainerStyle: styles.cards,
    // A phone ignores a scroll that comes before the cards are laid out.
    onContentSizeChange: () => ref.current?.scrollTo({ x, animated: false }),
  } as const;
}

const styles = StyleSheet.create({ cards: { gap: GAP, paddingHorizontal: 16 } });
