/*
 * Stores one student who is partway through the featured diploma: the user, the joined programme,
 * and progress on four of its lessons. Three lessons are finished, one of them graded with a file
 * handed in.
 */
import type { Cloud } from "../cloud";
import { student } from "./accounts";
import { addProgress } from "./builders/activity";
import { file } from "./builders/files";
import { addUser, COMPLETE_PROFILE } from "./builders/users";
import { ids, diplomaLessons as lessons, pdfKeys } from "./ids";

export function addStudent(cloud: Cloud, now: Date) {
  addUser(cloud, now, student, COMPLETE_PROFILE);
  const userId = student.email;
  addProgress(cloud, {
    userId,
    productID: ids.diploma.featured,
    productType: "Master",
    status: "joined",
    classID: ids.diploma.activeClass,
    currentLessonID: lessons.video,
  });

  const done = { finished: true, percentage: 100 };
  // The unfinished lesson is the one that the programme above names in `currentLessonID`; keep the
  // two the same.
  const records = [
    { productID: lessons.firstVideo, ...done },
    { productID: lessons.reading, ...done },
    {
      productID: lessons.gradedAssignment,
      ...done,
      status: "graded",
      grade: "95",
      files: [file(cloud, pdfKeys.onePage)],
    },
    { productID: lessons.video, percentage: 40, current_minute: 6.5 },
  ];
  for (const record of records) addProgress(cloud, { userId, productType: "Lesson", ...record });
}
