import { Pressable, StyleSheet } from "react-native";
import Animated, {
  clamp,
  SensorType,
  useAnimatedSensor,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import type { GameCard } from "@/backend/games/gameCatalogue";
import { CARD_ASPECT, CARD_RADIUS, SIDE_MARGIN } from "./deckGeometry";
import { HeroCardFace, titleOf } from "./HeroCardFace";
import { useEntrance, useLoop } from "./motion";
import { NewBadge } from "./NewBadge";

/** The pull of gravity, in m/s², that counts as full tilt: about 18° from level. */
const TILT_RANGE = 3;

type Props = { game: GameCard | null; motionDisabled: boolean; lowPowerMode: boolean; onPress: () => void };

/** How the phone is held, from -1 to 1 along each axis of the screen. */
function useTilt(off: boolean) {
  const { sensor } = useAnimatedSensor(SensorType.GRAVITY, { interval: off ? 500 : "auto" });
  return useDerivedValue(() => {
    const { x, y } = off ? { x: 0, y: 0 } : sensor.get();
    return { x: clamp(x / TILT_RANGE, -1, 1), y: clamp(y / TILT_RANGE, -1, 1) };
  });
}

export function GameHeroCard({ game, motionDisabled, lowPowerMode, onPress }: Props) {
  const tilt = useTilt(motionDisabled);
  const enter = useEntrance(650);
  const shimmer = useLoop(!motionDisabled, 3800, "fromStart");
  const press = useSharedValue(0);

  const cardStyle = useAnimatedStyle(() => ({
    opacity: enter.get(),
    transform: [
      { perspective: 900 },
      { translateY: 26 * (1 - enter.get()) },
      { rotateX: `${tilt.get().y * 6}deg` },
      { rotateY: `${-tilt.get().x * 8}deg` },
      { scale: 1 - 0.03 * press.get() },
    ],
  }));
  const bgStyle = useAnimatedStyle(() => ({
    transform: [{ scale: 1.18 }, { translateX: tilt.get().x * 16 }, { translateY: tilt.get().y * 12 }],
  }));
  const sheenStyle = useAnimatedStyle(() => ({
    opacity: 0.1 + 0.22 * Math.abs(tilt.get().x),
    transform: [{ translateX: -180 + 640 * shimmer.get() + 90 * tilt.get().x }, { rotate: "18deg" }],
  }));
  const contentStyle = useAnimatedStyle(() => ({
    opacity: enter.get(),
    transform: [{ translateX: -tilt.get().x * 6 }, { translateY: 18 * (1 - enter.get()) - tilt.get().y * 4 }],
  }));
  const badgeStyle = useAnimatedStyle(() => ({
    opacity: enter.get(),
    transform: [{ translateY: -10 * (1 - enter.get()) }],
  }));

  return (
    <Pressable
      role="button"
      aria-label={game ? `Jugar ${titleOf(game)}` : "Abrir aprendizaje interactivo"}
      onPressIn={() => press.set(withTiming(1, { duration: 120 }))}
      onPressOut={() => press.set(withTiming(0, { duration: 240 }))}
      onPress={onPress}
      style={styles.place}
    >
      <Animated.View style={[styles.card, lowPowerMode && styles.shallow, cardStyle]}>
        <HeroCardFace
          game={game}
          ctaLabel={game ? "Jugar ahora" : "Explorar"}
          imageTransition={lowPowerMode ? 0 : 220}
          badge={
            <Animated.View style={badgeStyle}>
              <NewBadge pulsing={!motionDisabled} />
            </Animated.View>
          }
          bgStyle={bgStyle}
          sheenStyle={sheenStyle}
          contentStyle={contentStyle}
        />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { marginHorizontal: SIDE_MARGIN },
  card: { aspectRatio: CARD_ASPECT, borderRadius: CARD_RADIUS, boxShadow: "0 16px 32px rgba(0,0,0,0.55)" },
  shallow: { boxShadow: "0 4px 10px rgba(0,0,0,0.35)" },
});
