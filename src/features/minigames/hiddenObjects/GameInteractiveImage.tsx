/*
 * Runs a search for hidden objects in a picture. The settings are read into indicators, and a
 * press on one adds its id to the found list and opens its details. That list drives the rest: the
 * result handed to the chapter, the counter, and the celebration once it is as long as the list of
 * indicators. Review mode starts with everything found and skips both the celebration and the
 * haptics.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { LoadingState } from "@/features/interactive-kit/LoadingState";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { GameImage } from "@/features/interactive-kit/pictures/GameImage";
import { useImageEdgeColors } from "@/features/interactive-kit/pictures/useImageColors";
import { usePicture } from "@/features/interactive-kit/pictures/usePicture";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { Unavailable } from "@/features/interactive-kit/Unavailable";
import { useChapterResult } from "@/features/interactive-kit/useChapterResult";
import { useTimedReveal } from "@/features/interactive-kit/useTimedReveal";
import { Confetti } from "./Confetti";
import { Indicator } from "./Indicator";
import { IndicatorDetails } from "./IndicatorDetails";
import { type ImageIndicator, readHiddenObjects } from "./indicators";
import { SearchStatus } from "./SearchStatus";
import { VICTORY_HEIGHT, VictoryCard } from "./VictoryCard";

export function GameInteractiveImage({ settings, reviewMode, onNextClick, setChapterCustomData }: MiniGameProps) {
  const { title, picture, backgroundColor, indicators } = readHiddenObjects(settings);
  const { status, aspectRatio, retry } = usePicture(picture);
  // Edge colours are asked for only when the settings name no background and the picture has not
  // failed. Otherwise the hook gets null.
  const edges = useImageEdgeColors(backgroundColor || status === "failed" ? null : picture);
  // The initial value counts at mount alone, so a later change of reviewMode would not refill the
  // list.
  const [found, setFound] = useState(reviewMode ? indicators.map(({ id }) => id) : []);
  // Stays set after the details close, so that the modal keeps its content while it goes away.
  const [selected, setSelected] = useState<ImageIndicator | null>(null);
  const [detailsOpen, setDetailsOpen] = useState(false);
  // Set by the timed celebration and cleared by the victory card. It stays apart from completion,
  // which holds on after the card is closed.
  const [celebrating, setCelebrating] = useState(false);
  useChapterResult(setChapterCustomData, { clickedItems: found });

  const total = indicators.length;
  // Counting works because the indicator ids are distinct. Of two with the same id, the second
  // would already pass as found and the total would never be reached. Without indicators 0 === 0
  // would count as a win, hence the first test. ContinueBar is the way on in that case.
  const complete = total > 0 && found.length === total;
  // The authored colour wins, then the colour at the picture's top edge, then a pale default while
  // neither is known.
  const ground = backgroundColor ?? edges?.topColor ?? "#F8FAFC";

  const celebrate = () => {
    setCelebrating(true);
    playMiniGameHaptic("complete");
  };
  // In review everything is complete from the first render, so without the second condition the
  // celebration would run there too.
  useTimedReveal(complete && !reviewMode, celebrate, 300);

  // Pressing a found object again shows its details and gives the haptic, but leaves the list as
  // it is. The id is added once, or the count would pass the total.
  const open = (indicator: ImageIndicator) => {
    setSelected(indicator);
    setDetailsOpen(true);
    if (reviewMode) return;
    if (!found.includes(indicator.id)) setFound([...found, indicator.id]);
    playMiniGameHaptic("reveal");
  };

  // This return and the next must stay below all the hooks, since React needs the same hooks in
  // the same order on each render.
  if (status === "loading") {
    return (
      <MiniGameShell edgeToEdge backgroundColor={ground}>
        <View style={styles.loading}>
          <LoadingState label="Cargando imagen..." />
        </View>
      </MiniGameShell>
    );
  }

  if (status === "failed") {
    return <Unavailable message="Esta imagen no está disponible." onContinue={onNextClick} onRetry={retry} />;
  }

  // The victory card and the continue button exclude each other: onContinue is undefined while the
  // card is up and comes back when it closes. In review the button is there at once.
  return (
    <MiniGameShell edgeToEdge backgroundColor={ground} contentStyle={styles.page}>
      <ReviewBanner visible={reviewMode} style={styles.review} />
      {/* The frame of a wide picture is too low for the victory card, so it grows around the picture. */}
      <View style={[styles.frame, celebrating && styles.roomForVictory]}>
        <View style={[styles.scene, { aspectRatio: aspectRatio ?? 1.3 }]}>
          <GameImage asset={picture} style={StyleSheet.absoluteFill} />
          {title ? (
            <View style={styles.titleRoom}>
              <Text role="heading" style={styles.title}>
                {title}
              </Text>
            </View>
          ) : null}
          <View style={styles.indicators}>
            {indicators.map((indicator, position) => (
              <Indicator
                key={position}
                indicator={indicator}
                found={found.includes(indicator.id)}
                onPress={() => open(indicator)}
              />
            ))}
          </View>
          <SearchStatus
            found={found.length}
            total={total}
            complete={complete}
            instructed={!reviewMode}
            onContinue={complete && !celebrating ? () => onNextClick(true) : undefined}
          />
        </View>
        {celebrating && (
          <>
            <Confetti />
            <VictoryCard total={total} onClose={() => setCelebrating(false)} />
          </>
        )}
      </View>
      <ContinueBar centered visible={total === 0} onContinue={() => onNextClick(true)} />
      {selected && (
        <IndicatorDetails visible={detailsOpen} indicator={selected} onClose={() => setDetailsOpen(false)} />
      )}
    </MiniGameShell>
  );
}

/**
 * The title leaves 70 free on its right, where the counter sits in the corner.
 */
const styles = StyleSheet.create({
  loading: { flex: 1, minHeight: 320 },
  page: { justifyContent: "center", gap: 12 },
  review: { marginHorizontal: 20 },
  frame: { justifyContent: "center", overflow: "hidden", borderRadius: 20 },
  roomForVictory: { minHeight: VICTORY_HEIGHT },
  scene: { width: "100%", overflow: "hidden" },
  // A level of its own keeps them under the buttons that float over the picture.
  indicators: { ...StyleSheet.absoluteFill, zIndex: 0, pointerEvents: "box-none" },
  titleRoom: { position: "absolute", top: 12, left: 12, right: 70, alignItems: "flex-start" },
  title: {
    overflow: "hidden",
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderRadius: 12,
    fontSize: 14,
    lineHeight: 18,
    fontWeight: "800",
    color: MINI_COLORS.ink,
    backgroundColor: "rgba(255,255,255,0.85)",
  },
});
