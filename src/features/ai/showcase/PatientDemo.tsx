/*
 * Plays a short sample of a simulated patient interview inside a card. The header is there from
 * the start, and the rows below it are added one by one as useReveals advances.
 */
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiCard, overline } from "../look";
import { useReveals } from "./useReveals";

/**
 * Pairs of label and text in the order they are shown. The label is also the row's key, so labels
 * must be unique.
 */
const ROWS = [
  ["Motivo de consulta", "Dolor torácico agudo"],
  ["Tu pregunta", "¿Desde cuándo presenta el dolor?"],
  ["Paciente", "Inició hace 2 horas, es opresivo y se irradia al brazo izquierdo..."],
];
/**
 * One delay for each row: an extra row without its own delay would not be reached.
 */
const REVEALS_MS = [600, 1800, 3000];

export function PatientDemo() {
  const step = useReveals(REVEALS_MS);
  // The step is used as the end of the slice: 0 shows the header alone, 2 the first two rows. Rows
  // already shown keep their keys, so just the new one fades in, and the card grows with it.
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.avatar}>
          <Icon name="account-heart-outline" size={20} color={colors.coral} />
        </View>
        <View style={styles.names}>
          <Text style={textStyles.strong}>Paciente Virtual</Text>
          <Text style={textStyles.caption}>Cardiología • Intermedio</Text>
        </View>
      </View>
      {ROWS.slice(0, step).map(([label, value]) => (
        <Animated.View key={label} entering={FadeIn.duration(350)} style={styles.row}>
          <Text style={overline}>{label}</Text>
          <Text style={[textStyles.body, styles.value]}>{value}</Text>
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...aiCard, gap: 12, padding: 16 },
  header: { flexDirection: "row", alignItems: "center", gap: 12 },
  avatar: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
    backgroundColor: "rgba(253,108,108,0.14)",
  },
  names: { flexShrink: 1 },
  row: { gap: 4, paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.hairline },
  value: { fontSize: 14, lineHeight: 20 },
});
