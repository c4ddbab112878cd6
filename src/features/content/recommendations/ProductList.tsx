/*
 * Puts a heading above a list that the caller has already built, at the full width of its
 * container. Loading and taps are left to that list.
 */
import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { textStyles } from "@/ui/theme/text";

/** Recommendations as a side panel of the interactive player. */
export function ProductList({ list }: { list: ReactNode }) {
  return (
    <View style={styles.block}>
      <Text role="heading" style={[textStyles.strong, styles.heading]}>
        Recomendaciones:
      </Text>
      {list}
    </View>
  );
}

const styles = StyleSheet.create({ block: { width: "100%", gap: 12, paddingTop: 10 }, heading: { fontSize: 16 } });
