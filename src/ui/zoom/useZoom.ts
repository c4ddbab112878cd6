/*
 * Turns pinches, drags and taps into an offset and a scale for an animated view. `scale`, `x` and
 * `y` are what is drawn; `savedScale` and `savedOffset` are what the next gesture starts from, and
 * `settle` brings the two into line when a gesture ends. The limits depend on `size`, which the
 * caller must fill from the frame's layout.
 */
import { Gesture } from "react-native-gesture-handler";
import { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";

const DOUBLE_TAP_SCALE = 2.5;
const CLOSING_SWIPE = 120;
const TAP_SLOP = 12;

export type ZoomOptions = {
  /** A pinch may go down to this; below 1 the picture springs back on release. */
  minScale?: number;
  maxScale?: number;
  /** How far past its edges the picture can be dragged before it comes back. Without it, it stays where it is left. */
  overscroll?: number;
  doubleTapDelay?: number;
  onTap?: () => void;
  /** Called when the picture is pulled down while not enlarged. */
  onSwipeDown?: () => void;
};

function within(value: number, limit: number) {
  "worklet";
  return Math.min(limit, Math.max(-limit, value));
}

export function useZoom(options: ZoomOptions) {
  const { minScale = 1, maxScale = Infinity, overscroll, doubleTapDelay = 300, onTap, onSwipeDown } = options;
  const size = useSharedValue({ width: 0, height: 0 });
  const scale = useSharedValue(1);
  const savedScale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const savedOffset = useSharedValue({ x: 0, y: 0 });
  const pinching = useSharedValue(false);
  /** Whether the fingers now down have pinched, which rules out a closing swipe. */
  const pinched = useSharedValue(false);

  /** The offset at which the picture's edge meets the edge of its frame. */
  const reach = (length: number, atScale: number) => {
    "worklet";
    // A length of 400 at scale 2.5 gives 400 * 1.5 / 2 = 300 either way. At scale 1 or below it
    // gives 0, which centres the picture.
    return overscroll === undefined ? Infinity : (length * Math.max(0, atScale - 1)) / 2;
  };

  const settle = (toScale: number, toX: number, toY: number) => {
    "worklet";
    const { width, height } = size.get();
    const offset = { x: within(toX, reach(width, toScale)), y: within(toY, reach(height, toScale)) };
    // The saved values take the target at once, so a gesture that begins during the animation
    // counts from where it will end.
    savedScale.set(toScale);
    savedOffset.set(offset);
    scale.set(withTiming(toScale));
    x.set(withTiming(offset.x));
    y.set(withTiming(offset.y));
  };

  const pinch = Gesture.Pinch()
    .onStart(() => {
      pinching.set(true);
      pinched.set(true);
    })
    .onUpdate((event) => scale.set(Math.min(maxScale, Math.max(minScale, savedScale.get() * event.scale))))
    .onEnd(() => {
      pinching.set(false);
      // A pinch released at 0.9 returns to scale 1 in the centre; one released at 2 keeps its
      // scale and the offset dragged so far.
      if (scale.get() <= 1) settle(1, 0, 0);
      else settle(scale.get(), savedOffset.get().x, savedOffset.get().y);
    });

  const pan = Gesture.Pan()
    .averageTouches(true)
    .onBegin(() => pinched.set(false))
    .onChange((event) => {
      const { width, height } = size.get();
      const slack = overscroll ?? 0;
      const offset = {
        x: within(savedOffset.get().x + event.changeX, reach(width, scale.get()) + slack),
        y: within(savedOffset.get().y + event.changeY, reach(height, scale.get()) + slack),
      };
      // `changeX` and `changeY` hold only the step since the last event, so every step has to be
      // saved for the next to add to.
      savedOffset.set(offset);
      x.set(offset.x);
      y.set(offset.y);
    })
    .onEnd((event) => {
      // The pinch settles at its own end. Settling here would pull the scale back to the value
      // saved before it.
      if (pinching.get()) return;
      // The exact comparison works because every return to rest saves a literal 1.
      const atRest = savedScale.get() === 1;
      // Without `overscroll` there is no limit to pull the picture back, so a drag that went with
      // a pinch is centred explicitly.
      if (atRest && pinched.get()) settle(1, 0, 0);
      else settle(savedScale.get(), savedOffset.get().x, savedOffset.get().y);
      // Gestures run on the UI thread, so the callback has to be scheduled on the React Native
      // one.
      if (onSwipeDown && atRest && !pinched.get() && event.translationY > CLOSING_SWIPE) scheduleOnRN(onSwipeDown);
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDelay(doubleTapDelay)
    .onEnd((_, recognised) => {
      if (!recognised) return;
      if (savedScale.get() > 1) settle(1, 0, 0);
      else settle(Math.min(maxScale, DOUBLE_TAP_SCALE), savedOffset.get().x, savedOffset.get().y);
    });

  const tap = Gesture.Tap()
    .enabled(onTap !== undefined)
    .maxDistance(TAP_SLOP)
    .onEnd((_, recognised) => {
      if (recognised && onTap) scheduleOnRN(onTap);
    });

  // Translation stands before scale, so the offsets are in unscaled points and the picture follows
  // the finger at any zoom.
  const transform = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  // A single tap waits until a double tap is ruled out, while pinch and pan may run together.
  // Whichever group activates first cancels the other.
  const gesture = Gesture.Race(Gesture.Exclusive(doubleTap, tap), Gesture.Simultaneous(pinch, pan));
  return { gesture, transform, size };
}
