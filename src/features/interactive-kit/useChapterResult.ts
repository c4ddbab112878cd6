import { useEffect } from "react";
import type { GameData, MiniGameProps } from "./contract";

/** Keeps the player told of the chapter's result. Null reports nothing. */
export function useChapterResult(report: MiniGameProps["setChapterCustomData"], result: GameData | null): void {
  useEffect(() => {
    if (result) report(result);
  }, [report, result]);
}
