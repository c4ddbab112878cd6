/*
 * A sideways-scrolling row of small medal cards under a heading that counts the medals the user
 * holds. The caller supplies both the medals and the test for locked ones, so nothing is loaded or
 * decided here.
 */
import { ScrollView, StyleSheet, Text, View } from "react-native";
import type { MedalItem } from "@/backend/user/profileRecords";
import { withAlpha } from "@/lib/colors";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { MedalCard } from "../medals/MedalCard";

type Props = { medals: readonly MedalItem[]; isLocked: (medal: MedalItem) => boolean };

export function MedalStrip({ medals, isLocked }: Props) {
  // Without medals the heading goes too, rather than counting 0 over an empty row.
  if (medals.length === 0) return null;
  // Counts claimed medals only, while locked and new ones still get a card: one claimed of three
  // gives three cards and a 1 in the badge.
  const owned = medals.filter((medal) => medal.haveMedal).length;
  return (
    <View style={styles.strip}>
      <View accessible role="heading" aria-label={`Tus medallas: ${owned}`} style={styles.heading}>
        <Text style={textStyles.strong}>Tus medallas</Text>
        <View style={styles.badge}>
          <Text style={styles.count}>{owned}</Text>
        </View>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.medals}>
        {medals.map((medal) => (
          <MedalCard key={medal.id} medal={medal} isBlur={isLocked(medal)} version="small" />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 4, marginBottom: 10 },
  heading: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 20 },
  badge: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, backgroundColor: withAlpha(colors.mint, 0.14) },
  count: { fontFamily: fonts.bold, fontSize: 12, color: colors.mint },
  medals: { paddingHorizontal: 12 },
});
