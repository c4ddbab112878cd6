/*
 * Renders the two panels that slide in beside the video. Both read the same selected index from
 * the video context and look it up in their own list, then hand the content to a shared frame that
 * handles width, motion, visibility and the close button. The frame also tells the content through
 * a context whether its panel is open.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import type { ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { colors } from "@/ui/theme/colors";
import { PanelOpenContext } from "./PanelOpenContext";
import type { QIARailElement } from "./railEntries";
import type { Side } from "./useSidePanels";
import { useVideoContext } from "./VideoContext";

type Elements = readonly QIARailElement[];

/** An inline control lives on its rail: a second one in a closed panel would only repeat its work. */
function panelAt(elements: Elements, index: number) {
  // The index may come from the other, longer rail. Past the end of this list the lookup gives
  // undefined, and the panel is simply empty.
  const element = elements[index];
  return element?.type === undefined ? element : undefined;
}

export function LeftContainer({ leftElements }: { leftElements: Elements }) {
  const { indexTab, opacityLeft, leftContainer } = useVideoContext();
  const insets = useSafeAreaInsets();
  // Content marked `scrolls` gets a plain filling view, because it does its own scrolling; the
  // rest is wrapped in a ScrollView. The key on either wrapper remounts the content when the index
  // changes, so a new tab starts at the top and with fresh state.
  const panel = panelAt(leftElements, indexTab);
  const spacing = { padding: 15, paddingLeft: 15 + insets.left };
  return (
    <Panel side="left" opacity={opacityLeft} offset={leftContainer}>
      {panel?.scrolls ? (
        <View key={indexTab} style={[styles.fill, spacing]}>
          {panel.component}
        </View>
      ) : (
        <ScrollView
          key={indexTab}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={spacing}
        >
          {panel?.component}
        </ScrollView>
      )}
    </Panel>
  );
}

export function RightContainer({ rightElements }: { rightElements: Elements }) {
  const { indexTab, opacityRight, rightContainer } = useVideoContext();
  const insets = useSafeAreaInsets();
  // The right panel offers no ScrollView, so tall content must scroll itself. The right inset is
  // added to the padding of 25: an inset of 44 gives 69.
  return (
    <Panel side="right" opacity={opacityRight} offset={rightContainer}>
      <View key={indexTab} style={[styles.fill, styles.rightSpacing, { paddingRight: 25 + insets.right }]}>
        {panelAt(rightElements, indexTab)?.component}
      </View>
    </Panel>
  );
}

type PanelProps = { side: Side; opacity: SharedValue<number>; offset: SharedValue<number>; children: ReactNode };

/** A closed panel stays mounted, unseen and out of reach. */
function Panel({ side, opacity, offset, children }: PanelProps) {
  const { activeSidebar, toCenter } = useVideoContext();
  const window = useWindowDimensions();
  // One flag governs accessibility, touches and the context value, so a closed panel changes in
  // all three at once. Position and opacity follow the shared values instead and may still be
  // animating.
  const open = activeSidebar === side;
  // The width below uses the longer window side, so turning the device does not resize the panel:
  // 844 by 390 gives about 295 either way.
  const motion = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ translateX: offset.get() }] }));
  return (
    <View
      aria-hidden={!open}
      style={[styles.place, { [side]: 0, width: 0.35 * Math.max(window.width, window.height) }, !open && styles.closed]}
    >
      <Animated.View style={[styles.panel, styles[side], motion]}>
        <PanelOpenContext value={open}>{children}</PanelOpenContext>
        <Pressable
          role="button"
          aria-label="Cerrar panel"
          hitSlop={8}
          onPress={toCenter}
          style={side === "left" ? styles.closeLeft : styles.closeRight}
        >
          <Ionicons name="close" size={30} color={colors.white} />
        </Pressable>
      </Animated.View>
    </View>
  );
}

/**
 * `place` stays still and clips while the panel inside it moves. On the right, content starts at
 * 40, just where the close icon ends: 10 from the top plus its size of 30.
 */
const styles = StyleSheet.create({
  place: { position: "absolute", top: 0, bottom: 0, overflow: "hidden" },
  closed: { pointerEvents: "none" },
  panel: { flex: 1, overflow: "hidden", backgroundColor: colors.raised },
  left: { borderTopRightRadius: 20, borderBottomRightRadius: 20 },
  right: { borderTopLeftRadius: 20, borderBottomLeftRadius: 20 },
  fill: { flex: 1 },
  rightSpacing: { padding: 25, paddingTop: 40 },
  closeLeft: { position: "absolute", top: 5, right: 5, borderRadius: 15, backgroundColor: colors.raised },
  closeRight: { position: "absolute", top: 10, left: 10 },
});
