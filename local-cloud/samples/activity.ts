/*
 * Gives one sample user a viewing history and course enrolments. The rows of `VIEWED` become
 * progress records with dates reaching back from `now`, and the courses not named in `ids` become
 * enrolments. The user's statistics, the courses and their lessons must be stored first, because
 * the builders called here read them.
 */
import type { Cloud } from "../cloud";
import { CLIP_SECONDS } from "../video/clips";
import { accounts } from "./accounts";
import { addEnrolment, addProgress } from "./builders/activity";
import { daysAgo } from "./builders/time";
import { ids } from "./ids";

/** Newest first. None of these is named in `ids`, so that journeys find those items unopened. */
const VIEWED: [productType: string, productID: string, percentage: number][] = [
  ["Surgery", "qx-reemplazo-valvular-aortico", 40],
  ["Talk", "platica-antibioticos-menos-es-mas", 70],
  ["Webinar", "sesion-cirugia-segura", 20],
  ["Course", "curso-suturas-y-nudos", 50],
  ["Quiz", "dx-sala-de-choque", 100],
  ["Surgery", "qx-manga-gastrica", 100],
  ["Article", "articulo-pancreatitis-aguda", 100],
  ["Talk", "platica-la-radiografia-de-torax-en-cinco-pasos", 100],
  ["Surgery", "qx-tiroidectomia-total", 60],
  ["Webinar", "sesion-ventilacion-protectora", 100],
  ["Surgery", "qx-plastia-inguinal-tapp", 100],
  ["Talk", "platica-lesion-renal-aguda", 10],
];

const VIDEO_KINDS = ["Surgery", "Talk", "Webinar"];

/** What `accounts.complete` has watched, liked and enrolled in. */
export function addActivity(cloud: Cloud, now: Date) {
  const userId = accounts.complete.email;
  for (const [index, [productType, productID, percentage]] of VIEWED.entries()) {
    // The position stops at 90% of the clip even for finished items: 40 gives 0.4 of its length,
    // 100 gives 0.9.
    const position = { percentage, current_minute: (CLIP_SECONDS.lecture * Math.min(percentage, 90)) / 100 };
    // Row 0 is 0.2 days old and row 11 is 6.8, which keeps the list newest first.
    const createdAt = daysAgo(now, 0.2 + index * 0.6);
    addProgress(cloud, {
      userId,
      productType,
      productID,
      createdAt,
      finished: percentage === 100,
      ...(VIDEO_KINDS.includes(productType) && position),
    });
    // Only the first seven rows, indexes 0 to 6, get this record.
    if (index < 7) cloud.records.put("UserProduct", { userId, productID, createdAt });
  }

  // Typed as `string[]` so that `includes` accepts any product id.
  const named: string[] = Object.values(ids.course);
  const courses = cloud.records.all("Course").filter(({ productId }) => !named.includes(productId));
  for (const [index, { productId }] of courses.entries()) {
    // The number of finished lessons cycles through 2, 0, 1, so neighbouring courses differ in
    // progress.
    addEnrolment(cloud, userId, productId, (index + 2) % 3, { createdAt: daysAgo(now, 2 + index) });
  }
}
