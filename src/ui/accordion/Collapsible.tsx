import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

const DURATION = 220;

/** Slides open to the height of its children. They are mounted only while some of them shows. */
export function Collapsible({ open, children }: { open: boolean; children: ReactNode }) {
  const [mounted, setMounted] = useState(open);
  if (open && !mounted) setMounted(true);
  const openness = useSharedValue(open ? 1 : 0);
  const contentHeight = useSharedValue(0);

  useEffect(() => {
    openness.set(withTiming(open ? 1 : 0, { duration: DURATION, easing: Easing.out(Easing.cubic) }));
    if (open) return;
    const timer = setTimeout(() => setMounted(false), DURATION);
    return () => clearTimeout(timer);
  }, [open, openness]);

  const frame = useAnimatedStyle(() => ({ height: contentHeight.get() * openness.get(), opacity: openness.get() }));

  if (!mounted) return null;
  return (
    <Animated.View aria-hidden={!open} style={[styles.frame, frame]}>
      <View style={styles.content} onLayout={(event) => contentHeight.set(event.nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: "hidden" },
  // Out of the flow, so that the frame's height does not squeeze what is being measured.
  content: { position: "absolute", top: 0, left: 0, right: 0 },
});
