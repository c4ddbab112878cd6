/*
 * Lays out the tab area: status bar, app header and the bottom tabs below it. The current path and
 * segments decide whether the header is wanted, and `useHeaderPresence` turns that wish into an
 * animated mount or unmount. The path and the session together choose between the light and the
 * dark look, which shell, status bar and header share.
 */
import { useIsFocused } from "expo-router";
import { StatusBar } from "expo-status-bar";
import { useLayoutEffect, useState } from "react";
import { LayoutAnimation, StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { SafeAreaView } from "react-native-safe-area-context";
import { useDailyChallengeAutoShow } from "@/features/gamification/daily/useDailyChallengeAutoShow";
import { useUser } from "@/session/UserContext";
import { AndroidCustomTabLayout } from "./BottomTabs";
import { isProfilePath, wantsHeader } from "./headerRules";
import { TabHeader } from "./TabHeader";
import { useTabLocation } from "./useTabLocation";

/** Follows `wanted` one step late, so that the layout animation is armed before the tab area moves. */
function useHeaderPresence(wanted: boolean) {
  // Starts out equal to `wanted`, with the progress at 1, so the first render shows the final
  // state without an animation.
  const [shown, setShown] = useState(wanted);
  const progress = useSharedValue(1);

  // Setting `shown` runs this effect again, and the early return ends it there. Coming in, the
  // progress goes from 0 to 1 in 110 ms. Going out, it is left at 1, as the header is simply
  // unmounted.
  useLayoutEffect(() => {
    if (shown === wanted) return;
    LayoutAnimation.configureNext(LayoutAnimation.create(120, "easeInEaseOut", "opacity"));
    setShown(wanted);
    progress.set(wanted ? 0 : 1);
    if (wanted) progress.set(withTiming(1, { duration: 110, easing: Easing.out(Easing.quad) }));
  }, [shown, wanted, progress]);

  // The header slides down by 3 while it fades in: the offset is -3 at progress 0 and 0 at
  // progress 1.
  const style = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: -3 * (1 - progress.get()) }],
  }));
  return { shown, style };
}

export function TabLayout() {
  const { offlineMode, userIsLogged } = useUser();
  const { path, segments } = useTabLocation();
  // The status bar style is set only while the tabs are focused, so it does not compete with that
  // of a screen on top.
  const focused = useIsFocused();
  const header = useHeaderPresence(wantsHeader(path, segments));
  const isProfileRoute = isProfilePath(path);
  // A signed-out user sees the profile tab in the dark look.
  const light = isProfileRoute && userIsLogged;
  useDailyChallengeAutoShow();

  return (
    <View style={[styles.shell, light && styles.light]}>
      {focused && <StatusBar style={light ? "dark" : "light"} />}
      {header.shown && (
        <Animated.View style={header.style}>
          <SafeAreaView edges={["top"]}>
            <TabHeader theme={light ? "light" : "dark"} isProfileRoute={isProfileRoute} />
          </SafeAreaView>
        </Animated.View>
      )}
      <AndroidCustomTabLayout offlineMode={offlineMode} />
    </View>
  );
}

const styles = StyleSheet.create({
  shell: { flex: 1, backgroundColor: "black" },
  light: { backgroundColor: "white" },
});
