import { useEffect, useEffectEvent, useState } from "react";
import { Gesture } from "react-native-gesture-handler";
import { Easing, useSharedValue, withSpring, withTiming } from "react-native-reanimated";
import { scheduleOnRN, scheduleOnUI } from "react-native-worklets";
import { type DeckGeometry, releaseSide } from "./deckGeometry";

const AUTO_ADVANCE_MS = 5000;

type Options = { count: number; geometry: DeckGeometry; advances: boolean; onTap: (index: number) => void };

/** The deck moves on the UI thread. React only learns which card has come to the top. */
export function useDeck({ count, geometry: { threshold, flyOff }, advances, onTap }: Options) {
  const [top, setTop] = useState(0);
  const topSV = useSharedValue(0);
  const drag = useSharedValue(0);
  const animating = useSharedValue(false);
  const interacting = useSharedValue(false);

  // Both values change in one frame, or the card that flew would flash back over the next one.
  const commitAdvance = () => {
    "worklet";
    const next = (topSV.get() + 1) % count;
    topSV.set(next);
    drag.set(0);
    animating.set(false);
    scheduleOnRN(setTop, next);
  };

  const fly = (side: number) => {
    "worklet";
    if (animating.get()) return;
    animating.set(true);
    drag.set(
      withTiming(side * flyOff, { duration: 300, easing: Easing.in(Easing.cubic) }, (finished) => {
        if (finished) commitAdvance();
      }),
    );
  };

  const advanceIfIdle = () => {
    "worklet";
    if (!interacting.get()) fly(1);
  };

  const tick = useEffectEvent(() => scheduleOnUI(advanceIfIdle));
  useEffect(() => {
    if (!advances) return;
    const timer = setInterval(() => tick(), AUTO_ADVANCE_MS);
    return () => clearInterval(timer);
  }, [advances, flyOff]);

  const pan = Gesture.Pan()
    .activeOffsetX([-15, 15])
    .failOffsetY([-18, 18])
    .onBegin(() => interacting.set(true))
    .onUpdate(({ translationX }) => {
      if (!animating.get()) drag.set(translationX);
    })
    .onEnd(({ translationX, velocityX }) => {
      if (animating.get()) return;
      const side = releaseSide(translationX, velocityX, threshold);
      if (side !== 0) fly(side);
      else drag.set(withSpring(0, { mass: 1, damping: 18, stiffness: 220 }));
    })
    .onFinalize(() => interacting.set(false));

  const tap = Gesture.Tap()
    .maxDistance(12)
    .onEnd((_, recognised) => {
      if (recognised && !animating.get()) scheduleOnRN(onTap, topSV.get());
    });

  return { top, topSV, drag, gesture: Gesture.Race(pan, tap) };
}
