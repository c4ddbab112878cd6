import { useIsFocused } from "expo-router";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import type { GameCard } from "@/backend/games/gameCatalogue";
import { colors } from "@/ui/theme/colors";
import { type DeckGeometry, deckGeometry, placeCard, SIDE_MARGIN } from "./deckGeometry";
import { HeroCardFace, titleOf } from "./HeroCardFace";
import { useDeck } from "./useDeck";

type Props = { games: GameCard[]; lowPowerMode: boolean; onPress: (game: GameCard | undefined) => void };

export function GameDeck({ games, lowPowerMode, onPress }: Props) {
  const geometry = deckGeometry(useWindowDimensions().width);
  const focused = useIsFocused();
  const count = games.length;
  const playTop = (index: number) => onPress(games[index]);
  const { top, topSV, drag, gesture } = useDeck({
    count,
    geometry,
    advances: focused && !lowPowerMode,
    onTap: playTop,
  });

  return (
    <>
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <View
          accessible
          role="button"
          aria-label={`Jugar ${titleOf(games[top])}`}
          accessibilityActions={[{ name: "activate" }]}
          onAccessibilityAction={() => playTop(top)}
          style={[styles.stack, { height: geometry.height }]}
        >
          {games.map((game, index) => (
            <DeckCard key={game.id} {...{ game, index, count, topSV, drag, geometry }} />
          ))}
        </View>
      </GestureDetector>
      <View accessible aria-label={`Juego ${top + 1} de ${count}`} style={styles.dots}>
        {games.map(({ id }, index) => (
          <View key={id} style={[styles.dot, index === top && styles.bar]} />
        ))}
      </View>
    </>
  );
}

type CardProps = {
  game: GameCard;
  index: number;
  count: number;
  topSV: SharedValue<number>;
  drag: SharedValue<number>;
  geometry: DeckGeometry;
};

function DeckCard({ game, index, count, topSV, drag, geometry }: CardProps) {
  const placement = useAnimatedStyle(() => {
    const { zIndex, opacity, x, y, turn, scale } = placeCard(
      (index - topSV.get() + count) % count,
      drag.get(),
      geometry,
    );
    return { zIndex, opacity, transform: [{ translateX: x }, { translateY: y }, { rotate: `${turn}deg` }, { scale }] };
  });
  return (
    <Animated.View
      aria-hidden
      renderToHardwareTextureAndroid
      shouldRasterizeIOS
      style={[styles.card, { width: geometry.cardW, height: geometry.cardH }, placement]}
    >
      <HeroCardFace game={game} ctaLabel="Jugar" imageTransition={0} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  stack: { zIndex: 0, marginHorizontal: SIDE_MARGIN },
  card: { position: "absolute", pointerEvents: "none" },
  dots: { flexDirection: "row", justifyContent: "center", gap: 6, marginTop: -16, pointerEvents: "none" },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: "rgba(255,255,255,0.28)" },
  bar: { width: 18, backgroundColor: colors.white },
});
