/*
 * Draws a row of dots for the current panel and, above it, an optional hint. Both are positioned
 * from the bottom safe-area inset, so they stay clear of the system's area there.
 */
import { StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/**
 * `position` counts from 0 and the spoken label from 1: position 0 of 5 reads "Viñeta 1 de 5". A
 * null hint draws no pill.
 */
type Props = { position: number; count: number; hint: string | null };

/** The dots and the hint pill. Touches pass through both. */
export function ComicFooter({ position, count, hint }: Props) {
  // With an inset of 34 the dots start at 62 and the pill at 76; a single row of dots is 8 high,
  // which leaves 6 between them.
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      {hint && (
        <View style={[styles.pill, { bottom: bottom + 42 }]}>
          <Text style={styles.hint}>
            <Text style={styles.mode}>Modo cómic: </Text>
            {hint}
          </Text>
        </View>
      )}
      <View accessible aria-label={`Viñeta ${position + 1} de ${count}`} style={[styles.dots, { bottom: bottom + 28 }]}>
        {Array.from({ length: count }, (_, index) => (
          <View key={index} style={[styles.dot, index === position && styles.currentDot]} />
        ))}
      </View>
    </>
  );
}

/**
 * The current dot changes only width and colour, so it becomes a bar 24 wide at the same height.
 */
const styles = StyleSheet.create({
  pill: {
    position: "absolute",
    right: 16,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 18,
    backgroundColor: "rgba(5,7,13,0.72)",
    pointerEvents: "none",
  },
  hint: { fontSize: 12, color: "#FFFFFF" },
  mode: { fontWeight: "800" },
  dots: {
    position: "absolute",
    zIndex: 20,
    left: 16,
    right: 16,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: 6,
    pointerEvents: "none",
  },
  dot: {
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: "rgba(255,255,255,0.5)",
    boxShadow: "0 0 3px rgba(0,0,0,0.45)",
  },
  currentDot: { width: 24, backgroundColor: "#FFFFFF" },
});
