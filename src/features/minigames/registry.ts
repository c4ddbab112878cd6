import type { ComponentType } from "react";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameChooseOptions } from "./chooseOptions/GameChooseOptions";
import { GameDnD } from "./classify/GameDnD";
import { GameComicViewer } from "./comic/GameComicViewer";
import { GameConnect } from "./connect/GameConnect";
import { GameCover } from "./cover/GameCover";
import { GameFill } from "./fill/GameFill";
import { GameFinalEvaluation } from "./finalEvaluation/GameFinalEvaluation";
import { GameFlashcard } from "./flipCard/GameFlashcard";
import { GameGrid } from "./grid/GameGrid";
import { GameInteractiveImage } from "./hiddenObjects/GameInteractiveImage";
import { GameMap } from "./map/GameMap";
import { GamingPortal } from "./portal/GamingPortal";
import { GameQuestionaire } from "./questionnaire/GameQuestionaire";
import { GameQuiz } from "./quiz/GameQuiz";
import { GameFile } from "./resourceFile/GameFile";
import { GameScratch } from "./scratch/GameScratch";
import { GamePresentation } from "./slide/GamePresentation";
import { GameChapterPresentation } from "./titleCard/GameChapterPresentation";
import { GameTF } from "./trueFalse/GameTF";
import { GameSwipeTF } from "./trueFalse/swipe/GameSwipeTF";
import { GameVideo } from "./video/GameVideo";

/**
 * The component that plays each chapter type. A module runs at its first use, so behind these functions a kind is
 * loaded only when a game reaches it.
 */
export const gameComponentMapping = new Map<string, () => ComponentType<MiniGameProps>>([
  ["GameChapterPresentation", () => GameChapterPresentation],
  ["GameChooseOptions", () => GameChooseOptions],
  ["GameComicViewer", () => GameComicViewer],
  ["GameConnect", () => GameConnect],
  ["GameCover", () => GameCover],
  ["GameDnD", () => GameDnD],
  ["GameFile", () => GameFile],
  ["GameFill", () => GameFill],
  ["GameFinalEvaluation", () => GameFinalEvaluation],
  ["GameFlashcard", () => GameFlashcard],
  ["GameGrid", () => GameGrid],
  ["GameInteractiveImage", () => GameInteractiveImage],
  ["GameMap", () => GameMap],
  ["GamePresentation", () => GamePresentation],
  ["GameQuestionaire", () => GameQuestionaire],
  ["GameQuiz", () => GameQuiz],
  ["GameScratch", () => GameScratch],
  ["GameScratchCards", () => GameScratch],
  ["GameSwipeTF", () => GameSwipeTF],
  ["GameTF", () => GameTF],
  ["GameVideo", () => GameVideo],
  ["GamingPortal", () => GamingPortal],
]);
