import { useWindowDimensions } from "react-native";
import { Gesture } from "react-native-gesture-handler";
import { useSharedValue, withSpring, withTiming } from "react-native-reanimated";
import { scheduleOnRN, scheduleOnUI } from "react-native-worklets";

const SWIPE_THRESHOLD = 90;
const SPRING_CONFIG = { mass: 1, damping: 18, stiffness: 220 };
const FLING_DURATION = 220;
const START_DISTANCE = 8;
const VERTICAL_FOLLOW = 0.35;
/** Past the edge of the window, so that no corner of the tilted card stays in view. */
const OVERSHOOT = 220;

/** Moves one card on the UI thread. `onAnswer` is called once, when the card has left the screen. */
export function useSwipe(onAnswer: (answer: boolean) => void) {
  const distance = useWindowDimensions().width + OVERSHOOT;
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const leaving = useSharedValue(false);

  const flingAway = (answer: boolean) => {
    "worklet";
    if (leaving.get()) return;
    leaving.set(true);
    y.set(withTiming(0, { duration: FLING_DURATION }));
    x.set(
      withTiming(answer ? distance : -distance, { duration: FLING_DURATION }, (finished) => {
        if (finished) scheduleOnRN(onAnswer, answer);
      }),
    );
  };

  // Only sideways travel picks the card up: a small screen still has to scroll to the buttons.
  const pan = Gesture.Pan()
    .activeOffsetX([-START_DISTANCE, START_DISTANCE])
    .onUpdate(({ translationX, translationY }) => {
      if (leaving.get()) return;
      x.set(translationX);
      y.set(translationY * VERTICAL_FOLLOW);
    })
    .onEnd(({ translationX }, released) => {
      if (leaving.get()) return;
      if (released && Math.abs(translationX) > SWIPE_THRESHOLD) return flingAway(translationX > 0);
      x.set(withSpring(0, SPRING_CONFIG));
      y.set(withSpring(0, SPRING_CONFIG));
    });

  return { x, y, pan, handleButtonAnswer: (answer: boolean) => scheduleOnUI(flingAway, answer) };
}
