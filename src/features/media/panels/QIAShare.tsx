/*
 * Unfolds two choices beside a rail button: add to a playlist, and share. The button flips `open`,
 * which drives the animation, the touch handling and what screen readers are told. Both choices
 * stay mounted while folded, so that they can fade out as well as in.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, withTiming } from "react-native-reanimated";
import { ActionButton, actionLooks } from "@/features/actions/ActionButton";
import type { ActionItem } from "@/features/actions/actionItem";
import { OzmiShare } from "@/features/actions/OzmiShare";
import { PlusButton } from "@/features/actions/PlusButton";
import { colors } from "@/ui/theme/colors";

type Props = {
  product: ActionItem;
  type: "Surgery" | "Talk" | "Webinar" | "Lesson";
  size?: number;
  /** A lesson has no page of its own, so its course is shared. */
  productToShare?: ActionItem;
  handlePlaylistSnapPress?: () => void;
};

/** A control for the right rail that unfolds into "add to a playlist" and "share". */
export function QIAShare({ product, type, size, productToShare, handlePlaylistSnapPress }: Props) {
  const [open, setOpen] = useState(false);
  // Fades and grows from half size in 200 ms, and runs back on folding.
  const unfold = useAnimatedStyle(() => ({
    opacity: withTiming(open ? 1 : 0, { duration: 200 }),
    transform: [{ scale: withTiming(open ? 1 : 0.5, { duration: 200 }) }],
  }));
  // Folded choices are invisible but still there, so they must refuse touches. A lesson shares
  // `productToShare`, or itself when none is given; other types ignore that prop.
  return (
    <View>
      <ActionButton label="Compartir o guardar" look="rail" aria-expanded={open} onPress={() => setOpen(!open)}>
        <Ionicons name="share-outline" size={20} color={colors.white} />
      </ActionButton>
      <View aria-hidden={!open} style={[styles.choices, !open && styles.folded]}>
        <Animated.View style={[styles.column, unfold]}>
          <View style={[actionLooks.outlined, styles.ground]}>
            <PlusButton handlePlaylistSnapPress={handlePlaylistSnapPress} />
          </View>
          <View style={styles.ground}>
            <OzmiShare isQIA size={size} product={type === "Lesson" ? (productToShare ?? product) : product} />
          </View>
        </Animated.View>
      </View>
    </View>
  );
}

/**
 * Placed absolutely, so unfolding doesn't move the other rail entries.
 */
const styles = StyleSheet.create({
  choices: { position: "absolute", top: -20, right: 50, paddingRight: 8 },
  folded: { pointerEvents: "none" },
  column: { gap: 6 },
  ground: { borderRadius: 22, backgroundColor: "rgba(0,0,0,0.6)" },
});
