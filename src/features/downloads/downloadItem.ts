import { lessonDirName } from "@/platform/files/localFiles";

export type DownloadKind = "courses" | "qx" | "pm" | "sa" | "articles" | "dx";

/** A kind's folder under the document directory. */
export type DownloadFolder = `${DownloadKind}/`;

export const KIND_OF_FOLDER = {
  "courses/": "courses",
  "qx/": "qx",
  "pm/": "pm",
  "sa/": "sa",
  "articles/": "articles",
  "dx/": "dx",
} as const satisfies Record<DownloadFolder, DownloadKind>;

export type DownloadItem = {
  /** The backend's id. A lesson's files do not hold that, so it goes by the name of its folder. */
  id: string;
  type: DownloadKind | "lesson";
  title: string;
  /** The author, or a lesson's duration in minutes. */
  subtitle?: string;
  image?: string;
  video?: string;
  /** The item's own folder or file. */
  fatherPath: string;
  fatherType?: "courses";
  /** From 0 to 1. */
  progress: number;
  downloaded: boolean;
  course_lessons?: DownloadMap;
};

/** By id. Whole-number keys come first and in rising order, which lists a plain course's lessons by position. */
export type DownloadMap = Record<string, DownloadItem>;

export type DownloadMaps = Record<DownloadKind, DownloadMap>;

/** Where an item stands among the maps. A lesson stands inside its course. */
export type DownloadPlace = { kind: DownloadKind; id: string; lesson?: string };

type Optional<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

/** A content record, of which each kind reads its own share. */
export type Downloadable = { id: string } & Optional<{
  title: string;
  subtitle: string;
  doctor: string;
  author: string;
  video: { id: string };
  square_thumbnail: { key: string };
  thumbnail_img: { key: string };
  version: number;
  abstract: string;
  date: string;
  lastUpdate: string;
  duration: number | string;
  position: number;
  courseType: string;
}>;

export const isDone = (entry: DownloadItem): boolean => entry.downloaded || entry.progress >= 1;

export const isModular = (course: Downloadable): boolean => course.courseType === "modular";

export function lessonPlace(course: Downloadable, { position }: Downloadable, moduleIndex: number): DownloadPlace {
  return { kind: "courses", id: course.id, lesson: lessonDirName(`${position}`, moduleIndex, isModular(course)) };
}
