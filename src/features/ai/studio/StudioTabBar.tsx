/*
 * Draws one pressable tab for each entry of TAB_ORDER, with its label and icon looked up in TABS.
 * The bar is controlled: a press only reports the tab through onTabChange, and the highlight moves
 * when the parent passes a new activeTab.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { MEASURED } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiCard, aiColors } from "../look";
import type { StudioTab } from "./state/TalyxStudioContext";
import { TAB_ORDER, TABS } from "./tabs";

export function StudioTabBar({
  activeTab,
  onTabChange,
}: {
  activeTab: StudioTab;
  onTabChange: (tab: StudioTab) => void;
}) {
  return (
    <View role="tablist" style={styles.bar}>
      {TAB_ORDER.map((tab) => {
        const { label, icon } = TABS[tab];
        // Drives the colours, the bold label and aria-selected together, so what is seen and what
        // is announced agree.
        const isActive = tab === activeTab;
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-label={label}
            aria-selected={isActive}
            onPress={() => onTabChange(tab)}
            style={[styles.tab, isActive && styles.activeTab]}
          >
            <Icon name={icon} size={16} color={isActive ? colors.black : colors.textMuted} />
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              maxFontSizeMultiplier={MEASURED}
              style={[styles.label, isActive && styles.activeLabel]}
            >
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * Tabs share the width equally. The label must be able to shrink within its tab, so that a long
 * word is scaled down to one line rather than pushed past the edge.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", gap: 8 },
  tab: {
    ...aiCard,
    flex: 1,
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 5,
    borderRadius: 12,
  },
  activeTab: { borderColor: aiColors.accent, backgroundColor: aiColors.accent },
  label: { flexShrink: 1, fontFamily: fonts.medium, fontSize: 13, color: colors.textMuted },
  activeLabel: { fontFamily: fonts.bold, color: colors.black },
});
