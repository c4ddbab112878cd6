import {
  CreateUserCourse,
  getEnrolment,
  updateCourseProgress,
  userCourseByUserAndCourse,
} from "@/backend/generated/operations/courses";
import type { StoredEnrolmentFragment, UpdateUserCourseInput } from "@/backend/generated/types";
import { getClient } from "@/backend/graphql/client";
import { createOnce } from "@/backend/graphql/repeatableWrites";
import { required } from "@/backend/graphql/required";
import { highestBy } from "@/lib/lists";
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

/** The backend accepts several enrolments of one user in one course, and some users have them. */
function workIn({ certification, lessons, modules }: StoredEnrolmentFragment): number[] {
  const entries = modules?.flatMap((module) => module.lessons ?? []) ?? lessons ?? [];
  return [
    Number(certification !== null),
    entries.filter(({ finished }) => finished).length,
    Number(entries.some(({ current_minute }) => Number(current_minute) > 0)),
  ];
}

/** Null when the user is not enrolled. A failed read rejects: it must not lead to a second enrolment. */
export async function getUserCourseInfo(email: string, courseId: string): Promise<StoredEnrolmentFragment | null> {
  const variables = { userCourseUserId: email, userCourseCourseId: { eq: courseId } };
  const { data } = await getClient().graphql({ query: userCourseByUserAndCourse, variables });
  return highestBy(data.userCourseByUserAndCourse.items, workIn);
}

/** The record as it is now, which an index may not show yet. Null when it has been deleted. */
export async function readEnrolmentById(id: string): Promise<StoredEnrolmentFragment | null> {
  return (await getClient().graphql({ query: getEnrolment, variables: { id } })).data.getUserCourse;
}

export async function createEnrolment({ email, course }: Student): Promise<StoredEnrolmentFragment> {
  const progress = alignProgress(course, {});
  const entries = {
    ...progress,
    ...currentLessonIn(progress, lessonAt(course, safePlace(course, 0, 0))?.id),
    current_minute: "0",
  };
  const input = { ...entries, userCourseCourseId: course.id, userCourseUserId: email };
  const { id, data } = await createOnce(CreateUserCourse, { input });
  if (data) required(data.createUserCourse);
  return { current_module: null, lessons: null, modules: null, certification: null, ...entries, id };
}

export async function updateEnrolment(input: UpdateUserCourseInput): Promise<void> {
  await getClient().graphql({ query: updateCourseProgress, variables: { input } });
}
