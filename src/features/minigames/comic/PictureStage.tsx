/*
 * Stacks at most two pictures, so that a new one can fade in over an older one instead of over the
 * bare ground. A change of `uri` makes a new layer with the next `turn` and puts the last arrived
 * layer beneath it; once the new layer is fully opaque, the one beneath is dropped.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";

/** `turn` counts the changes of picture. */
type Layer = { uri: string | null; turn: number };

/** A new picture fades in over the last one that loaded, which a panel without a picture therefore keeps. */
export function PictureStage({ uri }: { uri: string | null }) {
  const [current, setCurrent] = useState<Layer>({ uri, turn: 0 });
  const [lastLoaded, setLastLoaded] = useState<Layer | null>(null);
  const [previous, setPrevious] = useState<Layer | null>(null);
  // State is set during render, so React renders again before it shows the old picture under the
  // new `uri`. The condition is false by then, which ends the loop.
  if (current.uri !== uri) {
    setCurrent({ uri, turn: current.turn + 1 });
    // Takes the last layer that arrived, not the last one asked for. If A is showing and B is
    // replaced by C before B has loaded, A stays beneath C. As the key is `turn`, A also keeps its
    // mounted image.
    setPrevious(lastLoaded);
  }

  return (
    <View style={styles.stage}>
      {(previous ? [previous, current] : [current]).map((layer) => (
        <PictureLayer
          key={layer.turn}
          layer={layer}
          onLoaded={() => setLastLoaded(layer)}
          onShown={() => setPrevious((below) => (below === layer ? below : null))}
        />
      ))}
    </View>
  );
}

function PictureLayer({ layer, onLoaded, onShown }: { layer: Layer; onLoaded: () => void; onShown: () => void }) {
  // The very first picture is not faded in, having nothing to cover.
  const opacity = useSharedValue(layer.turn === 0 ? 1 : 0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  const arrive = () => {
    onLoaded();
    opacity.set(
      withTiming(1, { duration: 220, easing: Easing.out(Easing.quad) }, (finished) => {
        // The animation callback runs on the UI thread, so the React state update has to be sent
        // to the RN thread. An interrupted fade reports false and leaves the layer beneath in
        // place.
        if (finished) scheduleOnRN(onShown);
      }),
    );
  };

  return (
    <Animated.View style={[StyleSheet.absoluteFill, fade]}>
      <GameImage asset={layer.uri} cachePolicy="memory-disk" onLoad={arrive} onError={arrive} style={styles.picture} />
    </Animated.View>
  );
}

/**
 * The stage takes no touches, so taps on the picture reach the pressable behind it.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, pointerEvents: "none" },
  picture: { flex: 1 },
});
