/*
 * Draws a gradient artwork tile with an icon, then a title and an optional subtitle, all centred,
 * from its props alone.
 */
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import { textStyles } from "@/ui/theme/text";
import { Icon, type IconName } from "../../Icon";
import { aiColors } from "../../look";
import { glowAt } from "../studioLook";

/**
 * An undefined or empty subtitle renders nothing, so the column's gap adds no blank row under the
 * title. The title is cut after three lines, while the subtitle has no line limit.
 */
export function PlayerHeading({ icon, title, subtitle }: { icon: IconName; title: string; subtitle?: string }) {
  return (
    <View style={styles.heading}>
      <LinearGradient colors={[glowAt(0.24), glowAt(0.05)]} style={styles.artwork}>
        <Icon name={icon} size={52} color={aiColors.glow} />
      </LinearGradient>
      <Text role="heading" numberOfLines={3} style={[textStyles.heading, styles.centred]}>
        {title}
      </Text>
      {subtitle ? <Text style={[textStyles.caption, styles.centred, styles.subtitle]}>{subtitle}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { alignItems: "center", gap: 6 },
  artwork: {
    width: 104,
    height: 104,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: 10,
    borderRadius: 28,
  },
  centred: { textAlign: "center" },
  subtitle: { fontSize: 13 },
});
