import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { FLOATING_ERROR, TalyxDismissibleError } from "../TalyxDismissibleError";
import { useKeyboardDockAnimatedStyle } from "./keyboardDock";

type Props = {
  /** From `useKeyboardDockOffset`. */
  distance: number;
  restingDistance: number;
  error: string | null;
  onCloseError: () => void;
  children: ReactNode;
};

/** Floats a composer over the foot of its pane. The error stands on top of it, however tall the composer grows. */
export function ComposerDock({ distance, restingDistance, error, onCloseError, children }: Props) {
  const docked = useKeyboardDockAnimatedStyle(distance, restingDistance);
  return (
    <Animated.View style={[styles.dock, docked]}>
      {error ? (
        <Animated.View entering={FadeIn.duration(180)} style={styles.error}>
          <TalyxDismissibleError message={error} onClose={onCloseError} containerStyle={FLOATING_ERROR} />
        </Animated.View>
      ) : null}
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  dock: { position: "absolute", left: 0, right: 0, pointerEvents: "box-none" },
  error: { marginHorizontal: 12, marginBottom: 8 },
});
