import { StyleSheet, Text, View } from "react-native";

const TONES = {
  green: { fill: "#ECFDF5", color: "#00A77E" },
  blue: { fill: "#EEF2FF", color: "#1014FF" },
  amber: { fill: "#FFFBEB", color: "#F59E0B" },
  emerald: { fill: "#ECFDF5", color: "#10B981" },
};

export function CompletionStatCard({ value, label, tone }: { value: string; label: string; tone: keyof typeof TONES }) {
  const { fill, color } = TONES[tone];
  return (
    <View accessible aria-label={`${label}: ${value}`} style={[styles.card, { backgroundColor: fill }]}>
      <Text style={[styles.value, { color }]}>{value}</Text>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexBasis: "45%", flexGrow: 1, alignItems: "center", gap: 2, paddingVertical: 14, borderRadius: 16 },
  value: { fontSize: 22, fontWeight: "900" },
  label: { fontSize: 13, fontWeight: "600", color: "#4B5563" },
});
