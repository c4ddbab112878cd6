import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import Animated, { useAnimatedStyle, useReducedMotion } from "react-native-reanimated";
import { fetchInteractiveProducts, type GameCard } from "@/backend/games/gameCatalogue";
import { useNavigate } from "@/navigation/useNavigate";
import { useRetryOnReturn } from "@/navigation/useOnReturn";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useRequest } from "@/ui/useRequest";
import { openGame } from "../gameRoutes";
import { SIDE_MARGIN } from "./deckGeometry";
import { GameDeck } from "./GameDeck";
import { GameHeroCard } from "./GameHeroCard";
import { useEntrance } from "./motion";
import { NewBadge } from "./NewBadge";

// The home screen draws this at start-up, so nothing in this folder may import the player or a chapter.

const DECK_SIZE = 8;

/** A deck of the most liked games. With fewer than two, or while they cannot be read, a single card. */
export function InteractiveLearningCTA({ lowPowerMode = false }: { lowPowerMode?: boolean }) {
  const navigate = useNavigate();
  const session = useUser();
  const motionDisabled = useReducedMotion() || lowPowerMode;
  const { outcome, retry } = useRequest(() => fetchInteractiveProducts(DECK_SIZE));
  useRetryOnReturn(outcome.status === "failed", retry);
  const games = outcome.status === "loaded" ? outcome.value : [];
  const play = (game: GameCard | undefined) => openGame(game?.id, session, navigate);

  return (
    <View style={styles.section}>
      {games.length < 2 ? (
        <GameHeroCard
          game={games[0] ?? null}
          motionDisabled={motionDisabled}
          lowPowerMode={lowPowerMode}
          onPress={() => play(games[0])}
        />
      ) : (
        <>
          <SectionHeader pulsing={!motionDisabled} />
          <GameDeck games={games} lowPowerMode={lowPowerMode} onPress={play} />
        </>
      )}
    </View>
  );
}

function SectionHeader({ pulsing }: { pulsing: boolean }) {
  const enter = useEntrance(600);
  const entrance = useAnimatedStyle(() => ({
    opacity: enter.get(),
    transform: [{ translateY: -8 * (1 - enter.get()) }],
  }));
  return (
    <Animated.View style={[styles.header, entrance]}>
      <Ionicons name="game-controller" size={20} color={colors.mint} />
      <Text role="heading" numberOfLines={1} adjustsFontSizeToFit style={[textStyles.heading, styles.title]}>
        Aprendizaje interactivo
      </Text>
      <NewBadge pulsing={pulsing} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 12, paddingBottom: 24 },
  header: { flexDirection: "row", alignItems: "center", gap: 8, marginHorizontal: SIDE_MARGIN, marginBottom: 14 },
  title: { flex: 1, fontSize: 18 },
});
