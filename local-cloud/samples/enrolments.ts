/*
 * Enrols one account in five courses and records certifications for the three where a result
 * exists.
 */
import type { NewRecords } from "../../src/backend/generated/records";
import type { Cloud } from "../cloud";
import { accounts } from "./accounts";
import { addEnrolment } from "./builders/activity";
import { ids, lessonId } from "./ids";

const { email, name, familyName } = accounts.otherArea;

const FINISHED: [courseID: string, certification?: Partial<NewRecords["Certification"]>][] = [
  ["curso-ventilacion-mecanica"],
  ["curso-exploracion-neurologica", { grade: "33", attempts: 1 }],
  ["curso-control-prenatal", { grade: "67", attempts: 2 }],
  ["curso-manejo-de-la-insulina", { grade: "100", attempts: 1, username: `${name} ${familyName}` }],
];

/** `accounts.otherArea` stands at every stage of a course: half-way, finished, failed once and twice, and certified. */
export function addEnrolments(cloud: Cloud) {
  const { flat } = ids.course;
  // The 2 agrees with the two lessons marked finished; lesson 3 stops at minute 6.5, the same
  // minute as the enrolment itself. The first entry has an id written by hand instead of one from
  // `lessonId`.
  addEnrolment(cloud, email, flat, 2, {
    current_lesson: "3",
    current_minute: "6.5",
    lessons: [
      { id: "0", lessonId: `${flat}-retirada`, current_minute: "3", finished: false },
      { id: "1", lessonId: lessonId(flat, 1), current_minute: "15.5", finished: true },
      { id: "2", lessonId: lessonId(flat, 2), current_minute: "15.5", finished: true },
      { id: "3", lessonId: lessonId(flat, 3), current_minute: "6.5", finished: false },
    ],
  });

  for (const [productID, result] of FINISHED) {
    // Without a result, `&&` stops before the store is touched and the certification id stays
    // undefined. `result` is spread last, so the row graded 100 replaces the empty username while
    // the other two keep it.
    const certification =
      result &&
      cloud.records.put("Certification", { userID: email, productID, extSource: "ozmi", username: "", ...result });
    addEnrolment(cloud, email, productID, Number.POSITIVE_INFINITY, { userCourseCertificationId: certification?.id });
  }
}
