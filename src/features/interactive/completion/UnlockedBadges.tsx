import { StyleSheet, Text, View } from "react-native";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { type Badge, badgesOf } from "../run/badges";

export function UnlockedBadges({ unlockedBadgeIds }: { unlockedBadgeIds: string[] }) {
  const badges = badgesOf(unlockedBadgeIds);
  if (badges.length === 0) return null;
  return (
    <View style={gameStyles.optionStack}>
      <Text style={styles.title}>Insignias Desbloqueadas</Text>
      <View style={gameStyles.optionWrap}>
        {badges.map((badge, index) => (
          <CompletionBadgeItem key={index} badge={badge} />
        ))}
      </View>
    </View>
  );
}

function CompletionBadgeItem({ badge }: { badge: Badge }) {
  return (
    <View style={styles.item}>
      <View style={[styles.disc, { backgroundColor: badge.bgColor }]}>
        <Text style={[styles.star, { color: badge.color }]}>★</Text>
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {badge.name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 15, fontWeight: "800", textAlign: "center", color: MINI_COLORS.ink },
  item: { width: 68, alignItems: "center", gap: 4 },
  disc: { width: 46, height: 46, alignItems: "center", justifyContent: "center", borderRadius: 23 },
  star: { fontSize: 24, lineHeight: 30 },
  name: { maxWidth: 68, fontSize: 10, fontWeight: "600", textAlign: "center", color: "#4B5563" },
});
