const LABELS = new Map(
  Object.entries({
    GameCover: "Portada",
    GameChapterPresentation: "Introducción",
    GamePresentation: "Presentación",
    GameComicViewer: "Cómic",
    GameVideo: "Video",
    GameQuiz: "Quiz",
    GameQuestionaire: "Cuestionario",
    GameTF: "Verdadero o falso",
    GameSwipeTF: "Verdadero o falso",
    GameChooseOptions: "Opción múltiple",
    GameConnect: "Relacionar conceptos",
    GameDnD: "Arrastrar y soltar",
    GameFill: "Completar espacios",
    GameFlashcard: "Tarjetas de memoria",
    GameGrid: "Cuadrícula",
    GameInteractiveImage: "Imagen interactiva",
    GameMap: "Mapa interactivo",
    GameScratch: "Raspa y revela",
    GameScratchCards: "Tarjetas para raspar",
    GameFile: "Recurso",
    GameFinalEvaluation: "Evaluación final",
    GamingPortal: "Portal",
  }),
);

export function getChapterTypeLabel(type: string): string {
  return LABELS.get(type) ?? "Lección";
}

/** These are drawn from edge to edge on black, and place their own controls clear of the header. */
export function fillsScreen(type: string): boolean {
  return type === "GameComicViewer" || type === "GameVideo";
}

const OPENERS = ["GameCover", "GameChapterPresentation", "GamePresentation"];

/** A title card starts a new part of the game, so what came before it is celebrated, unless that was an opener too. */
export function celebratesBetween(finishedType: string, nextType: string): boolean {
  return nextType === "GameChapterPresentation" && !OPENERS.includes(finishedType);
}
