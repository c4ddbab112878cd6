/*
 * Asks the player to confirm leaving a game, showing the chapter reached and the points so far. It
 * holds no state: the caller decides `visible`, and the two callbacks only report the choice.
 * Staying has several ways in, since the light button and the dialog's own closing both end in
 * `onClose`, while `onConfirm` is reached from the dark button alone.
 */
import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { dialogStyles, PlayerDialog } from "./PlayerDialog";

type Props = {
  visible: boolean;
  onClose: () => void;
  onConfirm: () => void;
  /** The chapter on screen, counted from 1. */
  currentLesson: number;
  /**
   * The length of the whole chapter list, so that chapter 3 of 12 is shown as "3/12".
   */
  totalLessons: number;
  points: number;
};

/**
 * Neither button hides the dialog by itself. The caller has to set `visible` to false in both
 * callbacks, or the card stays up.
 */
export function ExitConfirmationModal({ visible, onClose, onConfirm, currentLesson, totalLessons, points }: Props) {
  return (
    <PlayerDialog visible={visible} backdrop="rgba(0,0,0,0.6)" onClose={onClose}>
      <View style={dialogStyles.card}>
        <View style={[dialogStyles.disc, styles.disc]}>
          <Text style={styles.mark}>!</Text>
        </View>
        <Text role="heading" style={dialogStyles.title}>
          ¿Salir del juego?
        </Text>
        <Text style={dialogStyles.text}>
          Tu progreso se guardará automáticamente. Podrás continuar desde donde lo dejaste.
        </Text>
        <View style={styles.figures}>
          <Figure value={`${currentLesson}/${totalLessons}`} label="Lecciones" color={MINI_COLORS.ink} />
          <Figure value={String(points)} label="Puntos" color={MINI_COLORS.amber} />
        </View>
        <PrimaryButton label="Sí, salir" tone="dark" haptic="warning" onPress={onConfirm} />
        <PrimaryButton label="Continuar jugando" tone="light" onPress={onClose} />
      </View>
    </PlayerDialog>
  );
}

/**
 * Takes its value as finished text, because one figure is a fraction and the other a plain number.
 * `flex: 1` gives the two figures equal halves of the row.
 */
function Figure({ value, label, color }: { value: string; label: string; color: string }) {
  return (
    <View style={styles.figure}>
      <Text style={[styles.value, { color }]}>{value}</Text>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { width: 64, height: 64, backgroundColor: "#FEF3C7" },
  mark: { fontSize: 32, fontWeight: "900", color: "#B45309" },
  figures: {
    flexDirection: "row",
    marginVertical: 6,
    paddingVertical: 14,
    borderRadius: 18,
    backgroundColor: "#F7F8FC",
  },
  figure: { flex: 1, alignItems: "center", gap: 2 },
  value: { fontSize: 22, fontWeight: "900" },
  label: { fontSize: 13, fontWeight: "600", color: MINI_COLORS.muted },
});
