import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";

type Props = {
  picture: string | null;
  panelColor: string;
  /** Rises into place as it mounts, while its picture sharpens. */
  entering: boolean;
  children: ReactNode;
};

/** An item's picture, standing on the panel that holds its sentence. */
export function ItemScene({ picture, panelColor, entering, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  const entry = useSharedValue(entering ? 0 : 1);
  useEffect(() => entry.set(withTiming(1, { duration: 430 })), [entry]);

  const arrival = useAnimatedStyle(() => ({
    opacity: entry.get(),
    transform: [{ translateY: 24 * (1 - entry.get()) }, { scale: 1.035 - 0.035 * entry.get() }],
  }));
  const haze = useAnimatedStyle(() => ({ opacity: interpolate(entry.get(), [0, 0.52, 1], [1, 0.55, 0]) }));
  const fitted = { asset: picture, contentFit: "contain", contentPosition: "bottom", style: styles.picture } as const;

  return (
    <Animated.View style={[styles.scene, arrival]}>
      {picture && (
        <View style={styles.stage}>
          <GameImage {...fitted} />
          {/* A blurred copy rather than a blur view, which cannot fade on iOS and does not blur on Android. */}
          {entering && (
            <Animated.View style={[StyleSheet.absoluteFill, haze]}>
              <GameImage {...fitted} blurRadius={14} />
            </Animated.View>
          )}
        </View>
      )}
      <View
        style={[
          styles.panel,
          !picture && styles.rounded,
          { backgroundColor: panelColor, paddingBottom: Math.max(20, bottom + 12) },
        ]}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  scene: { flexGrow: 1 },
  stage: { width: "100%", aspectRatio: 1.75, maxHeight: 320 },
  picture: { flex: 1 },
  // Overlaps by a point, so that no seam shows under a picture of fractional height.
  panel: { flexGrow: 1, gap: 12, marginTop: -1, padding: 20 },
  rounded: { marginTop: 12, paddingTop: 28, borderTopLeftRadius: 28, borderTopRightRadius: 28 },
});
