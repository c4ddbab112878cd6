/*
 * Picks the catalog items that a chat answer suggests as videos. videosOn takes the closest
 * published item of each kind and adds one course lesson, while oddVideos gives suggestions that
 * fall outside the usual. Both read the records at the time of the call, so a change to the
 * catalog shows in the next answer.
 */
import type { Cloud } from "../../cloud";
import { mentions, plainWords } from "../../text";
import type { Topic } from "../topics/topic";

interface Candidate {
  title?: string | null;
  specialty?: string | null;
}

const suggestion = (folder: string, ozmiID: string) => ({ source: `${folder}/${ozmiID}/transcript.txt`, ozmiID });

/**
 * Tries a title that mentions the topic, then an equal specialty, then simply the first item. The
 * result is undefined only for an empty list.
 */
function closest<Item extends Candidate>(items: Item[], topic: Topic): Item | undefined {
  const specialty = plainWords(topic.specialty).join();
  return (
    items.find(({ title }) => mentions(title ?? "", topic.stems)) ??
    items.find((item) => plainWords(item.specialty ?? "").join() === specialty) ??
    items[0]
  );
}

function publishedVideos({ records }: Cloud) {
  return [
    { folder: "qx", items: records.all("Surgery", { status: 1 }) },
    { folder: "talks", items: records.all("Talk", { status: 1 }) },
    { folder: "webinar", items: records.all("Product", { status: 1, type: "Webinar" }) },
  ];
}

/** The surgery, the talk, the academic session and the course lesson that come closest to the topic. */
export function videosOn(cloud: Cloud, topic: Topic) {
  const videos = publishedVideos(cloud).flatMap(({ folder, items }) => {
    // Items without a picture are left out before the choice, even if their title would fit best.
    const pictured = items.filter((item) => item.banner_mobile_img);
    const item = closest<Candidate & { id: string }>(pictured, topic);
    return item ? suggestion(folder, item.id) : [];
  });
  // A lesson is matched by the specialty of its course, which is spread in last and so replaces
  // one of its own. Courses without a desktop image contribute no lessons.
  const lessons = cloud.records
    .all("Course", { status: 1 })
    .filter((course) => course.desktop_img)
    .flatMap(({ productId, specialty }) =>
      cloud.records.all("Lesson", { courseID: productId }).map((lesson) => ({ ...lesson, specialty })),
    );
  const lesson = closest(lessons, topic);
  return lesson ? [...videos, suggestion(`courses/${lesson.courseID}`, lesson.id)] : videos;
}

/** An unknown kind, an id that is not in the catalog and, if there is one, an item without a picture. */
export function oddVideos(cloud: Cloud) {
  const unpictured = publishedVideos(cloud).flatMap(({ folder, items }) =>
    items.filter((item) => !item.banner_mobile_img).map((item) => suggestion(folder, item.id)),
  );
  // The slice gives one item or none, so a catalog with pictures throughout adds nothing here.
  return [suggestion("article", "unknown-kind"), suggestion("qx", "missing-surgery"), ...unpictured.slice(0, 1)];
}
