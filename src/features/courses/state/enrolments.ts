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
import { type Course, isModular, type Place, safePlace } from "./course";
import { alignProgress, entryAt, initialProgress, type Progress } from "./progress";

export type Certification = NonNullable<ItemOf<RecordOf<typeof userCourseByUserAndCourse>>["certification"]>;

/** One user in one course. */
export type Student = { email: string; course: Course };

/** A user's `UserCourse`. `place` is the lesson that was played last. */
export type Enrolment = { id: string; progress: Progress; place: Place; certification: Certification | null };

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
    place: safePlace(course, record.current_lesson, record.current_module),
    certification: record.certification,
  }));
  return highestBy(enrolments, workIn);
}

export async function createEnrolment({ email, course }: Student): Promise<Enrolment> {
  const progress = initialProgress(course);
  const input = {
    ...progress,
    ...(isModular(course) && { current_module: "0" }),
    current_lesson: "0",
    current_minute: "0",
    userCourseCourseId: course.id,
    userCourseUserId: email,
  };
  const { data } = await createOnce(CreateUserCourse, { input });
  return { id: required(data?.createUserCourse).id, progress, place: safePlace(course, 0, 0), certification: null };
}

export async function writeLessonProgress({ id, progress, place }: Enrolment): Promise<void> {
  const input = {
    id,
    ...progress,
    ...(progress.modules && { current_module: String(place.moduleIndex) }),
    current_lesson: String(place.lessonIndex),
    current_minute: entryAt(progress, place)?.current_minute ?? "0",
  };
  await getClient().graphql({ query: updateCourseProgress, variables: { input } });
}

export async function updateEnrolment(input: UpdateUserCourseInput): Promise<void> {
  await getClient().graphql({ query: updateUserCourse, variables: { input } });
}
