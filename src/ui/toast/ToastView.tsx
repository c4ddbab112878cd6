/*
 * Draws one toast and runs its life: it fades in, stays for its duration, fades out and then takes
 * itself out of the store. A timer and a tap both set `leaving`, so both ways out share the same
 * fade. Nothing sets `leaving` back to false, so each toast needs a fresh mount.
 */
import { useEffect, useState } from "react";
import { AccessibilityInfo, Platform, Pressable, StyleSheet, Text, View } from "react-native";
import { useKeyboardState } from "react-native-keyboard-controller";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { readableTextOn } from "@/lib/colors";
import { textStyles } from "@/ui/theme/text";
import { hideToast, type Toast } from "./toast";

const FADE = 180;
const EDGE_DISTANCE = 50;
const PLACES = { top: "flex-start", center: "center", bottom: "flex-end" } as const;

export function ToastView({ toast }: { toast: Toast }) {
  const { id, message, duration, position, background, shadow } = toast;
  const insets = useSafeAreaInsets();
  const keyboardHeight = useKeyboardState((keyboard) => keyboard.height);
  const [leaving, setLeaving] = useState(false);
  const presence = useSharedValue(0);

  useEffect(() => {
    presence.set(withTiming(leaving ? 0 : 1, { duration: FADE }));
    // The fade-in is added to the duration: a toast of 1500 ms starts to leave at 1680 and is
    // taken from the store at 1860.
    const timer = leaving ? setTimeout(() => hideToast(id), FADE) : setTimeout(() => setLeaving(true), FADE + duration);
    // After a tap this drops the timer still waiting, before the fade-out sets its own.
    return () => clearTimeout(timer);
  }, [leaving, presence, id, duration]);

  useEffect(() => {
    // VoiceOver has no live regions.
    if (Platform.OS === "ios") AccessibilityInfo.announceForAccessibility(message);
  }, [message]);

  // The toast slides 12 points while it fades, downwards into place at the top and upwards
  // elsewhere.
  const motion = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{ translateY: (1 - presence.get()) * (position === "top" ? -12 : 12) }],
  }));

  // A top inset of 59 gives a padding of 67, while one of 20 gives 28 and the minimum of 50 holds.
  // The keyboard's height is added below, which lifts centred and bottom toasts.
  const place = {
    justifyContent: PLACES[position],
    paddingTop: Math.max(EDGE_DISTANCE, insets.top + 8),
    paddingBottom: keyboardHeight + Math.max(EDGE_DISTANCE, insets.bottom + 8),
  };
  return (
    <View style={[styles.stage, place]}>
      <Animated.View style={motion}>
        <Pressable
          role="alert"
          aria-live="assertive"
          onPress={() => setLeaving(true)}
          style={[styles.toast, { backgroundColor: background }, shadow && styles.shadow]}
        >
          <Text style={[textStyles.label, styles.message, { color: readableTextOn(background) }]}>{message}</Text>
        </Pressable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: "center", paddingHorizontal: 24, pointerEvents: "box-none" },
  toast: { maxWidth: 420, paddingHorizontal: 18, paddingVertical: 12, borderRadius: 12 },
  shadow: { boxShadow: "0 6px 18px rgba(0,0,0,0.45)" },
  message: { textAlign: "center", lineHeight: 20 },
});
