/*
 * Places one hidden object over the picture as a pressable box, measured in percent of its parent.
 * Its image is grey until found and in colour afterwards. The found state comes from the parent,
 * while the box itself holds only the pulse and the measured size.
 */
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { lazySkia } from "@/platform/lazySkia";
import type { ImageIndicator } from "./indicators";

/**
 * Loaded on demand through lazySkia, so that importing this file does not import Skia's drawing
 * code directly.
 */
const GreyPicture = lazySkia(() => import("./GreyPicture").then((module) => module.GreyPicture));

type Props = { indicator: ImageIndicator; found: boolean; onPress: () => void };

/** Without an image it is an invisible touch area. It lies on top until found, or one under another never could be. */
export function Indicator({ indicator: { title, image, x, y, width, height }, found, onPress }: Props) {
  const scale = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  const press = () => {
    const beat = { duration: 150 };
    // Grows in 150 ms, holds for 300 and shrinks in 150. A press on an object already found skips
    // the beat but still reaches the parent.
    if (!found) scale.set(withSequence(withTiming(1.18, beat), withDelay(300, withTiming(1, beat))));
    onPress();
  };

  return (
    <Pressable
      role="button"
      aria-label={found ? `${title}, encontrado` : title}
      onPress={press}
      style={[
        styles.box,
        { left: `${x}%`, top: `${y}%`, width: `${width}%`, height: `${height}%`, zIndex: found ? 0 : 1 },
      ]}
    >
      {image && (
        <Animated.View style={[styles.picture, pulse]}>
          <IndicatorImage uri={image} found={found} />
        </Animated.View>
      )}
    </Pressable>
  );
}

function IndicatorImage({ uri, found }: { uri: string; found: boolean }) {
  // The box is sized in percent but the canvas needs numbers, so the grey picture waits for the
  // first layout. With 0 by 0 nothing is drawn.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  if (found) return <GameImage asset={uri} style={styles.filling} />;
  return (
    <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={styles.filling}>
      {width > 0 && height > 0 && <GreyPicture uri={uri} width={width} height={height} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: "absolute" },
  picture: { flex: 1, overflow: "hidden", borderRadius: 8, pointerEvents: "none" },
  filling: { flex: 1 },
});
