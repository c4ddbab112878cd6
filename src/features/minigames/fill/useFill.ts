/*
 * Holds the state of one run through a fill game: the picks so far, the item and gap being played,
 * and whether the run is over. A pick is recorded and reported at once; a timer then leads to the
 * next gap of the same item, while going to the next item waits for moveOn. In review mode the
 * picks come from the author's marks and the run starts finished.
 */
import { useState } from "react";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { useTimedReveal } from "@/features/interactive-kit/useTimedReveal";
import { askedGaps, type FillItem, type FillOption, fillResult, type Picks, reviewPicks } from "./fill";

/** Long enough to see the verdict before the next blank takes over. */
const NEXT_BLANK_MS = 650;

export function useFill(items: FillItem[], { reviewMode, onAnswer, setChapterCustomData }: MiniGameProps) {
  const asked = askedGaps(items);
  const [picks, setPicks] = useState<Picks>(() => (reviewMode ? reviewPicks(asked) : new Map()));
  const [place, setPlace] = useState({ item: 0, gap: 0 });
  const [finished, setFinished] = useState(reviewMode);

  // Undefined when there are no items, which leaves gaps empty and gap undefined.
  const item = items[place.item];
  const gaps = askedGaps(item ? [item] : []);
  const gap = gaps[place.gap];
  const picked = gap && picks.get(gap.key);
  const isLastItem = place.item >= items.length - 1;

  const nextBlank = () => {
    setPlace({ ...place, gap: place.gap + 1 });
    playMiniGameHaptic("progress");
  };
  // The last gap of an item starts no timer, so the learner stays there until moveOn.
  useTimedReveal(!!picked && !finished && place.gap < gaps.length - 1, nextBlank, NEXT_BLANK_MS);

  return {
    item,
    position: place.item,
    isLastItem,
    gap,
    picks,
    total: asked.length,
    finished,
    itemAnswered: gaps.every(({ key }) => picks.has(key)),
    pick(option: FillOption) {
      // A first pick is final, which also keeps onAnswer from being called twice for one gap.
      if (!gap || picked || reviewMode) return;
      // The copy gives React a new reference to render, and the lines below need the new picks
      // before the state has updated.
      const answered = new Map(picks).set(gap.key, option);
      setPicks(answered);
      setFinished(answered.size >= asked.length);
      setChapterCustomData(fillResult(answered, asked.length));
      playMiniGameHaptic(option.right ? "correct" : "incorrect");
      onAnswer(gap.key, option.right);
    },
    moveOn() {
      // This also ends a game whose last item has nothing to answer, where pick never sets
      // finished.
      if (isLastItem) return setFinished(true);
      setPlace({ item: place.item + 1, gap: 0 });
      playMiniGameHaptic("next");
    },
  };
}
