/*
 * Lays out the user's medals as large cards, three to a line, in a panel of fixed height that
 * scrolls by itself within the profile.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { MedalCard } from "./MedalCard";
import { useMedals } from "./useMedals";

export function MedalScreen() {
  const { medals, isLocked } = useMedals();
  // Not a virtualised list: it is one short page, and it lies inside the profile's own vertical list.
  return (
    <View style={styles.panel}>
      <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false} contentContainerStyle={styles.grid}>
        {medals.map((medal) => (
          <View key={medal.id} style={styles.cell}>
            <MedalCard medal={medal} isBlur={isLocked(medal)} version="large" />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The height of 500 bounds the inner scroll view. Three cells take 99.99% of a line, just under
 * the full width, so that the third does not wrap.
 */
const styles = StyleSheet.create({
  panel: { height: 500, marginHorizontal: 10, borderRadius: 24, overflow: "hidden", backgroundColor: colors.white },
  grid: { flexDirection: "row", flexWrap: "wrap", padding: 4 },
  cell: { width: "33.33%", padding: 5 },
});
