import { useIsFocused } from "expo-router";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useReducedMotion } from "react-native-reanimated";
import { ignore } from "@/lib/errors";
import { lazySkia } from "@/platform/lazySkia";
import { loadSkia } from "@/platform/skiaRuntime";
import { BRIGHT_WAVES, SUBTLE_WAVES, type WaveBandShape } from "./waveShapes";

const loadCanvas = () => import("./WavesCanvas").then((module) => module.WavesCanvas);
const WavesCanvas = lazySkia(loadCanvas);

/** For waves that may first show without network, when a browser can no longer fetch them. */
export function preloadWaves(): void {
  loadSkia().then(loadCanvas).catch(ignore);
}

function WaveBand({ band }: { band: WaveBandShape }) {
  const { width } = useWindowDimensions();
  // A tab stays mounted behind the others, where its waves would only drain the battery.
  const focused = useIsFocused();
  const still = useReducedMotion();
  return (
    <View aria-hidden style={[styles.band, { height: band.height }]}>
      <WavesCanvas band={band} width={width} moving={focused && !still} />
    </View>
  );
}

/** Faint waves along the bottom edge of their parent, behind whatever is drawn after them. */
export function SubtleWaves() {
  return (
    <View style={styles.behind}>
      <WaveBand band={SUBTLE_WAVES} />
    </View>
  );
}

/** A brighter band that takes its own room at the foot of a column. */
export function AnimatedWaves() {
  return <WaveBand band={BRIGHT_WAVES} />;
}

const styles = StyleSheet.create({
  band: { width: "100%", overflow: "hidden", pointerEvents: "none" },
  behind: { position: "absolute", left: 0, right: 0, bottom: 0, pointerEvents: "none" },
});
