import { storeEnrolment } from "@/backend/courses/enrolments";
import type { StoredEnrolmentFragment } from "@/backend/generated/types";
import { type Course, lessonAt, safePlace } from "./course";
import { alignProgress, currentLessonIn, type Progress, placeToContinue } from "./progress";

export type Certification = NonNullable<StoredEnrolmentFragment["certification"]>;

/** One user in one course. */
export type Student = { email: string; course: Course };

/** A user's `UserCourse`. The current lesson is the one that was played last. */
export type Enrolment = {
  id: string;
  progress: Progress;
  currentLessonId: string | undefined;
  certification: Certification | null;
};

export const toEnrolment = (course: Course, record: StoredEnrolmentFragment): Enrolment => ({
  id: record.id,
  progress: alignProgress(course, record),
  currentLessonId: lessonAt(course, placeToContinue(course, record))?.id,
  certification: record.certification,
});

export async function createEnrolment({ email, course }: Student): Promise<StoredEnrolmentFragment> {
  const progress = alignProgress(course, {});
  const entries = {
    ...progress,
    ...currentLessonIn(progress, lessonAt(course, safePlace(course, 0, 0))?.id),
    current_minute: "0",
  };
  const id = await storeEnrolment({ ...entries, userCourseCourseId: course.id, userCourseUserId: email });
  return { current_module: null, lessons: null, modules: null, certification: null, updatedAt: "", ...entries, id };
}
