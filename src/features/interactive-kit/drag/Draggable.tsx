import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { playMiniGameHaptic } from "../haptics";
import type { Point } from "./useDropZones";
import type { EdgeScroll } from "./useEdgeScroll";

const DRAG_DISTANCE = 4;
const TAP_SLOP = 10;
const WAY_BACK = { mass: 1, damping: 18, stiffness: 220 };

type Props = {
  label: string;
  disabled: boolean;
  selected?: boolean;
  /** True when the chip is picked up; false at the end of that touch, however it ends. */
  onHeld: (held: boolean) => void;
  onDrop: (release: Point) => void;
  /** A chip that takes taps is picked up once the finger moves; any other at the first touch. */
  onTap?: () => void;
  /** What a screen reader does with a chip that takes no taps, since it cannot drag. */
  onPlace?: () => void;
  /** Of the page around the chip, which scrolls beneath it. */
  edgeScroll: EdgeScroll;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A chip that follows the finger and springs back to its place. */
export function Draggable({
  label,
  disabled,
  selected,
  onHeld,
  onDrop,
  onTap,
  onPlace,
  edgeScroll,
  style,
  children,
}: Props) {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const held = useSharedValue(false);
  const takesTaps = onTap !== undefined;
  const activate = disabled ? undefined : (onTap ?? onPlace);
  const { offset, finger } = edgeScroll;
  const offsetAtPickUp = useSharedValue(0);

  const announcePickUp = () => {
    playMiniGameHaptic("dragStart");
    onHeld(true);
  };
  const pickUp = () => {
    "worklet";
    held.set(true);
    offsetAtPickUp.set(offset.get());
    scheduleOnRN(announcePickUp);
  };

  const drag = Gesture.Pan()
    .enabled(!disabled)
    .minDistance(DRAG_DISTANCE)
    .onBegin(() => {
      if (!takesTaps) pickUp();
    })
    .onStart(() => {
      if (takesTaps) pickUp();
    })
    .onUpdate(({ translationX, translationY, absoluteY }) => {
      x.set(translationX);
      y.set(translationY);
      finger.set({ from: absoluteY - translationY, at: absoluteY });
    })
    .onEnd(({ absoluteX, absoluteY }, released) => {
      if (released) scheduleOnRN(onDrop, { x: absoluteX, y: absoluteY });
    })
    .onFinalize(() => {
      if (!held.get()) return;
      held.set(false);
      finger.set(null);
      x.set(withSpring(0, WAY_BACK));
      y.set(y.get() + offset.get() - offsetAtPickUp.get());
      y.set(withSpring(0, WAY_BACK));
      scheduleOnRN(onHeld, false);
    });

  const tap = Gesture.Tap()
    .enabled(!disabled && takesTaps)
    .maxDistance(TAP_SLOP)
    .onEnd((_, recognised) => {
      if (recognised && onTap) scheduleOnRN(onTap);
    });

  const motion = useAnimatedStyle(() => {
    const scrolled = held.get() ? offset.get() - offsetAtPickUp.get() : 0;
    return { transform: [{ translateX: x.get() }, { translateY: y.get() + scrolled }] };
  });
  const layer = useAnimatedStyle(() => ({ zIndex: held.get() ? 20 : 1 }));
  const lift = useAnimatedStyle(() => ({
    transform: [{ scale: withTiming(held.get() ? 1.06 : 1, { duration: 90 }) }],
  }));

  return (
    <GestureDetector gesture={Gesture.Exclusive(drag, tap)}>
      <Animated.View
        accessible
        role="button"
        aria-label={label}
        aria-disabled={disabled}
        aria-selected={selected}
        // iOS reports a double tap as the one, and Android as the other.
        onAccessibilityTap={activate}
        accessibilityActions={activate && [{ name: "activate", label: takesTaps ? "Elegir" : "Colocar" }]}
        onAccessibilityAction={activate}
        style={[styles.place, layer, motion]}
      >
        <Animated.View style={[style, disabled && styles.disabled, lift]}>{children}</Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  place: { flexShrink: 1 },
  disabled: { opacity: 0.45 },
});
