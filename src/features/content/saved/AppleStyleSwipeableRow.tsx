/*
 * Lets a card slide aside over a delete button and removes it when it is released far enough. One
 * shared value, `openness`, ties the parts together: the pan gesture writes it, the two animated
 * styles draw the card and the button from it, and the tap handler reads it to tell a press from a
 * drag. A swipe, the button underneath and the accessibility action all end in `remove`.
 */
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import type { ReactNode } from "react";
import { I18nManager, Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { haptic } from "@/platform/haptics";
import { colors } from "@/ui/theme/colors";

/**
 * The card follows at half the finger's speed, so the threshold of 80 takes more than 160 of
 * finger travel: 170 gives 85 and removes, 150 gives 75 and slides back.
 */
const FRICTION = 2;
const OPENS_PAST = 80;
/**
 * The card opens towards the start edge, left in left-to-right layouts, and uncovers the button at
 * the end edge. A drag of -170 there gives an openness of 85, while one to the right comes out
 * negative and is held at 0.
 */
const OPENING_SIGN = I18nManager.isRTL ? 1 : -1;

type Props = {
  title: string;
  backgroundColor: string;
  expanded?: boolean;
  /** Null while the row takes no tap. */
  onPress: (() => void) | null;
  onRemove: () => void;
  children: ReactNode;
};

/** A card that opens on a tap and is removed by swiping it aside. */
export function AppleStyleSwipeableRow({ title, backgroundColor, expanded, onPress, onRemove, children }: Props) {
  const { width } = useWindowDimensions();
  // How far the card is open, 0 or more whatever the layout direction. The sign is put back only
  // when the card is drawn.
  const openness = useSharedValue(0);
  const remove = () => {
    haptic("warning");
    onRemove();
  };

  // The pan starts after 10 sideways but gives up after 15 up or down, which leaves vertical drags
  // to the scrolling list.
  const swipe = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onUpdate(({ translationX }) => openness.set(Math.max(0, (OPENING_SIGN * translationX) / FRICTION)))
    .onEnd((_, released) => {
      // `released` is false when the gesture was cancelled, and then the card slides back however
      // far it was open.
      if (released && openness.get() > OPENS_PAST) {
        // The card first leaves by the full window width, and `onRemove` comes after that. The
        // animation's callback runs on the UI thread, so `remove` has to be scheduled on the React
        // Native one.
        openness.set(withTiming(width, { duration: 180 }, () => scheduleOnRN(remove)));
      } else openness.set(withTiming(0));
    });
  const card = useAnimatedStyle(() => ({ transform: [{ translateX: OPENING_SIGN * openness.get() }] }));
  // Under the closed card it would tint the rounded corners.
  const action = useAnimatedStyle(() => ({ opacity: openness.get() > 0 ? 1 : 0 }));

  // A browser sends a click at the end of a drag.
  const press = () => openness.get() === 0 && onPress?.();

  return (
    <View style={styles.frame}>
      <Animated.View style={[StyleSheet.absoluteFill, action]}>
        <Pressable role="button" aria-label={`Eliminar ${title}`} onPress={remove} style={styles.action}>
          <MaterialIcons name="delete-forever" size={30} color={colors.white} />
        </Pressable>
      </Animated.View>
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <Animated.View style={[{ backgroundColor }, card]}>
          <Pressable
            role="button"
            aria-label={title}
            aria-expanded={expanded}
            accessibilityActions={[{ name: "remove", label: "Eliminar" }]}
            onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === "remove" && remove()}
            disabled={!onPress}
            onPress={press}
            style={({ pressed }) => pressed && styles.pressed}
          >
            {children}
          </Pressable>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

/**
 * The frame clips the card as it slides out and rounds the corners of both layers.
 */
const styles = StyleSheet.create({
  frame: { overflow: "hidden", borderRadius: 16 },
  action: { flex: 1, alignItems: "flex-end", justifyContent: "center", paddingEnd: 20, backgroundColor: "#dd2c00" },
  pressed: { opacity: 0.7 },
});
