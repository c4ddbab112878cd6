/*
 * Builds the bottom tab bar with its five tabs. Three of them share the glyph helper's options,
 * the AI tab draws its own mark, and the profile tab combines the helper with the offline rule.
 * Offline, the buttons for home, AI and profile disappear, while categories and downloads stay.
 * Pressing categories or profile also adjusts the navigation state through the container ref.
 */
import { useIsFocused, useNavigationContainerRef } from "expo-router";
import { Tabs } from "expo-router/js-tabs";
import type { ComponentProps } from "react";
import { type ColorValue, StyleSheet } from "react-native";
import { forgetSender, restoreCategoriesGrid } from "@/navigation/stacks";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { fonts } from "@/ui/theme/fonts";
import { IconAI } from "./IconAI";
import { TabGlyph } from "./TabGlyph";

/**
 * Gives a tab its title, the same text for screen readers, and an icon.
 */
function glyphTab(title: string, glyph: ComponentProps<typeof TabGlyph>["name"]) {
  return {
    title,
    tabBarAccessibilityLabel: title,
    // The navigator passes the colour, which is white for the active tab and grey for the others.
    tabBarIcon: ({ color, size }: { color: ColorValue; size: number }) => (
      <TabGlyph name={glyph} color={color} size={size} />
    ),
  };
}

export function AndroidCustomTabLayout({ offlineMode }: { offlineMode: boolean }) {
  // This is the focus of the screen that holds the tabs, not of the AI tab. It turns true again
  // when the user comes back from a screen outside them, and that makes the AI mark turn.
  const shellFocused = useIsFocused();
  const container = useNavigationContainerRef();
  // The route stays, so that losing the network does not move the user; only its button goes.
  const needsNetwork = offlineMode ? { href: null } : {};

  return (
    <Tabs
      // Signing in from another screen must go back to that screen, not to the first tab.
      backBehavior="history"
      screenOptions={{
        headerShown: false,
        tabBarHideOnKeyboard: true,
        tabBarActiveTintColor: "white",
        tabBarInactiveTintColor: "grey",
        tabBarLabelPosition: "below-icon",
        // Each label has a fifth of the screen.
        tabBarAllowFontScaling: false,
        tabBarStyle: styles.bar,
        tabBarLabelStyle: styles.label,
      }}
    >
      <Tabs.Screen name="index" options={{ ...glyphTab("Inicio", "home"), ...needsNetwork }} />
      <Tabs.Screen
        name="categories"
        options={glyphTab("Explorar", "view-grid")}
        listeners={{ tabPress: () => restoreCategoriesGrid(container) }}
      />
      <Tabs.Screen
        name="ai"
        options={{
          title: "AI",
          tabBarAccessibilityLabel: "AI",
          // The mark stands without a text label, so its name reaches screen readers through the
          // accessibility label.
          tabBarLabel: () => null,
          // Ignores the navigator's tint and size, so the mark looks the same whether or not its
          // tab is active.
          tabBarIcon: () => <IconAI size={40} color="white" turn={shellFocused} />,
          ...needsNetwork,
        }}
      />
      <Tabs.Screen name="downloads" options={glyphTab("Guardado", "arrow-down-circle")} />
      <Tabs.Screen
        name="(profile)"
        options={{ ...glyphTab("Perfil", "account"), ...needsNetwork }}
        listeners={{ tabPress: () => forgetSender(container) }}
      />
    </Tabs>
  );
}

/**
 * Being absolute, the bar lies over the screens and takes no room from them, so content has to
 * leave `TAB_BAR_HEIGHT` free at its end.
 */
const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    height: TAB_BAR_HEIGHT,
    backgroundColor: "rgba(0, 0, 0, 0.9)",
    borderTopWidth: 0,
    elevation: 0,
  },
  label: { fontFamily: fonts.medium, fontSize: 12 },
});
