/*
 * Plays a fill-in game one item at a time: a picture, a panel with the sentence or question, the
 * options for the current gap, and a foot that leads on. readFill turns the settings into items,
 * and useFill supplies the position, the current gap and the picks. A tap in GapOptions goes to
 * play.pick, and the picks that come back colour the sentence and move the counter. Once finished,
 * the continue bar tells onNextClick whether the right picks equal the total.
 */
import { useRef } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { MarkdownText } from "@/features/interactive-kit/markdown/MarkdownText";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { getReadableTextColor } from "@/features/interactive-kit/pictures/imageColors";
import { useImageEdgeColors } from "@/features/interactive-kit/pictures/useImageColors";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { readFill, rightCount } from "./fill";
import { FILL_SAMPLING, fillColors } from "./fillColors";
import { GapOptions } from "./GapOptions";
import { ItemScene } from "./ItemScene";
import { Sentence } from "./Sentence";
import { useFill } from "./useFill";

export function GameFill(props: MiniGameProps) {
  const { settings, reviewMode, onNextClick } = props;
  const { blanksForm, items } = readFill(settings);
  // item and gap can both be undefined, so what is drawn from them below has a fallback or is left
  // out.
  const { item, position, gap, picks, total, finished, ...play } = useFill(items, props);
  const picture = item?.picture ?? null;
  // The item's own base colour comes before the one in the settings. The hook runs even when there
  // is no picture, as hooks must be called on every render.
  const colors = fillColors(item?.baseColor ?? settings.backgroundColor, useImageEdgeColors(picture, FILL_SAMPLING));
  const page = useRef<ScrollView>(null);

  // Outside the blanks form, the item's first gap is shown as a question, with its beforeText
  // above the options and its afterText below. Otherwise this is undefined and Sentence draws all
  // the gaps.
  const question = blanksForm ? undefined : item?.gaps[0];
  // Never below 1, so an empty game reads "1 de 1". The counter shows the gap being answered and
  // stops at the total: with 3 gaps, no picks give "1 de 3", and both 2 and 3 picks give "3 de 3".
  const shownTotal = Math.max(total, 1);

  // The scroll view outlives the item, so without the jump the next one would appear at the old
  // offset.
  const moveOn = () => {
    play.moveOn();
    page.current?.scrollTo({ y: 0, animated: false });
  };

  // Keying ItemScene by position mounts it anew for each item, which replays its entrance; the
  // first item doesn't animate. GapOptions is keyed by gap for a fresh start as well.
  return (
    <MiniGameShell edgeToEdge safeBottom={false} backgroundColor={colors.page} scrollRef={page}>
      <View style={styles.top}>
        <ReviewBanner visible={reviewMode} />
        <GameTitle
          title={`${Math.min(picks.size + 1, shownTotal)} de ${shownTotal}`}
          titleStyle={[styles.counter, { color: getReadableTextColor(colors.page) }]}
        />
      </View>
      <ItemScene key={position} picture={picture} panelColor={colors.panel} entering={position > 0}>
        {question ? (
          <MarkdownText styleColor={colors.text} style={styles.question}>
            {question.beforeText}
          </MarkdownText>
        ) : (
          <Sentence gaps={item?.gaps ?? []} current={gap} picks={picks} color={colors.text} />
        )}
        {gap && (
          <GapOptions key={gap.key} gap={gap} picked={picks.get(gap.key)} disabled={reviewMode} onPick={play.pick} />
        )}
        <MarkdownText styleColor={colors.text} style={styles.afterText}>
          {question?.afterText ?? ""}
        </MarkdownText>
        <View style={styles.foot}>
          {items.length > 1 && <ProgressDots position={position} count={items.length} />}
          {!finished && (
            <PrimaryButton
              label={play.isLastItem ? "Terminar" : "Siguiente"}
              disabled={!play.itemAnswered}
              onPress={moveOn}
            />
          )}
          <ContinueBar visible={finished || total === 0} onContinue={() => onNextClick(rightCount(picks) === total)} />
        </View>
      </ItemScene>
    </MiniGameShell>
  );
}

/** On a light pill, since the panel behind can have any colour. */
function ProgressDots({ position, count }: { position: number; count: number }) {
  // At position 1 of 3 the dots are green, wide and dark, then grey.
  return (
    <View style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[styles.dot, index < position && styles.done, index === position && styles.current]} />
      ))}
    </View>
  );
}

/**
 * The foot takes the panel's spare height and aligns to its end, so the buttons sit at the bottom
 * even under a short sentence.
 */
const styles = StyleSheet.create({
  top: { gap: 10, paddingHorizontal: 20, paddingVertical: 10 },
  counter: { fontSize: 15, textAlign: "center" },
  question: { fontSize: 18, lineHeight: 26, fontWeight: "700", textAlign: "center" },
  afterText: { fontSize: 14, lineHeight: 20, textAlign: "center" },
  foot: { flexGrow: 1, justifyContent: "flex-end", gap: 12 },
  dots: {
    alignSelf: "center",
    flexDirection: "row",
    flexWrap: "wrap",
    gap: 6,
    padding: 6,
    borderRadius: 11,
    backgroundColor: "rgba(255,255,255,0.8)",
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: "#9CA3AF" },
  done: { backgroundColor: MINI_COLORS.green },
  current: { width: 38, backgroundColor: MINI_COLORS.ink },
});
