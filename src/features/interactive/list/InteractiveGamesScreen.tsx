import { FlatList, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CATALOGUE_FAILURE, fetchInteractiveProducts, type GameCard } from "@/backend/games/gameCatalogue";
import { getMiniGameErrorMessage } from "@/backend/games/gameErrors";
import { warn } from "@/lib/log";
import { useHardwareBack } from "@/navigation/useHardwareBack";
import { useNavigate } from "@/navigation/useNavigate";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { useRequest } from "@/ui/useRequest";
import { openGame } from "../gameRoutes";
import { NoticePage, WaitingPage } from "../NoticePage";
import { ComicGameCard } from "./ComicGameCard";
import { COMIC, comicStyles } from "./comicLook";
import { Starburst } from "./comicShapes";
import { ListHeader } from "./ListHeader";

async function loadGames() {
  try {
    return await fetchInteractiveProducts();
  } catch (error) {
    warn("[InteractiveGamesScreen] fetchInteractiveProducts failed", { error });
    throw error;
  }
}

export function InteractiveGamesScreen() {
  const { outcome, retry } = useRequest(loadGames);
  if (outcome.status === "loading") return <WaitingPage label="Cargando aprendizaje interactivo" />;
  if (outcome.status === "loaded") return <GamesList games={outcome.value} />;
  return (
    <NoticePage
      title="No se pudo cargar"
      text={getMiniGameErrorMessage(outcome.error, CATALOGUE_FAILURE)}
      action={{ label: "Reintentar", onPress: retry }}
    />
  );
}

function GamesList({ games }: { games: GameCard[] }) {
  const navigate = useNavigate();
  const { top, bottom } = useSafeAreaInsets();
  const session = useUser();
  useHardwareBack();

  return (
    <FlatList
      data={games}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <ComicGameCard game={item} position={index} onPress={() => openGame(item.id, session, navigate)} />
      )}
      initialNumToRender={3}
      windowSize={5}
      ListHeaderComponent={ListHeader}
      ListEmptyComponent={NoGames}
      ListFooterComponent={ComingSoon}
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      contentContainerStyle={[styles.content, { paddingTop: top + 22, paddingBottom: bottom + 34 }]}
    />
  );
}

function NoGames() {
  return (
    <View style={styles.empty}>
      <Starburst size={92} color={COMIC.yellow}>
        <Text style={[comicStyles.shout, styles.puzzled]}>?!</Text>
      </Starburst>
      <Text style={[comicStyles.shout, styles.emptyTitle]}>Contenido en preparación</Text>
      <Text style={styles.emptyText}>Nuevos juegos interactivos disponibles pronto</Text>
    </View>
  );
}

function ComingSoon() {
  return (
    <View style={[comicStyles.sticker, styles.comingSoon]}>
      <Text style={comicStyles.stickerText}>MÁS CONTENIDO PRÓXIMAMENTE</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COMIC.page },
  content: { gap: 22, paddingHorizontal: 18 },
  empty: { alignItems: "center", gap: 8, paddingVertical: 28 },
  puzzled: { fontSize: 36 },
  emptyTitle: { marginTop: 8, fontSize: 26, color: colors.white },
  emptyText: { fontSize: 15, textAlign: "center", color: colors.textMuted },
  comingSoon: { alignSelf: "center", marginTop: 6, transform: [{ rotate: "-2deg" }] },
});
