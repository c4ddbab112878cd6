/*
 * Covers the game's frame with a dark veil and a card of congratulations. It keeps no state, and
 * its single button calls onClose. In the game that ends the celebration, which uncovers the
 * picture and brings back the continue button, so the player can still open the objects.
 */
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";

/** The room that the card needs. With large text it scrolls instead. */
export const VICTORY_HEIGHT = 360;

/**
 * The row of stars is decoration and hidden from screen readers, while the heading and the line
 * with the total carry the message.
 */
export function VictoryCard({ total, onClose }: { total: number; onClose: () => void }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.veil]}>
      <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false} contentContainerStyle={styles.room}>
        <View style={[gameStyles.card, styles.card]}>
          <View style={styles.medal}>
            <Text style={styles.medalStar}>★</Text>
          </View>
          <Text role="heading" style={styles.title}>
            ¡Felicidades!
          </Text>
          <Text aria-hidden style={styles.stars}>
            ★★★★★
          </Text>
          <Text style={styles.line}>{`¡Encontraste todos los ${total} objetos!`}</Text>
          <Text style={styles.praise}>Eres un excelente observador</Text>
          <PrimaryButton label="Seguir explorando" haptic="tap" onPress={onClose} style={styles.button} />
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The veil's level of 42 lies over the confetti's 38, so the pieces fall behind the
 * half-transparent dark. In the room, flexGrow lets a short card be centred in the full height,
 * yet a taller one can still grow and scroll.
 */
const styles = StyleSheet.create({
  veil: { zIndex: 42, backgroundColor: "rgba(0,0,0,0.68)" },
  room: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 16 },
  card: { width: "100%", maxWidth: 310, alignItems: "center", gap: 6, padding: 20, borderRadius: 24 },
  medal: {
    width: 72,
    height: 72,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 36,
    borderWidth: 5,
    borderColor: "#FDE68A",
    backgroundColor: MINI_COLORS.amber,
  },
  medalStar: { fontSize: 34, lineHeight: 42, color: "#FFFFFF" },
  title: { fontSize: 25, fontWeight: "900", color: "#D97706" },
  stars: { fontSize: 22, letterSpacing: 4, color: "#FACC15" },
  line: { fontSize: 15, fontWeight: "800", textAlign: "center", color: MINI_COLORS.ink },
  praise: { fontSize: 14, textAlign: "center", color: MINI_COLORS.muted },
  button: { alignSelf: "stretch", marginTop: 10 },
});
