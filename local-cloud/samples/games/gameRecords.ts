import type { NewRecords } from "../../../src/backend/generated/records";
import type { UnknownRecord } from "../../../src/lib/json";
import type { Shape } from "../../pictures/pictureSvg";
import { type Clip, videoIdOf } from "../../video/clips";
import type { Subject } from "../builders/files";
import { lessonId, moduleId } from "../ids";

// Games are described as plain data, which the samples store directly and journeys send through the controls.

export interface SampleChapter {
  type: string;
  title: string;
  /** A text is stored as it is. */
  settings?: UnknownRecord | string;
  video?: Clip;
}

export interface SampleModule {
  title: string;
  settings?: UnknownRecord;
  /** Its place in the list when left out. */
  position?: number;
  chapters: SampleChapter[];
  subModules?: SampleModule[];
}

export type GameRecord = {
  [Name in "Module" | "Lesson" | "videoObject"]: [name: Name, fields: NewRecords[Name]];
}["Module" | "Lesson" | "videoObject"];

/** A picture for a chapter's settings. The image service draws it from its key. */
export const art = (subject: Subject, shape: Shape = "wide") => ({ key: `juegos/${subject}-${shape}.webp` });

/** A bright one. `colours` are those of its top and bottom edges. */
export const brightArt = (subject: Subject, shape: Shape = "wide", colours = "fff3d6-0f766e") => ({
  key: `juegos/${subject}-tabletop-${colours}-${shape}.webp`,
});

function chapterRecords(
  moduleID: string,
  { type, title, settings = {}, video }: SampleChapter,
  position: number,
): GameRecord[] {
  const id = lessonId(moduleID, position + 1);
  const lesson = {
    id,
    moduleID,
    type,
    title,
    position,
    settings: typeof settings === "string" ? settings : JSON.stringify(settings),
  };
  if (!video) return [["Lesson", lesson]];
  const videoID = videoIdOf(video, id);
  return [
    ["videoObject", { id: videoID }],
    ["Lesson", { ...lesson, videoID }],
  ];
}

/** Everything below a game's `Product`. */
export function moduleRecords(
  parentId: string,
  modules: SampleModule[],
  link: "productID" | "parentModuleID" = "productID",
): GameRecord[] {
  return modules.flatMap(({ title, settings = {}, position, chapters, subModules = [] }, index): GameRecord[] => {
    const id = moduleId(parentId, index + 1);
    return [
      ["Module", { id, title, [link]: parentId, position: position ?? index, settings: JSON.stringify(settings) }],
      ...chapters.flatMap((chapter, place) => chapterRecords(id, chapter, place)),
      ...moduleRecords(id, subModules, "parentModuleID"),
    ];
  });
}

/** A run that has completed the first `played` chapters and resumes at `currentLessonID`. */
export function runRecord(
  userId: string,
  productID: string,
  played: number,
  currentLessonID: string,
  statistics: UnknownRecord = {},
) {
  const completedChapters = Array.from({ length: played }, (_, position) => position);
  return {
    userId,
    productID,
    productType: "InteractiveGame",
    type: "ViewedProduct",
    views: 1,
    finished: false,
    currentLessonID,
    customData: JSON.stringify({ completedChapters, ...statistics }),
  };
}
