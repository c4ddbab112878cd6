/*
 * Renders one line of the standings below the podium: rank, entrant with house, movement since the
 * last ranking, and score. The position is raised by one both for the badge and for the comparison
 * with the last position. The user's own line gets a blue border and gradient, and does not dim
 * when pressed.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { LinearGradient } from "expo-linear-gradient";
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { LeaderboardEntry } from "@/backend/gamification/leaderboards";
import { withAlpha } from "@/lib/colors";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { Entrant } from "./Entrant";
import { entryStyles } from "./entryStyles";
import { ACCENT_GREEN, ACCENT_RED, USER_BORDER, USER_HIGHLIGHT_GRADIENT } from "./leaderboardColors";
import { formatScore, positionChange } from "./standings";

/** `position` counts from 0. */
type Props = { position: number; item: LeaderboardEntry; isSelf: boolean };

export function UserLeaderboard({ position, item, isSelf }: Props) {
  const { user, house, score, lastPosition } = item;
  // A smaller rank is better, so a negative change is a climb. Position 4 is rank 5: a last
  // position of 8 gives -3, shown as up 3, and 2 gives 3, shown as down 3. No last position gives
  // 0, which hides the marker.
  const change = positionChange(position + 1, lastPosition);
  return (
    <Pressable
      role="listitem"
      tabIndex={-1}
      style={({ pressed }) => [entryStyles.line, styles.row, isSelf ? styles.own : pressed && styles.pressed]}
    >
      {isSelf && (
        <LinearGradient
          colors={USER_HIGHLIGHT_GRADIENT}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.highlight}
        />
      )}
      <View style={entryStyles.rankBadge}>
        <Text style={entryStyles.rank}>{position + 1}</Text>
      </View>
      <Entrant user={user}>
        <Text numberOfLines={1} style={textStyles.caption}>
          {house?.name ?? "-"}
        </Text>
      </Entrant>
      {change !== 0 && <Movement up={change < 0} places={Math.abs(change)} />}
      <Text style={entryStyles.score}>{formatScore(score)}</Text>
    </Pressable>
  );
}

/**
 * Expects a distance without sign, as the direction is told by caret, colour and label.
 */
function Movement({ up, places }: { up: boolean; places: number }) {
  const color = up ? ACCENT_GREEN : ACCENT_RED;
  return (
    <View
      role="img"
      aria-label={`${up ? "Subió" : "Bajó"} ${places}`}
      style={[styles.movement, { backgroundColor: withAlpha(color, 0.14) }]}
    >
      <Ionicons name={up ? "caret-up" : "caret-down"} size={11} color={color} />
      <Text style={[styles.places, { color }]}>{places}</Text>
    </View>
  );
}

/**
 * The highlight's radius of 15 is the row's 16 less its border of 1, so that the corners follow
 * the border's inner edge.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: "transparent",
    backgroundColor: colors.surface,
  },
  own: { borderColor: USER_BORDER },
  highlight: { position: "absolute", inset: 0, borderRadius: 15 },
  pressed: { opacity: 0.7 },
  movement: {
    flexDirection: "row",
    alignItems: "center",
    gap: 2,
    paddingHorizontal: 7,
    paddingVertical: 3,
    borderRadius: 10,
  },
  places: { fontFamily: fonts.bold, fontSize: 11 },
});
