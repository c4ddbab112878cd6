/*
 * Shows the user's own rank, name, house and score in a card set apart from the leaderboard's
 * list. It shares `Entrant` and the entry styles with that list's look, and adds the blue accents
 * and the house chip. Without an entry it renders nothing.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { LeaderboardEntry } from "@/backend/gamification/leaderboards";
import { withAlpha } from "@/lib/colors";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { Entrant } from "./Entrant";
import { entryStyles } from "./entryStyles";
import { USER_BORDER } from "./leaderboardColors";
import { formatScore } from "./standings";

type Props = { userData: LeaderboardEntry | null; houseName: string };

/** Where a user outside the list stands. */
export function CurrentUserCard({ userData, houseName }: Props) {
  // Read before the early return, because hooks must run on each render.
  const { bottom } = useSafeAreaInsets();
  if (!userData) return null;
  const { user, score, lastPosition } = userData;
  // `accessible` joins the texts into one element for screen readers. The margin is the larger of
  // the inset and 12 points: an inset of 34 stays 34, and 0 becomes 12. A position of 137 is shown
  // as it is, while null, 0 or a negative one becomes ">100". An empty house name leaves the chip
  // out.
  return (
    <View accessible role="status" style={[styles.card, { marginBottom: Math.max(bottom, 12) }]}>
      <Text style={[entryStyles.caption, styles.blue]}>TU POSICION</Text>
      <View style={entryStyles.line}>
        <View style={entryStyles.rankBadge}>
          <Text style={[entryStyles.rank, styles.blue]}>
            {lastPosition && lastPosition > 0 ? lastPosition : ">100"}
          </Text>
        </View>
        <Entrant user={user}>
          {!!houseName && (
            <View style={styles.house}>
              <Ionicons name="shield" size={10} color={colors.sky} />
              <Text style={[styles.houseName, styles.blue]}>{houseName}</Text>
            </View>
          )}
        </Entrant>
        <Text style={entryStyles.score}>{formatScore(score)}</Text>
      </View>
    </View>
  );
}

/**
 * The chip sits in a column that would stretch it to full width; `alignSelf` keeps it as wide as
 * its content.
 */
const styles = StyleSheet.create({
  card: {
    gap: 8,
    marginTop: 8,
    marginHorizontal: 16,
    padding: 12,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: USER_BORDER,
    backgroundColor: "#071426",
  },
  blue: { color: colors.sky },
  house: {
    flexDirection: "row",
    alignSelf: "flex-start",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: withAlpha(colors.sky, 0.12),
  },
  houseName: { fontFamily: fonts.medium, fontSize: 11 },
});
