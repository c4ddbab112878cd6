import { useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { useAnimatedProps, useSharedValue, withDelay, withSpring } from "react-native-reanimated";
import Svg, { Path } from "react-native-svg";
import { colors } from "@/ui/theme/colors";
import { fadeIn } from "../interactiveVideo/fadeIn";

const AnimatedPath = Animated.createAnimatedComponent(Path);
const SIZE = 75;
const SPRING = { mass: 1, stiffness: 100, damping: 10, velocity: 0 };

type Line = { d: string; length: number };

const CHECK: Line[] = [{ d: "M15 38L30 53L65 18", length: Math.hypot(15, 15) + Math.hypot(35, 35) }];
const CROSS: Line[] = ["M10 10L65 65", "M10 65L65 10"].map((d) => ({ d, length: Math.hypot(55, 55) }));

/** The verdict on an answer: a check mark or a cross that draws itself. */
export function AnimatedIconBox({ isCorrect }: { isCorrect: boolean }) {
  return (
    <Animated.View
      accessible
      role="img"
      aria-label={isCorrect ? "Respuesta correcta" : "Respuesta incorrecta"}
      style={[styles.box, isCorrect ? styles.right : styles.wrong, fadeIn]}
    >
      <Svg width={SIZE} height={SIZE}>
        {(isCorrect ? CHECK : CROSS).map((line) => (
          <Stroke key={line.d} {...line} />
        ))}
      </Svg>
    </Animated.View>
  );
}

function Stroke({ d, length }: Line) {
  const drawn = useSharedValue(0);
  useEffect(() => drawn.set(withDelay(500, withSpring(1, SPRING))), [drawn]);
  // The spring overshoots, which would rub out the start of the line.
  const dash = useAnimatedProps(() => ({ strokeDashoffset: length * Math.max(0, 1 - drawn.get()) }));
  return (
    <AnimatedPath
      d={d}
      fill="none"
      stroke={colors.white}
      strokeWidth={8}
      strokeLinejoin="round"
      strokeDasharray={[length, length]}
      animatedProps={dash}
    />
  );
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, borderRadius: 10 },
  right: { backgroundColor: "#00ffd0" },
  wrong: { backgroundColor: "rgb(250,27,67)" },
});
