import { StyleSheet, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { diplomaColors } from "../look";

export function ProgressLine({ label, percentage }: { label: string; percentage: number }) {
  return (
    <View role="progressbar" aria-label={label} aria-valuenow={Math.round(percentage)} style={styles.track}>
      <View style={[styles.fill, { width: `${percentage}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 6, overflow: "hidden", borderRadius: 3, backgroundColor: colors.hairline },
  fill: { height: "100%", backgroundColor: diplomaColors.cyan },
});
