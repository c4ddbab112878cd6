/*
 * Looks up, adds and removes entries in the nested download maps. Changes are made on copies, so
 * the maps passed in stay as they were.
 */
import type { DownloadItem, DownloadMap, DownloadMaps, DownloadPlace } from "./downloadItem";

export const NO_DOWNLOADS: DownloadMaps = { courses: {}, qx: {}, pm: {}, sa: {}, articles: {}, dx: {} };

/**
 * The own-property test keeps an id such as "constructor" from finding what objects inherit.
 */
const entryOf = (map: DownloadMap | undefined, key: string) => (map && Object.hasOwn(map, key) ? map[key] : undefined);

const without = (map: DownloadMap = {}, key: string): DownloadMap =>
  Object.fromEntries(Object.entries(map).filter(([other]) => other !== key));

export function findDownload(maps: DownloadMaps, { kind, id, lesson }: DownloadPlace): DownloadItem | undefined {
  const entry = entryOf(maps[kind], id);
  return lesson === undefined ? entry : entryOf(entry?.course_lessons, lesson);
}

/** A lesson's course has to be listed already. */
export function withDownload(
  maps: DownloadMaps,
  { kind, id, lesson }: DownloadPlace,
  entry: DownloadItem,
): DownloadMaps {
  if (lesson === undefined) return { ...maps, [kind]: { ...maps[kind], [id]: entry } };
  const course = entryOf(maps[kind], id);
  // Without its course the lesson is not added, and the same maps object comes back.
  if (!course) return maps;
  // Puts the lesson into a copy of its course, then stores that as a plain item through the first
  // branch.
  return withDownload(maps, { kind, id }, { ...course, course_lessons: { ...course.course_lessons, [lesson]: entry } });
}

/** The maps without an item, and the path that goes with it. The last lesson of a course takes the course along. */
export function withoutDownload(maps: DownloadMaps, { kind, id, lesson }: DownloadPlace) {
  const removed = findDownload(maps, { kind, id, lesson });
  const owner = entryOf(maps[kind], id);
  if (!removed || !owner) return null;
  const course_lessons = lesson === undefined ? {} : without(owner.course_lessons, lesson);
  // With "0-3" and "2-3" listed, removing "0-3" gives that lesson's path; removing "2-3" next
  // leaves none, so the course goes and its path is given.
  return Object.keys(course_lessons).length > 0
    ? { maps: withDownload(maps, { kind, id }, { ...owner, course_lessons }), path: removed.fatherPath }
    : { maps: { ...maps, [kind]: without(maps[kind], id) }, path: owner.fatherPath };
}
