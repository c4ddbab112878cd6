import { use } from "react";
import { GameInFrontContext } from "./GameInFrontContext";
import { playMiniGameHaptic } from "./haptics";
import { playTypewriterKeySound } from "./typewriterSound";

/** What a text that types itself sounds and feels like, given how much of it has been typed. */
export function useKeyStrike(): (count: number) => void {
  const inFront = use(GameInFrontContext);
  return (count) => {
    if (!inFront) return;
    void playTypewriterKeySound();
    if (count % 4 === 0) playMiniGameHaptic("progress");
  };
}
