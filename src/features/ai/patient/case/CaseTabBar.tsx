import { Pressable, StyleSheet, Text, View } from "react-native";
import { haptic } from "@/platform/haptics";
import { colors } from "@/ui/theme/colors";
import { MEASURED, textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiColors } from "../../look";
import { CountBadge } from "../CountBadge";
import { patientStyles } from "../look";

const CASE_TABS = [
  { key: "chat", icon: "chat-processing-outline", label: "Consulta" },
  { key: "exams", icon: "flask-outline", label: "Estudios" },
  { key: "diagnosis", icon: "clipboard-check-outline", label: "Dx" },
] as const;

type CaseTab = (typeof CASE_TABS)[number]["key"];
type Props = { activeTab: CaseTab; onTabChange: (tab: CaseTab) => void; revealedCount: number };

export function CaseTabBar({ activeTab, onTabChange, revealedCount }: Props) {
  return (
    <View role="tablist" style={styles.bar}>
      {CASE_TABS.map(({ key, icon, label }) => {
        const isActive = key === activeTab;
        const color = isActive ? aiColors.accent : colors.textMuted;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isActive}
            onPress={() => {
              haptic("light");
              onTabChange(key);
            }}
            style={[styles.tab, isActive && styles.active]}
          >
            <Icon name={icon} size={17} color={color} />
            <Text maxFontSizeMultiplier={MEASURED} style={[textStyles.label, { color }]}>
              {label}
            </Text>
            {key === "exams" && revealedCount > 0 && <CountBadge count={revealedCount} />}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", marginHorizontal: 16 },
  tab: {
    ...patientStyles.row,
    flex: 1,
    justifyContent: "center",
    gap: 5,
    height: 44,
    borderBottomWidth: 2,
    borderBottomColor: aiColors.line,
  },
  active: { borderBottomColor: aiColors.accent },
});
