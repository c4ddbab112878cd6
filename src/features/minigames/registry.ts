/*
 * Maps the type name of a chapter to its label, its component and whether it takes the full
 * screen. The two helpers at the end answer for a name that is not in the map as well, while a
 * caller that reads the map itself must deal with undefined. To add a kind, import its component
 * and add an entry under the exact name that chapters use for their type.
 */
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
 * What the app knows about a kind of chapter before it draws one. The component is reached by
 * calling the function, which hands back the component itself and not a rendered element. It gives
 * the same one each time, so asking again during a render does not make React remount the game.
 */
interface ChapterType {
  /** Names the chapter in the list of those that were played. */
  label: string;
  /** Drawn from edge to edge on black, it places its own controls clear of the header. */
  fillsScreen?: true;
  /** A module runs at its first use, so behind this function a kind is loaded only when a game reaches it. */
  component: () => ComponentType<MiniGameProps>;
}

/**
 * A Map finds only the keys put into it, whereas a plain object would also answer to inherited
 * names such as "constructor". Keep the arrow functions: naming a component directly in an entry
 * would use its import while the map is being built. Two keys may share a component, as
 * GameScratch and GameScratchCards do, or a label, as GameSwipeTF and GameTF do, so neither can
 * serve to find the key again.
 */
export const gameComponentMapping = new Map<string, ChapterType>(
  Object.entries({
    GameChapterPresentation: { label: "Introducción", component: () => GameChapterPresentation },
    GameChooseOptions: { label: "Opción múltiple", component: () => GameChooseOptions },
    GameComicViewer: { label: "Cómic", fillsScreen: true, component: () => GameComicViewer },
    GameConnect: { label: "Relacionar conceptos", component: () => GameConnect },
    GameCover: { label: "Portada", component: () => GameCover },
    GameDnD: { label: "Arrastrar y soltar", component: () => GameDnD },
    GameFile: { label: "Recurso", component: () => GameFile },
    GameFill: { label: "Completar espacios", component: () => GameFill },
    GameFinalEvaluation: { label: "Evaluación final", component: () => GameFinalEvaluation },
    GameFlashcard: { label: "Tarjetas de memoria", component: () => GameFlashcard },
    GameGrid: { label: "Cuadrícula", component: () => GameGrid },
    GameInteractiveImage: { label: "Imagen interactiva", component: () => GameInteractiveImage },
    GameMap: { label: "Mapa interactivo", component: () => GameMap },
    GamePresentation: { label: "Presentación", component: () => GamePresentation },
    GameQuestionaire: { label: "Cuestionario", component: () => GameQuestionaire },
    GameQuiz: { label: "Quiz", component: () => GameQuiz },
    GameScratch: { label: "Raspa y revela", component: () => GameScratch },
    GameScratchCards: { label: "Tarjetas para raspar", component: () => GameScratch },
    GameSwipeTF: { label: "Verdadero o falso", component: () => GameSwipeTF },
    GameTF: { label: "Verdadero o falso", component: () => GameTF },
    GameVideo: { label: "Video", fillsScreen: true, component: () => GameVideo },
    GamingPortal: { label: "Portal", component: () => GamingPortal },
  }),
);

/**
 * A type without an entry gets the general label "Lección", so the result is always a text that
 * can be shown.
 */
export const getChapterTypeLabel = (type: string) => gameComponentMapping.get(type)?.label ?? "Lección";

/**
 * Comparing with true turns both a missing entry and a missing flag into false.
 */
export const fillsScreen = (type: string) => gameComponentMapping.get(type)?.fillsScreen === true;
