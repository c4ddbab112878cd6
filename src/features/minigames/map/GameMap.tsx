/*
 * Shows a map with points to visit. The settings are read into points, each drawn as a pin, and a
 * tap opens a card with that point's photo and text. Visited ids collect in one list, which
 * colours the pins, goes into the chapter result and decides when the continue bar appears. Review
 * mode starts with that list full.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { SimpleModal } from "@/features/interactive-kit/SimpleModal";
import { useChapterResult } from "@/features/interactive-kit/useChapterResult";
import { Crosshairs } from "./Crosshairs";
import { MapPin } from "./MapPin";
import { PhotoCard } from "./PhotoCard";
import { type MapPoint, readMap } from "./pointMap";

export function GameMap({ settings, title, reviewMode, onNextClick, setChapterCustomData }: MiniGameProps) {
  const map = readMap(settings, title);
  // Used at mount alone. A full list makes the map completed from the first render in review.
  const [visited, setVisited] = useState(reviewMode ? map.points.map(({ id }) => id) : []);
  // The point outlives the open card, which would otherwise be empty while it slides away.
  const [point, setPoint] = useState<MapPoint>();
  // Kept apart from the point, so that closing the card changes its visibility and not its
  // content.
  const [cardOpen, setCardOpen] = useState(false);

  // Compares lengths, so it relies on each point having an id of its own. A map without points is
  // completed at once, 0 being equal to 0, and can therefore be left.
  const completed = visited.length === map.points.length;
  // The same list goes out under two names, next to the completed flag.
  useChapterResult(setChapterCustomData, { clickedItems: visited, visitedPoints: visited, completed });

  // A second tap on a point opens its card again but adds nothing. A repeated id would push the
  // length past the number of points, and completed would turn false.
  const visit = (tapped: MapPoint) => {
    setPoint(tapped);
    setCardOpen(true);
    if (!visited.includes(tapped.id)) setVisited([...visited, tapped.id]);
    playMiniGameHaptic("reveal");
  };

  return (
    <MiniGameShell backgroundColor={map.backgroundColor}>
      <ReviewBanner visible={reviewMode} />
      <GameTitle
        title={map.title}
        subtitle={map.description}
        titleStyle={styles.title}
        subtitleStyle={styles.centred}
      />
      <View style={[gameStyles.card, styles.card]}>
        <View style={styles.stage}>
          <GameImage asset={map.picture} style={StyleSheet.absoluteFill} />
          {map.points.map((each, position) => (
            <MapPin key={position} point={each} visited={visited.includes(each.id)} onPress={() => visit(each)} />
          ))}
        </View>
        <View style={styles.hintRow}>
          <Crosshairs size={16} color="#2563EB" />
          <Text style={styles.hint}>Toca los puntos para ver más información</Text>
        </View>
      </View>
      <ContinueBar visible={completed} onContinue={() => onNextClick(true)} />
      <SimpleModal visible={cardOpen} title={point?.label ?? ""} onClose={() => setCardOpen(false)}>
        {point && <PhotoCard point={point} />}
      </SimpleModal>
    </MiniGameShell>
  );
}

/**
 * The stage has a fixed shape of 4 to 3. The pins are placed in percent of it, so they keep their
 * relative places at any width.
 */
const styles = StyleSheet.create({
  title: { fontSize: 26, lineHeight: 32, textAlign: "center" },
  centred: { textAlign: "center" },
  card: { gap: 10, padding: 10 },
  stage: { width: "100%", aspectRatio: 4 / 3, overflow: "hidden", borderRadius: 14, backgroundColor: "#E2E8F0" },
  hintRow: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 6 },
  hint: { flexShrink: 1, fontSize: 13, fontWeight: "600", color: MINI_COLORS.muted },
});
