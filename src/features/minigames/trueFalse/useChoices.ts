import { useState } from "react";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { type Choices, gradeStatements, rightChoices, type Statement } from "./statements";

/** The learner's choices, each of which is reported to the player. A review holds the right ones from the start. */
export function useChoices(
  statements: Statement[],
  reviewMode: boolean,
  report: MiniGameProps["setChapterCustomData"],
) {
  const [choices, setChoices] = useState<Choices>(() => rightChoices(reviewMode ? statements : []));

  const choose = ({ id, truth }: Statement, choice: boolean) => {
    const given = new Map(choices).set(id, choice);
    setChoices(given);
    playMiniGameHaptic(choice === truth ? "correct" : "incorrect");
    report(gradeStatements(statements, given));
  };

  return { choices, choose };
}
