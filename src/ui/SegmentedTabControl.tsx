/*
 * Shows a row of equal tabs with a pill that slides behind the active one. The selection belongs
 * to the caller: a press reports an id, and the pill moves once `activeTab` comes back changed.
 * Two shared values place the pill, one for the measured track width and one for the position
 * counted in tabs, so a new width moves it at once while a new tab is animated.
 */
import { useEffect } from "react";
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { haptic } from "@/platform/haptics";
import { colors } from "./theme/colors";
import { fonts } from "./theme/fonts";
import { MEASURED } from "./theme/text";

const LOOKS = {
  dark: {
    bar: "rgba(255,255,255,0.06)",
    pill: "rgba(255,255,255,0.14)",
    on: colors.white,
    off: "rgba(255,255,255,0.4)",
  },
  accent: { bar: "rgba(255,255,255,0.06)", pill: "#00eace", on: colors.black, off: "rgba(255,255,255,0.7)" },
  light: { bar: "#F2F2F7", pill: colors.white, on: colors.black, off: "#999" },
};

type Props<Id extends string> = {
  tabs: readonly { id: Id; name: string }[];
  activeTab: Id;
  onChange: (id: Id) => void;
  look?: keyof typeof LOOKS;
  style?: StyleProp<ViewStyle>;
};

export function SegmentedTabControl<Id extends string>({ tabs, activeTab, onChange, look = "dark", style }: Props<Id>) {
  const { bar, pill, on, off } = LOOKS[look];
  // This is -1 when no tab has the active id. The pill then starts at the first tab, or stays
  // where it was, and no name is highlighted.
  const activeIndex = tabs.findIndex((tab) => tab.id === activeTab);
  const segmentCount = tabs.length;
  const trackWidth = useSharedValue(0);
  const place = useSharedValue(Math.max(0, activeIndex));

  useEffect(() => {
    if (activeIndex >= 0) place.set(withTiming(activeIndex, { duration: 250 }));
  }, [activeIndex, place]);

  // With a track of 300 and three tabs the pill is 100 wide; halfway between the first two,
  // `place` is 0.5 and it stands at 50. Until the track is measured the width is 0 and the pill is
  // hidden.
  const slide = useAnimatedStyle(() => {
    const width = trackWidth.get() / segmentCount;
    return { width, opacity: width > 0 ? 1 : 0, transform: [{ translateX: width * place.get() }] };
  });

  // A press on the active tab gives neither haptic nor callback, so `onChange` always means a
  // different tab.
  const choose = (id: Id) => {
    if (id === activeTab) return;
    haptic("light");
    onChange(id);
  };

  // The width is measured on the inner track, inside the bar's padding, because the tabs share
  // that room. The pill comes before them so that it is painted beneath the names.
  return (
    <View style={[styles.bar, { backgroundColor: bar }, style]}>
      <View role="tablist" style={styles.track} onLayout={(event) => trackWidth.set(event.nativeEvent.layout.width)}>
        <Animated.View style={[styles.pill, { backgroundColor: pill }, slide]} />
        {tabs.map(({ id, name }) => {
          const selected = id === activeTab;
          return (
            <Pressable
              key={id}
              role="tab"
              aria-label={name}
              aria-selected={selected}
              onPress={() => choose(id)}
              style={styles.segment}
            >
              <Text
                numberOfLines={1}
                adjustsFontSizeToFit
                maxFontSizeMultiplier={MEASURED}
                style={[styles.name, selected && styles.selected, { color: selected ? on : off }]}
              >
                {name}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 44, padding: 3, borderRadius: 14 },
  track: { flex: 1, flexDirection: "row" },
  pill: { position: "absolute", top: 0, bottom: 0, borderRadius: 11, boxShadow: "0 1px 3px rgba(0,0,0,0.12)" },
  segment: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 6 },
  name: { fontFamily: fonts.light, fontSize: 14 },
  selected: { fontFamily: fonts.bold },
});
