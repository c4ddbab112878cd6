/*
 * The standings' leaders are drawn here as a podium of three equal columns, second place on the
 * left, the winner in the middle and third place on the right. The entries must come already
 * ranked, because an entry's index alone decides its column, colours and number. The winner is set
 * apart by a larger avatar, a glow, bigger type and a lift above the base line.
 */
import { StyleSheet, Text, View } from "react-native";
import type { LeaderboardEntry } from "@/backend/gamification/leaderboards";
import { Avatar } from "@/ui/Avatar";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { RANK_BG, RANK_COLORS } from "./leaderboardColors";
import { firstWord, formatScore, getInitials } from "./standings";

/**
 * Indexes into the data, not ranks from 1. With two entries the columns hold data[1], data[0] and
 * nothing.
 */
const LEFT_TO_RIGHT = [1, 0, 2] as const;

/** The first three entries. A missing place leaves its column empty, so that the winner stays in the middle. */
export function LeaderboardPodium({ data }: { data: readonly LeaderboardEntry[] }) {
  if (data.length === 0) return null;
  return (
    <View role="group" aria-label="Podio" style={styles.podium}>
      {LEFT_TO_RIGHT.map((rank) => (
        <View key={rank} style={styles.place}>
          {data[rank] && <PodiumColumn item={data[rank]} rank={rank} />}
        </View>
      ))}
    </View>
  );
}

function PodiumColumn({ item: { user, house, score }, rank }: { item: LeaderboardEntry; rank: 0 | 1 | 2 }) {
  // Ranks count from 0 here, so index 0 is the winner and its badge reads 1.
  const first = rank === 0;
  const color = RANK_COLORS[rank];
  return (
    <View accessible style={[styles.column, first && styles.raised, !house && styles.houseless]}>
      <View style={[styles.badge, { backgroundColor: RANK_BG[rank] }]}>
        <Text style={[styles.number, { color }]}>{rank + 1}</Text>
      </View>
      <View style={[styles.ring, { borderColor: color }, first && styles.glow]}>
        <Avatar size={first ? 72 : 56} initials={getInitials(user?.first_name, user?.last_name)} />
      </View>
      <Text numberOfLines={1} style={[textStyles.label, first && styles.winner]}>
        {firstWord(user?.first_name) || "---"}
      </Text>
      {house && (
        <Text numberOfLines={1} style={textStyles.caption}>
          {house.name}
        </Text>
      )}
      <Text style={[textStyles.label, first && styles.winner, { color }]}>{formatScore(score)}</Text>
    </View>
  );
}

/**
 * The row aligns its columns at the bottom, so the winner's 16 of bottom margin shows as a step
 * up.
 */
const styles = StyleSheet.create({
  podium: { flexDirection: "row", alignItems: "flex-end", gap: 8, paddingHorizontal: 16, paddingTop: 22 },
  place: { flex: 1 },
  column: { alignItems: "center", gap: 3 },
  raised: { marginBottom: 16 },
  // Makes up for the missing line, or a lower place could stand taller.
  houseless: { paddingBottom: 18 },
  badge: { width: 26, height: 26, alignItems: "center", justifyContent: "center", borderRadius: 13 },
  number: { fontFamily: fonts.bold, fontSize: 13 },
  ring: { marginVertical: 5, padding: 2, borderWidth: 2, borderRadius: 40, backgroundColor: colors.black },
  glow: { boxShadow: "0 0 22px rgba(255,215,0,0.45)" },
  winner: { fontFamily: fonts.bold, fontSize: 17 },
});
