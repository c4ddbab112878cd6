/*
 * Switches between medals and house, by tab or by swipe. Both ways set the same index, from which
 * the active tab and the visible page follow, so the two cannot drift apart.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { haptic } from "@/platform/haptics";
import { Pager } from "@/ui/Pager";
import { SegmentedTabControl } from "@/ui/SegmentedTabControl";
import { HouseScreen } from "./house/HouseScreen";
import { MedalScreen } from "./medals/MedalScreen";

/**
 * The order must match that of the pager's children: index 0 is the medals, index 1 the house.
 */
const PAGES = [
  { id: "Ozmi", name: "Medallas" },
  { id: "Casa", name: "Casa" },
] as const;

/** The profile's block of medals and house. It takes the full width of a white screen. */
export function GamificationScreen() {
  const [index, setIndex] = useState(0);
  const page = PAGES[index] ?? PAGES[0];

  // Runs when the pager reports a new index. The tabs set the index directly, without this haptic.
  function followSwipe(next: number) {
    haptic("light");
    setIndex(next);
  }

  return (
    <View>
      <SegmentedTabControl
        look="light"
        tabs={PAGES}
        activeTab={page.id}
        onChange={(id) => setIndex(PAGES.findIndex((candidate) => candidate.id === id))}
        style={styles.switch}
      />
      <Pager index={index} onIndexChange={followSwipe} style={styles.pager}>
        <MedalScreen />
        <HouseScreen inView={page.id === "Casa"} />
      </Pager>
    </View>
  );
}

const styles = StyleSheet.create({
  switch: { alignSelf: "center", width: "70%" },
  pager: { marginVertical: 15 },
});
