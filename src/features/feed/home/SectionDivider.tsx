/*
 * Draws a hairline between sections that fades out towards both ends, because its gradient runs
 * sideways from transparent through faint white to transparent.
 */
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet } from "react-native";

export function SectionDivider() {
  return (
    <LinearGradient
      colors={["transparent", "rgba(255,255,255,0.08)", "transparent"]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.line}
    />
  );
}

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: 32, marginVertical: 6 },
});
