import type { ComponentType } from "react";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameChooseOptions } from "./chooseOptions/GameChooseOptions";
import { GameDnD } from "./classify/GameDnD";
import { GameConnect } from "./connect/GameConnect";
import { GameCover } from "./cover/GameCover";
import { GameFinalEvaluation } from "./finalEvaluation/GameFinalEvaluation";
import { GameFile } from "./resourceFile/GameFile";
import { GameChapterPresentation } from "./titleCard/GameChapterPresentation";

/**
 * The component that plays each chapter type. A module runs at its first use, so behind these functions a kind is
 * loaded only when a game reaches it.
 */
export const gameComponentMapping = new Map<string, () => ComponentType<MiniGameProps>>([
  ["GameChapterPresentation", () => GameChapterPresentation],
  ["GameChooseOptions", () => GameChooseOptions],
  ["GameConnect", () => GameConnect],
  ["GameCover", () => GameCover],
  ["GameDnD", () => GameDnD],
  ["GameFile", () => GameFile],
  ["GameFinalEvaluation", () => GameFinalEvaluation],
]);
