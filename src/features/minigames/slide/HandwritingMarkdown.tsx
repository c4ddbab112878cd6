/*
 * Reveals a slide's Markdown word by word. One interval raises a single count, and each run
 * compares it with the number of words before it, so the typing passes from block to block without
 * any of them knowing its neighbours. When nothing is to be typed, the full word count is used
 * instead and no timer starts.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { useKeyStrike } from "@/features/interactive-kit/useKeyStrike";
import { type NumberedRun, type PresentationBlock, splitRun } from "./slide";

const WORD_MS = 50;

type Props = { blocks: PresentationBlock[]; wordCount: number; color: string; typed: boolean };

/**
 * `total` must be above 0: it is compared only after a tick, so 0 would still type a word and play
 * the haptic. The function returned stops the interval early, and does no harm once it has ended.
 */
function typeWords(total: number, type: (count: number) => void): () => void {
  let count = 0;
  const timer = setInterval(() => {
    count += 1;
    type(count);
    if (count < total) return;
    clearInterval(timer);
    playMiniGameHaptic("reveal");
  }, WORD_MS);
  return () => clearInterval(timer);
}

/** Shows its words one by one. Those still to come are laid out unseen, so no line ever reflows. */
export function HandwritingMarkdown({ blocks, wordCount, color, typed }: Props) {
  const [count, setCount] = useState(0);
  const strikeKey = useKeyStrike();
  // As an effect event it stays out of the dependencies below, so the render after each word
  // doesn't restart the interval.
  const typeWord = useEffectEvent((reached: number) => {
    setCount(reached);
    strikeKey(reached);
  });
  useEffect(
    () => (typed && wordCount > 0 ? typeWords(wordCount, (reached) => typeWord(reached)) : undefined),
    [typed, wordCount],
  );

  return (
    <View style={styles.column}>
      {blocks.map(({ kind, prefix, runs }, index) => (
        <Text
          key={index}
          role={kind === "title" ? "heading" : undefined}
          style={[styles.text, styles[kind], { color }]}
        >
          {prefix}
          {runs.map((run, place) => (
            <Words key={place} run={run} visibleWords={typed ? count : wordCount} />
          ))}
        </Text>
      ))}
    </View>
  );
}

function Words({ run, visibleWords }: { run: NumberedRun; visibleWords: number }) {
  // With 5 words visible, a run " músculo que se pierde" that has 4 words before it is cut in
  // front of "que": one word shown, three unseen.
  const [shown, hidden] = splitRun(run, visibleWords);
  return (
    <Text style={[(run.strong || run.code) && styles.heavy, run.em && styles.italic]}>
      {shown}
      {hidden ? <Text style={styles.unseen}>{hidden}</Text> : null}
    </Text>
  );
}

const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 320, gap: 12 },
  text: { fontSize: 17, lineHeight: 25 },
  title: { marginBottom: 10, fontSize: 30, lineHeight: 37, fontWeight: "800", textAlign: "center" },
  heading: { marginTop: 6, fontSize: 21, lineHeight: 28, fontWeight: "800", textAlign: "center" },
  paragraph: { textAlign: "center" },
  listItem: { textAlign: "left" },
  heavy: { fontWeight: "900" },
  italic: { fontStyle: "italic" },
  // Android reads a transparent colour as none, and would draw the words in their parent's.
  unseen: { opacity: 0 },
});
