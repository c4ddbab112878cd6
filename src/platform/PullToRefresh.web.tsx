/*
 * Wraps the scroll view in a positioned frame and draws a badge that follows the pull. `watchPull`
 * feeds distances into `pull`, which only places the badge; letting go resets it and may ask the
 * caller to refresh. While `refreshing` is true the badge rests at the trigger distance, whatever
 * the pull.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type * as Phone from "./PullToRefresh";
import { watchPull } from "./watchPull.web";

const TRIGGER_DISTANCE = 60;
const MAX_DISTANCE = 90;
const BADGE_SIZE = 40;

/** The scroll view hands itself in as the child. A finger or a mouse pulls it. */
export const PullToRefresh: typeof Phone.PullToRefresh = ({ refreshing, onRefresh, progressViewOffset, children }) => {
  const frame = useRef<HTMLDivElement>(null);
  const [pull, setPull] = useState(0);

  const release = useEffectEvent((distance: number) => {
    setPull(0);
    // A pull of exactly 60 is enough. One made during a refresh does not ask for a second.
    if (distance >= TRIGGER_DISTANCE && !refreshing) onRefresh?.();
  });
  // Watching starts once per mount, yet `release` is an effect event and so reads the current
  // `refreshing` and `onRefresh`.
  useEffect(() => (frame.current ? watchPull(frame.current, setPull, (distance) => release(distance)) : undefined), []);

  const shown = refreshing ? TRIGGER_DISTANCE : Math.min(pull, MAX_DISTANCE);
  // With no offset, a pull of 30 gives a top of -10 at half opacity; 90 or more gives a top of 50,
  // fully opaque.
  const place = { top: (progressViewOffset ?? 0) + shown - BADGE_SIZE, opacity: shown / TRIGGER_DISTANCE };
  return (
    <div ref={frame} style={FRAME}>
      {children}
      {shown > 0 && (
        <View style={[styles.badge, place]}>
          <ActivityIndicator aria-label="Actualizando" color="white" animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </div>
  );
};

const FRAME = { position: "relative", display: "flex", flexDirection: "column", flex: "1 1 0", minHeight: 0 } as const;

const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    alignSelf: "center",
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#26282c",
    boxShadow: "0 2px 10px rgba(0,0,0,0.5)",
    pointerEvents: "none",
  },
});
