/*
 * Cycles through three small demo scenes on a floating stage, with a caption and a row of dots
 * below that follow the scene on show. A timer advances a counter, and scene, caption and dots are
 * all derived from it. The timer and the floating run while the screen has focus; low power mode
 * stops both and stays on the first scene.
 */
import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { StyleSheet, Text, useWindowDimensions, View } from "react-native";
import Animated, { css } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { TEAL } from "../../notebookFeatures";
import { ChatScene, FlashcardScene, InfographicScene } from "./scenes";

/**
 * The captions double as React keys, so they have to differ from one another.
 */
const SCENES = [
  { Scene: ChatScene, caption: "Chat que cita guías" },
  { Scene: FlashcardScene, caption: "Flashcards automáticas" },
  { Scene: InfographicScene, caption: "Infografías al instante" },
];

/** With text of the usual size. */
const STAGE_HEIGHT = 148;

export function AnimatedHero({ lowPowerMode }: { lowPowerMode: boolean }) {
  const { fontScale } = useWindowDimensions();
  const [turns, setTurns] = useState(0);
  // The counter grows without limit and the remainder picks the scene: with three scenes, a count
  // of 4 shows the second one.
  const current = lowPowerMode ? 0 : turns % SCENES.length;
  // The hook stands first because the right side of an && may be skipped, and hooks must run on
  // every render.
  const moving = useIsFocused() && !lowPowerMode;

  useEffect(() => {
    if (!moving) return;
    // The updater form reads the latest count, so the effect needn't restart at each turn. Losing
    // focus clears the timer but keeps the count, and the show resumes with the same scene.
    const timer = setInterval(() => setTurns((count) => count + 1), 3400);
    return () => clearInterval(timer);
  }, [moving]);

  // All scenes stay mounted on top of one another, so a change is a crossfade by opacity. The
  // stage grows with large system text but never shrinks: a font scale of 1.5 gives 222 points,
  // 0.8 still 148. The key on the caption remounts it at each turn, which replays its fade.
  return (
    <View style={styles.hero}>
      <Animated.View style={[styles.stage, { height: STAGE_HEIGHT * Math.max(1, fontScale) }, moving && motion.float]}>
        {SCENES.map(({ Scene, caption }, index) => (
          <Animated.View
            key={caption}
            aria-hidden={index !== current}
            style={[StyleSheet.absoluteFill, index === current ? motion.shown : motion.hidden]}
          >
            <Scene />
          </Animated.View>
        ))}
      </Animated.View>
      <View style={styles.captionRow}>
        <Animated.View key={current} style={[styles.grow, !lowPowerMode && motion.caption]}>
          <Text style={styles.caption}>{SCENES[current]?.caption}</Text>
        </Animated.View>
        {SCENES.map(({ caption }, index) => (
          <View key={caption} style={[styles.dot, index === current && styles.currentDot]} />
        ))}
      </View>
    </View>
  );
}

/**
 * The old scene fades out in half the time the new one takes to appear, so their texts overlap
 * only briefly.
 */
const motion = css.create({
  float: {
    animationName: { to: { transform: [{ translateY: -4 }] } },
    animationDuration: 2600,
    animationDirection: "alternate",
    animationIterationCount: "infinite",
    animationTimingFunction: "ease-in-out",
  },
  shown: { opacity: 1, transitionProperty: "opacity", transitionDuration: 520 },
  hidden: { opacity: 0, transitionProperty: "opacity", transitionDuration: 260 },
  caption: { animationName: { from: { opacity: 0 } }, animationDuration: 460 },
});

const styles = StyleSheet.create({
  hero: { gap: 12 },
  stage: {
    borderWidth: 1,
    borderRadius: 18,
    borderColor: colors.hairline,
    backgroundColor: "rgba(8,12,14,0.85)",
    boxShadow: `0 0 44px ${TEAL}24`,
  },
  captionRow: { flexDirection: "row", alignItems: "center", gap: 5 },
  grow: { flex: 1 },
  caption: { color: "rgba(255,255,255,0.8)", fontFamily: fonts.medium, fontSize: 12 },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: "rgba(255,255,255,0.22)" },
  currentDot: { width: 16, backgroundColor: TEAL },
});
