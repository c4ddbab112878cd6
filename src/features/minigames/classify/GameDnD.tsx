/*
 * Runs a game in which concepts move from a pool into category boxes, either by dragging or by
 * tapping a chip and then a box. The board hook owns the placement, the selection and the
 * verdicts; this screen adds what belongs to the gesture, such as finding the zone and scrolling
 * near the edge. Both ways of moving end in `board.put`. A check locks the chips and shows the
 * continue bar, and a retry starts again from empty boxes.
 */
import { useState } from "react";
import { type ScrollView, StyleSheet, Text, View } from "react-native";
import { useAnimatedRef } from "react-native-reanimated";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { type Point, useDropZones } from "@/features/interactive-kit/drag/useDropZones";
import { useEdgeScroll } from "@/features/interactive-kit/drag/useEdgeScroll";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { ResultBanner } from "@/features/interactive-kit/ResultBanner";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { SimpleModal } from "@/features/interactive-kit/SimpleModal";
import { CategoryBox } from "./CategoryBox";
import { type Concept, conceptOf, readClassification } from "./classification";
import { DraggableChip } from "./DraggableChip";
import { useClassification } from "./useClassification";

/** The pool, or the position of a category. */
type Home = "pool" | number;

export function GameDnD({ settings, reviewMode, onNextClick, setChapterCustomData }: MiniGameProps) {
  // Read anew on each render, so concept objects do not keep their identity. Compare concepts by
  // `value`, as the code below does.
  const game = readClassification(settings);
  const board = useClassification(game, reviewMode, setChapterCustomData);
  const { zoneRef, zoneAt } = useDropZones();
  // Where the held chip started, or null when none is held. The origin is kept, not just a flag,
  // because its container has to be raised. Test it against null, since category 0 is falsy.
  const [draggedFrom, setDraggedFrom] = useState<Home | null>(null);
  const [feedbackOpen, setFeedbackOpen] = useState(false);
  const page = useAnimatedRef<ScrollView>();
  const edgeScroll = useEdgeScroll(page, draggedFrom !== null);

  const { selected, verdicts } = board;
  const checked = verdicts !== null;
  // Undefined until checked. In a review the verdict list is empty, and `every` on an empty list
  // gives true, so a review counts as all correct.
  const allCorrect = verdicts?.every(Boolean);

  // A release outside the zones changes nothing and only gives the warning haptic. The pool is not
  // registered as a zone, so a placed chip goes back by its remove button, not by a drop there.
  // The test is against null because 0 is a valid target.
  const drop = async (concept: Concept, release: Point) => {
    const target = await zoneAt(release);
    if (target === null) playMiniGameHaptic("warning");
    else board.put(concept, target);
  };

  // The modal stays closed when the settings hold no feedback text.
  const check = () => {
    board.check();
    setFeedbackOpen(game.feedback !== "");
  };

  // Builds the chips of the pool and of the boxes alike; only the remove button differs, being
  // absent in the pool and after a check. The key is the value as JSON, which keeps the number 1
  // and the text "1" apart.
  const chip = (concept: Concept, home: Home) => (
    <DraggableChip
      key={JSON.stringify(concept.value)}
      label={concept.label}
      disabled={checked}
      selected={selected?.value === concept.value}
      onHeld={(held) => setDraggedFrom(held ? home : null)}
      onDrop={(release) => void drop(concept, release)}
      onTap={() => board.toggle(concept)}
      edgeScroll={edgeScroll}
      onRemove={home === "pool" || checked ? undefined : () => board.remove(concept)}
    />
  );
  // A dragged chip stays inside its parent, so that has to rise above the other boxes with it.
  const layerOf = (home: Home) => (draggedFrom === home ? styles.raised : styles.resting);

  return (
    <MiniGameShell backgroundColor={game.backgroundColor} contentStyle={styles.page} scrollRef={page}>
      <ReviewBanner visible={reviewMode} />
      {game.titleContainer ? (
        <View style={[gameStyles.card, styles.lead]}>
          <Text style={styles.leadText}>{game.titleContainer}</Text>
        </View>
      ) : null}
      <GameTitle title={game.title} subtitle={game.subtitle} />
      {board.pool.length > 0 && (
        <View role="group" aria-label="Conceptos" style={[gameStyles.optionWrap, layerOf("pool")]}>
          {board.pool.map((concept) => chip(concept, "pool"))}
        </View>
      )}
      {/* The hint's room is kept, so that the boxes do not move between the two taps. */}
      {!checked && (
        <View aria-live="polite" style={styles.hintRoom}>
          {selected && (
            <Text numberOfLines={2} style={styles.hint}>{`Toca una categoría para colocar «${selected.label}»`}</Text>
          )}
        </View>
      )}
      {game.categories.map(({ title }, position) => {
        // Also decides whether the box invites a tap: one that already holds the selected concept
        // does not. Tapping it still reaches `put`, which then only clears the selection. During a
        // drag each box invites, even the one the chip came from.
        const values = board.placement[position] ?? [];
        return (
          <CategoryBox
            key={position}
            ref={zoneRef(position)}
            title={title}
            verdict={verdicts?.[position]}
            inviting={draggedFrom !== null || (!!selected && !values.includes(selected.value))}
            onPress={selected ? () => board.put(selected, position) : undefined}
            style={layerOf(position)}
          >
            {values.map((value) => chip(conceptOf(game.concepts, value), position))}
          </CategoryBox>
        );
      })}
      <ResultBanner correct={allCorrect} />
      {!checked && <PrimaryButton label="Comprobar" disabled={!board.ready} onPress={check} />}
      {checked && !reviewMode && <PrimaryButton label="Reintentar" tone="dark" onPress={board.retry} />}
      <ContinueBar visible={checked} onContinue={() => onNextClick(allCorrect)} />
      <SimpleModal
        visible={feedbackOpen}
        title={allCorrect ? "Excelente" : "Retroalimentación"}
        onClose={() => setFeedbackOpen(false)}
      >
        <MarkdownText>{game.feedback}</MarkdownText>
      </SimpleModal>
    </MiniGameShell>
  );
}

/**
 * The hint's minimum height of 34 fits two lines of 16. Its negative margins of 10 take back most
 * of the page's gap of 12, leaving 2 above and below.
 */
const styles = StyleSheet.create({
  page: { gap: 12 },
  lead: { padding: 14, borderRadius: 16 },
  leadText: { fontSize: 15, lineHeight: 21, fontWeight: "700", textAlign: "center", color: MINI_COLORS.ink },
  resting: { zIndex: 1 },
  raised: { zIndex: 2 },
  hintRoom: { minHeight: 34, marginVertical: -10, justifyContent: "center" },
  hint: { fontSize: 13, lineHeight: 16, fontWeight: "700", textAlign: "center", color: MINI_COLORS.blue },
});
