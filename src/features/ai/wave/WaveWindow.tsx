/*
 * Crops an always active wave to a rounded band 80 high.
 */
import { StyleSheet, View } from "react-native";
import { GeminiWaveOrb } from "./GeminiWaveOrb";
import { GEMINI_WAVE_HEIGHT } from "./waveMotion";

const HEIGHT = 80;

/** The middle band of the wave, as wide as its container. */
export function WaveWindow({ level }: { level: number }) {
  return (
    <View style={styles.window}>
      <View style={styles.wave}>
        <GeminiWaveOrb active level={level} />
      </View>
    </View>
  );
}

/**
 * The negative margin is (188 - 80) / 2 = 54, so `overflow` cuts 54 off the top and the bottom
 * alike.
 */
const styles = StyleSheet.create({
  window: { alignSelf: "stretch", height: HEIGHT, borderRadius: 20, borderCurve: "continuous", overflow: "hidden" },
  wave: { marginTop: -(GEMINI_WAVE_HEIGHT - HEIGHT) / 2 },
});
