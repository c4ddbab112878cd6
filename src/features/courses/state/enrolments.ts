import {
  CreateUserCourse,
  updateCourseProgress,
  userCourseByUserAndCourse,
} from "@/backend/generated/operations/courses";
import { updateUserCourse } from "@/backend/generated/operations/standard";
import type { UpdateUserCourseInput } from "@/backend/generated/types";
import { getClient } from "@/backend/graphql/client";
import { createOnce } from "@/backend/graphql/repeatableWrites";
import { required } from "@/backend/graphql/required";
import type { ItemOf, RecordOf } from "@/backend/graphql/typedDocument";
import { highestBy } from "@/lib/lists";
import { type Course, lessonAt, safePlace } from "./course";
import { alignProgress, currentLessonIn, entryOf, type Progress, placeToContinue } from "./progress";

export type Certification = NonNullable<ItemOf<RecordOf<typeof userCourseByUserAndCourse>>["certification"]>;

/** One user in one course. */
export type Student = { email: string; course: Course };

/** A user's `UserCourse`. The current lesson is the one that was played last. */
export type Enrolment = {
  id: string;
  progress: Progress;
  currentLessonId: string | undefined;
  certification: Certification | null;
};

/** The backend accepts several enrolments of one user in one course, and some users have them. */
function workIn({ certification, progress: { modules, lessons } }: Enrolment): number[] {
  const entries = modules?.flatMap((module) => module.lessons) ?? lessons ?? [];
  return [
    Number(certification !== null),
    entries.filter(({ finished }) => finished).length,
    Number(entries.some(({ current_minute }) => Number(current_minute) > 0)),
  ];
}

/** Null when the user is not enrolled. A failed read rejects: it must not lead to a second enrolment. */
export async function getUserCourseInfo({ email, course }: Student): Promise<Enrolment | null> {
  const variables = { userCourseUserId: email, userCourseCourseId: { eq: course.id } };
  const { data } = await getClient().graphql({ query: userCourseByUserAndCourse, variables });
  const enrolments = data.userCourseByUserAndCourse.items.map((record) => ({
    id: record.id,
    progress: alignProgress(course, record),
    currentLessonId: lessonAt(course, placeToContinue(course, record))?.id,
    certification: record.certification,
  }));
  return highestBy(enrolments, workIn);
}

export async function createEnrolment({ email, course }: Student): Promise<Enrolment> {
  const progress = alignProgress(course, {});
  const currentLessonId = lessonAt(course, safePlace(course, 0, 0))?.id;
  const input = {
    ...progress,
    ...currentLessonIn(progress, currentLessonId),
    current_minute: "0",
    userCourseCourseId: course.id,
    userCourseUserId: email,
  };
  const { data } = await createOnce(CreateUserCourse, { input });
  return { id: required(data?.createUserCourse).id, progress, currentLessonId, certification: null };
}

export async function writeLessonProgress({ id, progress, currentLessonId }: Enrolment): Promise<void> {
  const input = {
    id,
    ...progress,
    ...currentLessonIn(progress, currentLessonId),
    current_minute: entryOf(progress, currentLessonId)?.current_minute ?? "0",
  };
  await getClient().graphql({ query: updateCourseProgress, variables: { input } });
}

export async function updateEnrolment(input: UpdateUserCourseInput): Promise<void> {
  await getClient().graphql({ query: updateUserCourse, variables: { input } });
}
