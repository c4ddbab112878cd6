import { use, useEffect } from "react";
import type { ScrollView } from "react-native";
import {
  type AnimatedRef,
  measure,
  type SharedValue,
  scrollTo,
  useFrameCallback,
  useScrollOffset,
  useSharedValue,
} from "react-native-reanimated";
import { MiniGameChromeContext } from "../ChromeContext";

/** How near to an edge of the page the finger has to come. */
const REACH = 80;
/** In points a second: as soon as the finger comes near, and right at the edge. */
const SLOWEST = 160;
const FASTEST = 900;

export type EdgeScroll = {
  /** How far the page is scrolled. */
  offset: SharedValue<number>;
  /** Where the finger that holds a chip picked it up, and where it is now, down the screen. */
  finger: SharedValue<{ from: number; at: number } | null>;
};

/** Scrolls a page while a chip is held near its top or bottom, so that it can be carried to what lies beyond. */
export function useEdgeScroll(page: AnimatedRef<ScrollView>, dragging: boolean): EdgeScroll {
  const header = use(MiniGameChromeContext);
  const offset = useScrollOffset(page);
  const finger = useSharedValue<{ from: number; at: number } | null>(null);

  const frames = useFrameCallback(({ timeSincePreviousFrame }) => {
    const held = finger.get();
    const frame = held && measure(page);
    if (!frame) return;
    // A chip that lies near an edge already is not meant to go there, unless it is carried further.
    const top = Math.min(frame.pageY + header + REACH, held.from);
    const bottom = Math.max(frame.pageY + frame.height - REACH, held.from);
    const beyond = Math.min(0, held.at - top) + Math.max(0, held.at - bottom);
    if (beyond === 0) return;
    const speed = SLOWEST + (FASTEST - SLOWEST) * Math.min(1, Math.abs(beyond) / REACH);
    const step = (Math.sign(beyond) * speed * (timeSincePreviousFrame ?? 0)) / 1000;
    scrollTo(page, 0, offset.get() + step, false);
  }, false);
  useEffect(() => frames.setActive(dragging), [frames, dragging]);

  return { offset, finger };
}
