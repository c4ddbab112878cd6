/*
 * Loads the monthly and the historical ranking together and shows the one whose tab is active,
 * with the medals, tabs and podium scrolling along with the list. The first three entries go to
 * the podium and the rest become rows. The user's own row is marked, and a user whom the ranking
 * does not hold gets a card below the list instead. A scroll position shared with the header is
 * updated as the list moves.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated, { useAnimatedScrollHandler, useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { loadRankings, type Rankings } from "@/backend/gamification/leaderboards";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { Skeleton } from "@/ui/loading/Skeleton";
import { SegmentedTabControl } from "@/ui/SegmentedTabControl";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useRequest } from "@/ui/useRequest";
import { useClock } from "../clock";
import { useMedals } from "../medals/useMedals";
import { CurrentUserCard } from "./CurrentUserCard";
import { entryStyles } from "./entryStyles";
import { HEADER_HEIGHT, LeaderboardHeader } from "./LeaderboardHeader";
import { LeaderboardPodium } from "./LeaderboardPodium";
import { MedalStrip } from "./MedalStrip";
import { getCurrentMonthName } from "./standings";
import { UserLeaderboard } from "./UserLeaderboard";

/**
 * The ids are the keys of Rankings, since the active one indexes the loaded value.
 */
const TABS = [
  { id: "Monthly", name: "Mes actual" },
  { id: "Historical", name: "Historico" },
] as const;
const PODIUM_PLACES = 3;
const SKELETON_HEIGHTS = [200, 44, 64, 64, 64, 64, 64];

export function LeaderboardScreen() {
  const { email, user } = useUser();
  const { house } = user.data;
  const month = useClock(getCurrentMonthName);
  const { outcome: rankings, retry } = useRequest(() => loadRankings(new Date()), month);
  const { medals, isLocked } = useMedals();
  const [tab, setTab] = useState<keyof Rankings>("Monthly");
  const { bottom } = useSafeAreaInsets();
  const scrolled = useSharedValue(0);
  // Runs on the UI thread and writes to a shared value, so scrolling does not render the screen
  // again.
  const followScroll = useAnimatedScrollHandler((event) => scrolled.set(event.contentOffset.y));

  // The hooks stand above this return, because React needs the same ones in the same order on each
  // render.
  if (rankings.status !== "loaded") return <LoadingRankings />;
  const { data, userData } = rankings.value[tab];
  // Entries are matched to the user by email. Without data this is undefined, so the card below
  // also checks data, or it would show beside the load failure.
  const isListed = data?.some(({ userID }) => userID === email);

  // Row index 0 is the fourth entry, hence the added 3: of five entries, two reach the list as
  // positions 3 and 4 and read 4 and 5. With one to three entries the list is empty though nothing
  // failed, so the failure notice depends on missing data and not on an empty list.
  return (
    <View style={styles.screen}>
      <LeaderboardHeader
        subtitle={tab === "Monthly" ? `Ranking de ${month}` : "Ranking mundial historico"}
        scrolled={scrolled}
      />
      <Animated.FlatList
        data={data?.slice(PODIUM_PLACES)}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <UserLeaderboard position={index + PODIUM_PLACES} item={item} isSelf={item.userID === email} />
        )}
        ListHeaderComponent={
          <View style={styles.head}>
            <MedalStrip medals={medals} isLocked={isLocked} />
            <SegmentedTabControl tabs={TABS} activeTab={tab} onChange={setTab} style={styles.tabs} />
            {data && (
              <>
                <LeaderboardPodium data={data.slice(0, PODIUM_PLACES)} />
                {data.length > PODIUM_PLACES && (
                  <Text style={[entryStyles.caption, styles.caption]}>Clasificacion general</Text>
                )}
                {data.length === 0 && <Text style={styles.empty}>Aún no hay posiciones que mostrar.</Text>}
              </>
            )}
          </View>
        }
        ListEmptyComponent={
          data ? null : <LoadFailure inList message="No pudimos cargar la clasificación." onRetry={retry} />
        }
        initialNumToRender={15}
        windowSize={7}
        onScroll={followScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + 8 }}
      />
      {data && !isListed && (
        <CurrentUserCard userData={userData} houseName={house.value ? (house.value.name ?? "") : ""} />
      )}
    </View>
  );
}

/**
 * The blocks never change order, so the index can serve as key.
 */
function LoadingRankings() {
  return (
    <View accessible role="progressbar" aria-label="Cargando la clasificación" style={[styles.screen, styles.loading]}>
      {SKELETON_HEIGHTS.map((height, index) => (
        <Skeleton key={index} height={height} radius={16} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, width: "100%", maxWidth: 640, alignSelf: "center", overflow: "hidden" },
  loading: { gap: 12, padding: 16 },
  head: { paddingTop: HEADER_HEIGHT },
  tabs: { marginHorizontal: 16 },
  caption: { marginTop: 24, marginBottom: 12, marginHorizontal: 20, textTransform: "uppercase" },
  empty: { ...textStyles.body, marginTop: 24, marginHorizontal: 20, color: colors.textMuted },
});
