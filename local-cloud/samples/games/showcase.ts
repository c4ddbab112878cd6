/*
 * Gathers the sample chapters into the two modules of the showcase game. The modules are exported
 * in reverse, and their `position` fields restore the order of play. Ids follow the place in the
 * array instead, so `treatment` gets "-m1" and `firstHour` "-m2". Inserting or moving a chapter
 * renumbers the lessons after it.
 */
import { oneRightOption, severalRightOptions } from "./chapters/chooseOptions";
import { comic } from "./chapters/comic";
import { dragToMatch, oneInEachCategory, severalInEachCategory } from "./chapters/dragging";
import { gridOfFive, gridOfFour, hiddenObjects } from "./chapters/exploring";
import { blanksInSentences, questionsWithOneBlank } from "./chapters/fill";
import { finalEvaluation } from "./chapters/finalEvaluation";
import { longFlipCard, plainFlipCard } from "./chapters/flipCard";
import { careMap, demonstrationMap } from "./chapters/map";
import { portal, slide } from "./chapters/openers";
import { questionnaire, quiz } from "./chapters/quizzes";
import { illustratedFile, pictureResource, plainFile } from "./chapters/resourceFile";
import { scratchPicture, scratchText } from "./chapters/scratch";
import { titleCard } from "./chapters/titleCard";
import { statementDeck, statementList } from "./chapters/trueFalse";
import { briefVideo, missingVideo } from "./chapters/video";
import { art, type SampleModule } from "./gameRecords";

/**
 * Stored second, this module needs its explicit position. `moduleRecords` falls back to the index
 * just when `position` is null or undefined, so the 0 is kept and does not turn into 1.
 */
const firstHour: SampleModule = {
  title: "La primera hora",
  position: 0,
  settings: {
    subtitle: "Del triaje al diagnóstico",
    backgroundColor: "bg-sky-500",
    menuItems: [
      { id: "play", label: "Jugar" },
      { id: "library", label: "Biblioteca", action: "onResources" },
    ],
  },
  chapters: [
    portal,
    oneRightOption,
    // After an ordinary chapter, a title card is announced by "Capítulo completado".
    titleCard,
    comic,
    hiddenObjects,
    severalInEachCategory,
    gridOfFour,
    gridOfFive,
    dragToMatch,
    blanksInSentences,
    quiz,
    careMap,
    scratchPicture,
    statementDeck,
    severalRightOptions,
    illustratedFile,
    plainFile,
    pictureResource,
  ],
};

/**
 * The settings encoded twice are a string, which `chapterRecords` stores unchanged; one parse
 * gives back JSON text and a second one the object. The evaluation is the fourteenth chapter, so
 * its id ends in "-m1-l14". The sub-module is numbered within this module, and its one lesson ends
 * in "-m1-m1-l1".
 */
const treatment: SampleModule = {
  title: "Tratamiento y alta",
  position: 1,
  settings: {
    subtitle: "Decisiones que cambian el pronóstico",
    backgroundColor: "#7C3AED",
    personImage: art("heart", "portrait"),
  },
  chapters: [
    // Wherever it stands, a text slide opens the game.
    slide,
    briefVideo,
    statementList,
    demonstrationMap,
    scratchText,
    questionnaire,
    missingVideo,
    longFlipCard,
    oneInEachCategory,
    questionsWithOneBlank,
    plainFlipCard,
    // Encoded twice, as some editors store it.
    {
      ...severalRightOptions,
      title: "Prevención secundaria",
      settings: JSON.stringify(JSON.stringify(severalRightOptions.settings)),
    },
    { type: "GameCrossword", title: "Crucigrama" },
    finalEvaluation,
  ],
  subModules: [{ title: "Material del profesor", chapters: [oneRightOption] }],
};

/** Every chapter type, and one that the app does not know. The modules are stored out of order. */
export const SHOWCASE_MODULES = [treatment, firstHour];
