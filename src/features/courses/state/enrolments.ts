import {
  CreateUserCourse,
  updateCourseProgress,
  userCourseByUserAndCourse,
} from "@/backend/generated/operations/courses";
import { updateUserCourse } from "@/backend/generated/operations/standard";
import type { UpdateUserCourseInput } from "@/backend/generated/types";
import { getClient } from "@/backend/graphql/client";
import { required } from "@/backend/graphql/required";
import type { ItemOf, RecordOf } from "@/backend/graphql/typedDocument";
import { getUserEmail } from "@/backend/identity/currentUser";
import { type Course, isModular, type Place, safePlace } from "./course";
import { alignProgress, initialProgress, type Progress } from "./progress";

export type Certification = NonNullable<ItemOf<RecordOf<typeof userCourseByUserAndCourse>>["certification"]>;

/** A user's `UserCourse`. */
export type Enrolment = { id: string; progress: Progress; certification: Certification | null };

/** Null when the user is not enrolled. A failed read rejects: it must not lead to a second enrolment. */
export async function getUserCourseInfo(course: Course): Promise<{ enrolment: Enrolment; place: Place } | null> {
  const variables = { userCourseUserId: await getUserEmail(), userCourseCourseId: { eq: course.id } };
  const { data } = await getClient().graphql({ query: userCourseByUserAndCourse, variables });
  const [record] = data.userCourseByUserAndCourse.items;
  if (!record) return null;
  return {
    enrolment: { id: record.id, progress: alignProgress(course, record), certification: record.certification },
    place: safePlace(course, record.current_lesson, record.current_module),
  };
}

async function createEnrolment(course: Course): Promise<Enrolment> {
  const progress = initialProgress(course);
  const input = {
    ...progress,
    ...(isModular(course) && { current_module: "0" }),
    current_lesson: "0",
    current_minute: "0",
    userCourseCourseId: course.id,
    userCourseUserId: await getUserEmail(),
  };
  const { data } = await getClient().graphql({ query: CreateUserCourse, variables: { input } });
  return { id: required(data.createUserCourse).id, progress, certification: null };
}

/** The backend would accept a second enrolment, so one is created only when a read has found none. */
export async function findOrCreateEnrolment(course: Course): Promise<Enrolment> {
  const found = await getUserCourseInfo(course);
  if (found) return found.enrolment;
  try {
    return await createEnrolment(course);
  } catch (failure) {
    // Only the reply may have been lost.
    const created = await getUserCourseInfo(course).catch(() => null);
    if (!created) throw failure;
    return created.enrolment;
  }
}

export async function writeLessonProgress({ id, progress }: Enrolment, place: Place, position: string): Promise<void> {
  const input = {
    id,
    ...progress,
    ...(progress.modules && { current_module: String(place.moduleIndex) }),
    current_lesson: String(place.lessonIndex),
    current_minute: position,
  };
  await getClient().graphql({ query: updateCourseProgress, variables: { input } });
}

export async function updateEnrolment(input: UpdateUserCourseInput): Promise<void> {
  await getClient().graphql({ query: updateUserCourse, variables: { input } });
}
