/*
 * Lays out drug conversions as one header row and one row per conversion, in the order received.
 * The columns line up because header and body cells share the same flex shares, 2 for the name and
 * 1 for each figure, so a change to one must reach both.
 */
import { StyleSheet, Text, View } from "react-native";
import { fonts } from "@/ui/theme/fonts";
import type { Conversion } from "../engine/model";
import { palette } from "../palette";

/**
 * Names are the row keys and so must be unique in the list. An empty list leaves the header alone.
 */
export function ConversionTable({ conversions }: { conversions: Conversion[] }) {
  return (
    <View role="table" style={styles.table}>
      <View role="row" style={styles.row}>
        <Text style={[styles.drug, styles.header]}>Fármaco</Text>
        <Text style={[styles.figure, styles.header]}>Dosis (mg)</Text>
        <Text style={[styles.figure, styles.header]}>Potencia</Text>
      </View>
      {conversions.map(({ name, dose, potenciaRelativa }) => (
        <View key={name} role="row" style={[styles.row, styles.divided]}>
          <Text style={styles.drug}>{name}</Text>
          <Text style={[styles.figure, styles.dose]}>{dose}</Text>
          <Text style={styles.figure}>{potenciaRelativa}x</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { alignSelf: "stretch" },
  row: { flexDirection: "row", alignItems: "center", paddingVertical: 10 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: palette.border },
  drug: { flex: 2, color: "white", fontSize: 14 },
  figure: { flex: 1, color: palette.muted, fontSize: 14, textAlign: "right" },
  header: { color: palette.muted, fontFamily: fonts.bold, fontSize: 12 },
  dose: { color: palette.accent, fontFamily: fonts.bold },
});
