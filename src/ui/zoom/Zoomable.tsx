import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated from "react-native-reanimated";
import { useZoom, type ZoomOptions } from "./useZoom";

/** Fills its parent and lets its child be pinched, dragged and enlarged with a double tap. */
export function Zoomable({ children, ...options }: ZoomOptions & { children: ReactNode }) {
  const { gesture, transform, size } = useZoom(options);
  return (
    <GestureDetector gesture={gesture}>
      <View
        collapsable={false}
        onLayout={({ nativeEvent: { layout } }) => size.set({ width: layout.width, height: layout.height })}
        style={styles.frame}
      >
        <Animated.View style={[styles.content, transform]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignSelf: "stretch", overflow: "hidden" },
  // Or a browser would start dragging the picture as a file.
  content: { flex: 1, pointerEvents: "none" },
});
