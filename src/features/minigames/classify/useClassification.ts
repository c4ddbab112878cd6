/*
 * Holds the state of the sorting game and pairs its changes with haptics. The pool is not stored
 * but derived as the concepts not yet placed, so a concept cannot be in the pool and in a box at
 * once. The rules themselves lie in the pure placement functions.
 */
import { useState } from "react";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { shuffleArray } from "@/lib/random";
import type { Classification, Concept } from "./classification";
import { gradePlacement, isReady, place, unplaced, withoutValue } from "./placement";

export function useClassification(
  game: Classification,
  reviewMode: boolean,
  report: MiniGameProps["setChapterCustomData"],
) {
  // Shuffled once, on a copy, so the settings' order is untouched. The pool is filtered from this
  // order, so a removed concept returns to its old place among the others.
  const [poolOrder] = useState(() => shuffleArray([...game.concepts]));
  const [placement, setPlacement] = useState(() => game.categories.map(({ expected }) => (reviewMode ? expected : [])));
  /** One for each category once checked. A review counts as checked, but colours no box. */
  const [verdicts, setVerdicts] = useState<boolean[] | null>(reviewMode ? [] : null);
  const [selected, setSelected] = useState<Concept | null>(null);

  // A refusal keeps the selection, so that another box can be tapped next. A concept put where it
  // already lies is only deselected, without a haptic.
  function put({ value }: Concept, target: number) {
    const outcome = place(placement, value, target, game.multiple);
    if (outcome === "taken") return playMiniGameHaptic("warning");
    setSelected(null);
    if (outcome === "alreadyThere") return;
    setPlacement(outcome);
    playMiniGameHaptic("drop");
  }

  return {
    pool: unplaced(poolOrder, placement),
    placement,
    verdicts,
    selected,
    ready: isReady(game, placement),
    put,
    toggle(concept: Concept) {
      setSelected(selected?.value === concept.value ? null : concept);
      playMiniGameHaptic("select");
    },
    remove({ value }: Concept) {
      setPlacement(withoutValue(placement, value));
      playMiniGameHaptic("warning");
    },
    check() {
      const result = gradePlacement(game, placement);
      const judged = result.categoryResults.map(({ isCorrect }) => isCorrect);
      setSelected(null);
      setVerdicts(judged);
      report(result);
      playMiniGameHaptic(judged.every(Boolean) ? "correct" : "incorrect");
    },
    // Empties the lists but keeps one per category, because `place` only maps over existing lists
    // and cannot add one.
    retry() {
      setPlacement(placement.map(() => []));
      setVerdicts(null);
      playMiniGameHaptic("next");
    },
  };
}
