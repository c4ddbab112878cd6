/*
 * Draws the vortex with the rings over it, and turns a finger's place into a shared value that
 * bends the vortex. The canvas mounts once the scene has been measured, while the rings need no
 * size.
 */
import { useState } from "react";
import { type LayoutRectangle, StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { clamp, useSharedValue } from "react-native-reanimated";
import { lazySkia } from "@/platform/lazySkia";
import type { Portal } from "./portal";
import { Rings } from "./Rings";

const VortexCanvas = lazySkia(() => import("./VortexCanvas").then((module) => module.VortexCanvas));

/** Everything here moves through shared values: neither time nor a touch renders anything again. */
export function PortalScene({ portal }: { portal: Portal }) {
  const [layout, setLayout] = useState<LayoutRectangle>();
  const width = Math.max(1, layout?.width ?? 1);
  const height = Math.max(1, layout?.height ?? 1);
  // The middle of the scene, where the shader's bend comes out as zero.
  const touch = useSharedValue({ x: 0.5, y: 0.5 });

  const handleSceneTouch = ({ x, y }: { x: number; y: number }) => {
    "worklet";
    // A touch at 100 in a scene 400 wide is stored as 0.25, and a finger dragged past an edge
    // stays at 0 or 1.
    touch.set({ x: clamp(x / width, 0, 1), y: clamp(y / height, 0, 1) });
  };
  const bend = Gesture.Pan()
    .enabled(portal.interactive)
    .minDistance(0)
    .onBegin(handleSceneTouch)
    .onUpdate(handleSceneTouch);

  return (
    <GestureDetector gesture={bend}>
      <View aria-hidden onLayout={({ nativeEvent }) => setLayout(nativeEvent.layout)} style={styles.scene}>
        {layout && <VortexCanvas portal={portal} width={width} height={height} touch={touch} />}
        <Rings portal={portal} />
      </View>
    </GestureDetector>
  );
}

/**
 * The centring also places the rings and the stretched canvas, which set no offsets of their own.
 */
const styles = StyleSheet.create({
  scene: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
