/*
 * Shows the final grade in a coloured circle, the count behind it and the button that leads on.
 * The grade comes from the same sum as the one reported during play, so after a played quiz the
 * two agree.
 */
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { percentRight } from "../percentRight";

/**
 * Grades are whole numbers, so the bands have no gaps: 2 of 3 rounds to 67 and falls in the middle
 * band, 7 of 10 gives 70 and reaches the top one.
 */
function fillFor(grade: number): string {
  if (grade >= 70) return "#DCFCE7";
  return grade >= 50 ? "#FEF3C7" : "#FEE2E2";
}

export function ScoreCard({ right, total, onContinue }: { right: number; total: number; onContinue: () => void }) {
  // For a quiz without questions this is 0, not a division by zero.
  const grade = percentRight(right, total);
  return (
    <View style={[gameStyles.card, styles.card]}>
      <View style={[styles.circle, { backgroundColor: fillFor(grade) }]}>
        <Text style={styles.grade}>{grade}%</Text>
      </View>
      <GameTitle
        title="¡Quiz Completado!"
        subtitle={`Has respondido correctamente ${right} de ${total} preguntas`}
        titleStyle={styles.title}
        subtitleStyle={styles.centred}
      />
      <PrimaryButton label="Siguiente" onPress={onContinue} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 20, padding: 24 },
  circle: {
    width: 120,
    height: 120,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 60,
  },
  grade: { fontSize: 32, fontWeight: "900", color: MINI_COLORS.ink },
  title: { fontSize: 24, textAlign: "center" },
  centred: { textAlign: "center" },
});
