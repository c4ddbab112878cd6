/*
 * Shows a green box with a party emoji and the score, printing both counts as given: 3 and 5 read
 * "3 de 5 correctas". It keeps no state, so the parent decides when it appears.
 */
import { StyleSheet, Text, View } from "react-native";

export function CompletionBox({ right, total }: { right: number; total: number }) {
  return (
    <View style={styles.box}>
      <Text style={styles.emoji}>🎉</Text>
      <View>
        <Text role="heading" style={styles.title}>
          ¡Completado!
        </Text>
        <Text style={styles.score}>{`${right} de ${total} correctas`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 14,
    padding: 14,
    borderRadius: 16,
    backgroundColor: "#DCFCE7",
  },
  emoji: { fontSize: 32 },
  title: { fontSize: 19, fontWeight: "900", color: "#15803D" },
  score: { fontSize: 14, fontWeight: "700", color: "#16A34A" },
});
